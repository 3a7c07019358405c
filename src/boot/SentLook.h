#pragma once
#include <string_view>
#include <vector>

class UIPart;

// What a publisher has the first pages look like. His pictures have names, and game parameter 93 says which
// count.
using PictureNames = std::vector<std::string_view>;

// These, or the one that all these pages share.
PictureNames f_OwnPictures(PictureNames names);
// Puts one of those that he has sent behind a page, and hides our name of the game where he has his own.
void f_ShowSentLook(UIPart& page, std::string_view background, PictureNames names,
                    std::string_view logo = {});
