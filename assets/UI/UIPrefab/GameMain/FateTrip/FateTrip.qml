import "../../CommonUI/Tip"

LabelTipPage {}
