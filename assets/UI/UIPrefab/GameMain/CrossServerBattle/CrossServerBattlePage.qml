import Look

CrossBattle {
    title: "Đỉnh Phong"
}
