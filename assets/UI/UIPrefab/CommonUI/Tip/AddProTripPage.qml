LabelTipPage { kind: "growth" }
