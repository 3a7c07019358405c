TradeDialog { title: "Bán"; verb: "Bán"; totalText: "Nhận được"; minimum: 0 }
