/*
 * Reads the list of downloadable files from comma-separated text and answers lookups by path or
 * id. The rows live in rows_, and the two maps hold their positions in it, which stay right while
 * the vector grows. Loading again adds to what is there.
 */
#include "core/res/ResourceSC.h"

#include <algorithm>
#include <filesystem>

#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"

namespace {
constexpr int kHeaderLines = 2;
constexpr std::size_t kColumns = 7;

// No way out of the folder that the path is added to.
bool staysInside(const std::filesystem::path& path) {
    // has_filename turns down a path that ends in a slash. A part is refused when it is exactly
    // "..", so "a..b.bytes" passes.
    return !path.empty() && path.is_relative() && path.has_filename() &&
           std::ranges::find(path, "..") == path.end();
}
}  // namespace

ResourceSC& ResourceSC::GetInstance() {
    static ResourceSC list;
    return list;
}

void ResourceSC::f_LoadSCForData(std::string_view text) {
    const auto lines = BaseTools::f_String2ArrayString(text, "\r\n");
    for (std::size_t n = kHeaderLines; n < lines.size(); ++n) {
        if (lines[n].empty()) {
            MessageBox::DEBUG("Chuỗi có bản ghi trống, {}", n);
            continue;
        }
        const auto fields = BaseTools::f_String2ArrayString(lines[n], ",");
        const int id = BaseTools::atoi(fields[0]);
        if (id <= 0) {
            MessageBox::DEBUG("ResourceDT Lỗi chuỗi, Id, {}", n);
            continue;
        }
        // The count is tested first, because fields[4] to fields[6] are read after it.
        if (fields.size() < kColumns || byPath_.contains(fields[4]) || !staysInside(fields[4])) {
            MessageBox::DEBUG("ResourceDT Lỗi bản ghi chuỗi, {}", n);
            continue;
        }
        ResourceDT row{id, BaseTools::atoi(fields[1]), fields[4], fields[5],
                       BaseTools::f_String2ArrayInt(fields[6])};
        std::erase_if(row.m_aDenpendency, [](int other) { return other <= 0; });
        byPath_.emplace(row.strPath, rows_.size());
        // For an id seen before, emplace changes nothing; the row is still kept and found by its
        // path.
        byId_.emplace(id, rows_.size());
        rows_.push_back(std::move(row));
    }
}

// The pointer holds until the next f_LoadSCForData, whose push_back may move the rows.
const ResourceDT* ResourceSC::f_GetResourceDT(int iId) const {
    const auto found = byId_.find(iId);
    return found == byId_.end() ? nullptr : &rows_[found->second];
}

const ResourceDT* ResourceSC::f_GetResourceDT(std::string_view strFile) const {
    const auto found = byPath_.find(strFile);
    return found == byPath_.end() ? nullptr : &rows_[found->second];
}
