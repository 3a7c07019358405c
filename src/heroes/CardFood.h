#pragma once
#include <vector>

#include "heroes/CardPoolDT.h"

struct BaseGoodsPoolDT;

// Experience from a level to the next; 0 at the top.
int f_GetLevelExp(const CardPoolDT& hero, int level);

// What a hero is fed to rise by some levels: first the goods that are to be used up first. He eats from up to
// three stacks at a time.
struct CardFood {
    struct Portion {
        const BaseGoodsPoolDT* stack;
        int num;
    };
    std::vector<Portion> portions;
    int exp = 0;            // that they bring: each point costs a piece of money
    bool isEnough = false;  // for all of the levels
};
CardFood f_ChooseFood(const CardPoolDT& hero, int levels, std::size_t mostStacks = 3);
