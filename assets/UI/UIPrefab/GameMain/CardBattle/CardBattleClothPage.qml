import Look

Formation {}
