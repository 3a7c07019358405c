ActivityPage { title: "Lễ Hội" }
