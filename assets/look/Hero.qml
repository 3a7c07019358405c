import Look
Hero {}
