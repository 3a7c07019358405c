#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

constexpr std::string_view kBundleMark = "BND1";  // how its file begins

// A downloaded file that holds named assets: a hero with its pictures and sounds, or a sheet of icons.
class Bundle {
public:
    using Asset = std::shared_ptr<const std::string>;  // its bytes

    // A damaged file, or one made to do harm, opens nothing but a line in the log. The name is for that line.
    static std::optional<Bundle> open(std::string_view file, std::string_view name);

    std::vector<std::string> names() const;
    Asset take(const std::string& name) const;  // null when there is none of that name

    // What was taken stays with those who hold it; or it is emptied in their hands, which frees all memory at
    // once.
    void unload(bool withTaken = false);

private:
    std::map<std::string, std::shared_ptr<std::string>> assets_;
};

// The file of a bundle with these assets.
std::string packBundle(const std::map<std::string, std::string>& assets);
