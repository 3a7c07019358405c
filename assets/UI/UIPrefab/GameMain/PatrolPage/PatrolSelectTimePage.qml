PatrolSelect { title: "Thời Gian Tuần Tra" }
