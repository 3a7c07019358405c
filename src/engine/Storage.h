#pragma once
#include <concepts>
#include <cstdint>
#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>

#include "engine/Callback.h"

// The folder that holds all that the client stores. Set once, at start; without that it is the place which
// the system keeps for this program.
const std::filesystem::path& dataFolder();
void setDataFolder(std::filesystem::path folder);

std::optional<std::string> readFile(const std::filesystem::path& path);

// Creates the folders on the way. Whatever goes wrong, the file holds either all of the new bytes or still
// the old ones; false, with a line in the log, says that it's the old ones. Only the player's own account can
// read it.
[[nodiscard]] bool writeFileAtomically(const std::filesystem::path& path, std::string_view bytes);

// What the client remembers between runs: numbers and texts by name. All changes of one frame are written
// together at the start of the next. The file before the last is kept, and read when the last one is damaged.
class Settings : public Target {
public:
    using Entry = std::variant<std::int64_t, double, std::string>;

    // With a key, of 32 bytes, the file is encrypted.
    explicit Settings(std::filesystem::path file, std::string key = {});
    ~Settings() override;

    bool has(const std::string& name) const { return entries_.contains(name); }
    // Gives `otherwise` when there is none, or one of another kind.
    template <class T>
    T get(const std::string& name, T otherwise = {}) const {
        using Kind = std::conditional_t<std::integral<T>, std::int64_t,
                                        std::conditional_t<std::floating_point<T>, double, std::string>>;
        const auto found = entries_.find(name);
        const Kind* value = found == entries_.end() ? nullptr : std::get_if<Kind>(&found->second);
        return value ? static_cast<T>(*value) : otherwise;
    }
    void set(const std::string& name, Entry value);
    void remove(const std::string& name);
    void clear();
    void save();  // without waiting for the next frame

private:
    bool load(const std::filesystem::path& file);
    void saveSoon();

    std::filesystem::path file_, previous_;
    std::string key_;
    std::map<std::string, Entry> entries_;
    std::string saved_;  // as it stands in the file; empty when that is damaged
    bool saving_ = false;
};

// Those in the data folder. What nobody else may read, such as passwords, belongs to the secrets: they are
// encrypted with a key from the system's keychain, or, without one, from a file of its own.
Settings& settings();
Settings& secrets();

// Hears each time that what was changed in them couldn't be written.
void onUnsaved(Callback<> listener);

// Fetches the key from the keychain, which may ask the player to unlock it, and waits for the answer. So
// every start does it between setDataFolder() and the first frame.
void openKeychain();
