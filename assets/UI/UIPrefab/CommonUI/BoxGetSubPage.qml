AwardGetSubPage {}
