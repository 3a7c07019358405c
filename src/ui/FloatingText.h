#pragma once
#include <string>

class UIPart;

// Lets a text float by on a page that is made for it. The newest stands below the others, and pushes them up.
void f_FloatText(UIPart& page, const std::string& text);
