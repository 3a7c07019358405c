TradeDialog { title: "Mua Vật Phẩm"; verb: "Mua"; totalText: "Tổng giá"; hintName: "LabelHintTimesLeft" }
