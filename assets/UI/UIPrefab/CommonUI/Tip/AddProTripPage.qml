LabelTipPage { aside: 600 }
