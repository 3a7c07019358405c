import "../../CommonUI/Tip"

LabelTipPage { kind: "fate" }
