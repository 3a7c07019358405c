#pragma once
#include <string_view>

class UIFramwork;

// The way from goods in the bag to the page where they are of use. The caption of their button says which.
using GoodsGoto = void (*)(UIFramwork& bag);
GoodsGoto f_GetGoodsGoto(std::string_view caption);  // null when there is none
