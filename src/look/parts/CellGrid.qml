import Engine
// A few like cells in a row or grid, without scrolling. Its size follows their number.
CellLayer {
    id: grid
    default property alias described: grid.cell
}
