PatrolSelect { title: "Kiểu Tuần Tra" }
