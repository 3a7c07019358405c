#pragma once
#include <span>

#include "core/data/ResourceCommonDT.h"

struct ResourceTriple;

// What the tables promise. Where a text names the same thing twice, the first counts.

// A row of AwardDT, so many times over.
AwardList f_GetAwardPoolDTByAwardId(int awardId, int num = 1);
// The same, after something else.
AwardList f_GetAwardPoolDTByAwardId(const ResourceCommonDT& first, int awardId);
// Several rows together: here the same thing is added up.
AwardList f_GetAwardPoolDTByAwardIdArray(const std::vector<int>& awardIds, int num = 1);
// A text such as "2;200;5#1;8;300": type, id and number of each.
AwardList f_GetAwardByString(std::string_view source);
// Columns of a row, of which some may be empty.
AwardList f_GetAwardByColumns(std::span<const ResourceTriple> columns);

AwardList f_GetArenaRankAward(int rank);
AwardList f_GetArenaAwardByResult(bool won);  // silver, exp and fame

// Where it is in the list, or the end.
AwardList::iterator f_FindAward(AwardList& awards, EM_ResourceType type, int id);
// Adds it to what is there of the same thing.
void f_MergeAward(AwardList& awards, ResourceCommonDT award);
