import "../../../../UI/UIPrefab/CommonUI"

CommonShowAward { closeName: "BtnClose"; listName: "BattleAwardParent" }
