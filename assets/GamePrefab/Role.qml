import Look
// A fighter.
Hero {}
