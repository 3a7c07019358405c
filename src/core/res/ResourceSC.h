#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

// A file that is downloaded after the tables, such as a bundle of sounds.
struct ResourceDT {
    int iId = 0;
    int iType = 0;
    std::string strPath;  // below the data folder here, and below the resource folder of the content host
    std::string Md5;
    std::vector<int> m_aDenpendency;  // ids of others that it needs
};

// The list of those files, by path and by id. The first row of a path counts, and so does the first of an id.
class ResourceSC {
public:
    // The list of the files that are here.
    static ResourceSC& GetInstance();

    // Adds the rows of a "Resource.csv". Bad lines are named in the debug log and skipped, among them each
    // path that would lead out of the data folder.
    void f_LoadSCForData(std::string_view text);

    const ResourceDT* f_GetResourceDT(int iId) const;
    const ResourceDT* f_GetResourceDT(std::string_view strFile) const;
    const std::vector<ResourceDT>& f_GetAll() const { return rows_; }

private:
    std::vector<ResourceDT> rows_;
    std::map<std::string, std::size_t, std::less<>> byPath_;
    std::map<int, std::size_t> byId_;
};
