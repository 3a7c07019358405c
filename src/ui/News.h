#pragma once
#include <functional>
#include <string>

class UIFramwork;
class UIPart;

// Lets a line of news float by on a page whose template is a `News`. That says where this kind of news has
// its place, how many lines have room there, and how long each is there to be read. The newest stands below
// the others; when there is no room, the oldest goes.
//
// `line` is the name of the `Template` that describes one, and `fill` writes into it.
void f_Float(UIFramwork& page, const std::string& line, std::function<void(UIPart& line)> fill);
void f_FloatText(UIFramwork& page, const std::string& text);
