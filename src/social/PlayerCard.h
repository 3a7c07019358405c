#pragma once

class UIPart;
struct BasePlayerPoolDT;

// Another player in a `PlayerEntry`, or wherever else there is an "Icon" and the labels of that: who he is,
// and how strong.
void f_ShowPlayer(UIPart& part, const BasePlayerPoolDT& player);
