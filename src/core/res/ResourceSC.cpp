#include "core/res/ResourceSC.h"

#include <algorithm>
#include <filesystem>
#include <ranges>

#include "framework/util/BaseTools.h"
#include "framework/util/MessageBox.h"

namespace {
constexpr int kHeaderLines = 2;
constexpr std::size_t kColumns = 7;

std::vector<std::string_view> split(std::string_view text, std::string_view at) {
    std::vector<std::string_view> parts;
    for (const auto part : std::views::split(text, at)) parts.emplace_back(part.begin(), part.end());
    return parts;
}

// No way out of the folder that the path is added to.
bool staysInside(const std::filesystem::path& path) {
    return !path.empty() && path.is_relative() && path.has_filename() && std::ranges::find(path, "..") == path.end();
}
}  // namespace

ResourceSC& ResourceSC::GetInstance() {
    static ResourceSC list;
    return list;
}

void ResourceSC::f_LoadSCForData(std::string_view text) {
    const auto lines = split(text, "\r\n");
    for (std::size_t n = kHeaderLines; n < lines.size(); ++n) {
        if (lines[n].empty()) {
            MessageBox::DEBUG("Chuỗi có bản ghi trống, {}", n);
            continue;
        }
        const auto fields = split(lines[n], ",");
        const int id = BaseTools::atoi(fields[0]);
        if (id <= 0) {
            MessageBox::DEBUG("ResourceDT Lỗi chuỗi, Id, {}", n);
            continue;
        }
        if (fields.size() < kColumns || byPath_.contains(fields[4]) || !staysInside(fields[4])) {
            MessageBox::DEBUG("ResourceDT Lỗi bản ghi chuỗi, {}", n);
            continue;
        }
        ResourceDT row{id, BaseTools::atoi(fields[1]), std::string(fields[4]), std::string(fields[5]), {}};
        for (const auto other : split(fields[6], ";"))
            if (const int needed = BaseTools::atoi(other); needed > 0) row.m_aDenpendency.push_back(needed);
        byPath_.emplace(row.strPath, rows_.size());
        byId_.emplace(id, rows_.size());
        rows_.push_back(std::move(row));
    }
}

const ResourceDT* ResourceSC::f_GetResourceDT(int iId) const {
    const auto found = byId_.find(iId);
    return found == byId_.end() ? nullptr : &rows_[found->second];
}

const ResourceDT* ResourceSC::f_GetResourceDT(std::string_view strFile) const {
    const auto found = byPath_.find(strFile);
    return found == byPath_.end() ? nullptr : &rows_[found->second];
}
