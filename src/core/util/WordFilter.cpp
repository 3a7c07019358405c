#include "core/util/WordFilter.h"

#include <algorithm>
#include <cctype>

#include "core/data/PoolOf.h"
#include "engine/Resources.h"
#include "engine/Text.h"
#include "framework/util/BaseTools.h"

namespace {
// A syllable that goes on is another one: "cái lồng" is only a lantern. So where a word has several, the last
// must end there, or be drawn out.
bool holds(const std::string& text, const std::string& word) {
    const bool isWhole = word.find(' ') != word.npos;
    for (auto at = text.find(word); at != text.npos; at = text.find(word, at + 1)) {
        const char next = text[at + word.size()];
        if (!isWhole || next == word.back() || !std::isalpha(static_cast<unsigned char>(next))) return true;
    }
    return false;
}
}  // namespace

std::string f_Trimmed(std::string_view written) {
    constexpr std::string_view kBlanks = " \t\n";
    const auto from = std::min(written.find_first_not_of(kBlanks), written.size());
    return std::string(written.substr(from, written.find_last_not_of(kBlanks) + 1 - from));
}

WordFilter::WordFilter()
    : m_List(BaseTools::f_String2ArrayString(foldCase(readResource("Pingbici.txt").value_or("")), "\n")) {
    std::erase_if(m_List, [](const std::string& word) { return word.size() < 2; });
}

// Nothing but asterisks is what servers make of such a word: no name for anything.
bool WordFilter::f_CheckValidity(std::string_view text) const {
    if (text.find('*') != text.npos && text.find_first_not_of("* \n") == text.npos) return false;
    const std::string folded = foldCase(text);
    return std::ranges::none_of(m_List, [&](const auto& word) { return holds(folded, word); });
}

const PoolOf blockWordPool(DataPool::m_BlockWordPool);
