#pragma once
#include <string_view>

class UIPart;
struct BasePlayerPoolDT;

// Another player in a `PlayerEntry`, or wherever else there is an "Icon" and the labels of that: who he is,
// and how strong.
void f_ShowPlayer(UIPart& part, const BasePlayerPoolDT& player);

// Only his face and name, in a `ResourceIcon`.
void f_ShowHead(UIPart& part, std::string_view icon, const BasePlayerPoolDT& player);
