#pragma once
#include <vector>

#include "tables/RowRef.h"

struct CardDT;
struct CardTalentDT;

// All talents that a hero can win, in the order of the steps that bring them.
std::vector<RowRef<CardTalentDT>> f_GetCardTalent(const CardDT& card);
