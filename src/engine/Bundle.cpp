/*
 * Reads and writes bundle files that lie whole in memory. Reading cuts piece after piece off the
 * front of one shrinking view, so the order of the cuts must match the order in which packBundle()
 * appends. Each asset is copied out of that view into a shared string, so it outlives the file's
 * bytes.
 */
#include "engine/Bundle.h"

#include <QCryptographicHash>
#include <bit>
#include <cstring>

#include "engine/Log.h"

// A bundle is a mark, the digest of all that follows, the number of assets, and for each the sizes of its
// name and of its bytes, its name, and its bytes. Numbers are little-endian and have 32 bits.
namespace {
constexpr std::size_t kDigestSize = 32;
static_assert(std::endian::native == std::endian::little);

std::string digestOf(std::string_view bytes) {
    return QCryptographicHash::hash({bytes.data(), static_cast<qsizetype>(bytes.size())},
                                    QCryptographicHash::Sha256)
        .toStdString();
}

// The piece still points into the file's own memory, so whoever keeps it must copy it. The size is
// compared with what is left, not added to an offset, so it can't overflow.
std::string_view cut(std::string_view& file, std::size_t size) {
    if (size > file.size()) throw std::runtime_error("it is cut short");
    const auto piece = file.substr(0, size);
    file.remove_prefix(size);
    return piece;
}

std::uint32_t cutNumber(std::string_view& file) {
    std::uint32_t number = 0;
    std::memcpy(&number, cut(file, sizeof number).data(), sizeof number);
    return number;
}

void append(std::string& file, std::size_t number) {
    const auto written = static_cast<std::uint32_t>(number);
    file.append(reinterpret_cast<const char*>(&written), sizeof written);
}
}  // namespace

std::optional<Bundle> Bundle::open(std::string_view file, std::string_view name) {
    Bundle bundle;
    const auto parse = [&] {
        if (cut(file, kBundleMark.size()) != kBundleMark) throw std::runtime_error("it is no bundle");
        const auto digest = cut(file, kDigestSize);
        // What is left of the file here is just what the digest covers, and no count or size is
        // used before it matches.
        if (digest != digestOf(file)) throw std::runtime_error("its digest is wrong");
        for (auto left = cutNumber(file); left > 0; --left) {
            const auto nameSize = cutNumber(file), size = cutNumber(file);
            const std::string asset(cut(file, nameSize));
            const auto bytes = std::make_shared<std::string>(cut(file, size));
            if (asset.empty() || !bundle.assets_.emplace(asset, bytes).second)
                throw std::runtime_error("a name is missing, or there twice");
        }
        if (!file.empty()) throw std::runtime_error("there is more behind its end");
    };
    // After a throw the bundle may hold some assets already, so it is dropped whole.
    if (!guarded(fmt::format("opening the bundle {}", name), parse)) return {};
    return bundle;
}

std::vector<std::string> Bundle::names() const {
    std::vector<std::string> names;
    for (const auto& [name, asset] : assets_) names.push_back(name);
    return names;
}

Bundle::Asset Bundle::take(const std::string& name) const {
    const auto found = assets_.find(name);
    return found == assets_.end() ? nullptr : found->second;
}

void Bundle::unload(bool withTaken) {
    // Swapping with a fresh string gives the memory back, where clear() could keep it. Holders are
    // left with a valid pointer to an empty string.
    if (withTaken)
        for (const auto& [name, asset] : assets_) std::string().swap(*asset);
    assets_.clear();
}

// One asset "a" with the bytes "xyz" makes 4 + 4 + 4 + 1 + 3 = 16 bytes of content, and with mark
// and digest a file of 52.
std::string packBundle(const std::map<std::string, std::string>& assets) {
    std::string content;
    append(content, assets.size());
    for (const auto& [name, bytes] : assets) {
        append(content, name.size());
        append(content, bytes.size());
        content += name + bytes;
    }
    return std::string(kBundleMark) + digestOf(content) + content;
}
