#pragma once
#include <vector>

struct CardDT;
struct CardTalentDT;

// All talents that a hero can win, in the order of the steps that bring them.
std::vector<const CardTalentDT*> f_GetCardTalent(const CardDT& card);
