#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/data/PoolRef.h"

// What a player has written, without the blanks around it.
std::string f_Trimmed(std::string_view written);

// Keeps foul words out of what players write for others to read.
class WordFilter : public Pool {
public:
    WordFilter();

    // Gives false for a text with a blocked word.
    bool f_CheckValidity(std::string_view text) const;

private:
    std::vector<std::string> m_List;
};

namespace DataPool {
inline PoolRef<WordFilter> m_BlockWordPool;
}
