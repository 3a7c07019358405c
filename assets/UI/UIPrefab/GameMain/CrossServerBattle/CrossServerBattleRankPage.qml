import Look

CrossRank {}
