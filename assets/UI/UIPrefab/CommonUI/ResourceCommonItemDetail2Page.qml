ResourceCommonItemDetailPage {}
