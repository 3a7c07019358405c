#include "engine/Storage.h"

#include <openssl/evp.h>
#include <openssl/rand.h>
#include <qt6keychain/keychain.h>
#include <unistd.h>

#include <QCoreApplication>
#include <QCryptographicHash>
#include <QEventLoop>
#include <QFile>
#include <QStandardPaths>
#include <QTimer>
#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/Log.h"
#include "engine/MainLoop.h"

namespace fs = std::filesystem;

namespace {
constexpr std::size_t kKeySize = 32, kNonceSize = 12, kTagSize = 16;
constexpr const char* kNothing = "{}";  // a file without entries

std::string randomBytes(std::size_t size) {
    std::string bytes(size, '\0');
    if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), static_cast<int>(size)) != 1)
        throw std::runtime_error("no random numbers to be had");
    return bytes;
}

// AES-256-GCM, both ways: it makes the tag when it encrypts, and checks it when it decrypts.
std::optional<std::string> cipher(bool encrypt, std::string_view key, std::string_view nonce,
                                  std::string& tag, std::string_view bytes) {
    const auto raw = [](auto text) { return reinterpret_cast<const unsigned char*>(text.data()); };
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    std::string result(bytes.size(), '\0');
    auto* const out = reinterpret_cast<unsigned char*>(result.data());
    int size = 0;
    const bool done =
        EVP_CipherInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, raw(key), raw(nonce), encrypt) &&
        EVP_CipherUpdate(context.get(), out, &size, raw(bytes), static_cast<int>(bytes.size())) &&
        (encrypt || EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_SET_TAG, kTagSize, tag.data())) &&
        EVP_CipherFinal_ex(context.get(), out + size, &size) &&
        (!encrypt || EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_GET_TAG, kTagSize, tag.data()));
    return done ? std::optional(result) : std::nullopt;
}

// An encrypted file is a nonce, a tag, and the text.
std::string encrypted(std::string_view key, std::string_view text) {
    const auto nonce = randomBytes(kNonceSize);
    std::string tag(kTagSize, '\0');
    const auto bytes = cipher(true, key, nonce, tag, text);
    if (!bytes) throw std::runtime_error("the text couldn't be encrypted");
    return nonce + tag + *bytes;
}

std::optional<std::string> decrypted(std::string_view key, std::string_view file) {
    if (file.size() < kNonceSize + kTagSize) return {};
    std::string tag(file.substr(kNonceSize, kTagSize));
    return cipher(false, key, file.substr(0, kNonceSize), tag, file.substr(kNonceSize + kTagSize));
}

// The data folder and what is open in it.
struct Store {
    fs::path folder;
    std::string key;  // of the secrets
    std::unique_ptr<Settings> settings, secrets;
    Callback<> unsaved;
};
Store& store() {
    // Saved for the last time when the application ends, and never destroyed: by the end of the program
    // OpenSSL is gone.
    static auto* const open = [] {
        qAddPostRoutine([] {
            for (auto* last : {store().settings.get(), store().secrets.get()})
                if (last) last->save();
        });
        return new Store;
    }();
    return *open;
}

fs::path keyFile() { return dataFolder() / "secrets.key"; }

std::string keyFromFile() {
    const auto key = readFile(keyFile());
    return key && key->size() == kKeySize ? *key : "";
}

// Each key has a file of its own: what another one has locked stays until that is back.
fs::path secretsFile(const std::string& key) {
    const auto digest = QCryptographicHash::hash(QByteArray::fromStdString(key), QCryptographicHash::Sha256);
    return dataFolder() / ("secrets-" + digest.toHex().first(8).toStdString());
}

// Runs a keychain job to its end, which is the player's answer when the keychain is locked.
QKeychain::Error finish(QKeychain::Job* job, std::string& key) {
    constexpr int kMostMilliseconds = 30'000;
    auto error = QKeychain::OtherError;
    QEventLoop waiting;
    QObject::connect(job, &QKeychain::Job::finished, &waiting, [&] {
        error = job->error();
        if (const auto* reading = qobject_cast<QKeychain::ReadPasswordJob*>(job))
            key = reading->binaryData().toStdString();
        waiting.quit();
    });
    QTimer::singleShot(kMostMilliseconds, &waiting, &QEventLoop::quit);
    job->setKey("secrets in " + QString::fromStdString(dataFolder().string()));
    job->start();
    waiting.exec();
    return error;
}
}  // namespace

const fs::path& dataFolder() {
    auto& folder = store().folder;
    if (folder.empty())
        folder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation).toStdString();
    return folder;
}

void setDataFolder(fs::path folder) {
    store() = {};
    store().folder = std::move(folder);
}

std::optional<std::string> readFile(const fs::path& path) {
    std::error_code fault;
    if (!fs::is_regular_file(path, fault)) return {};
    std::ifstream file(path, std::ios::binary);
    std::string bytes(std::istreambuf_iterator<char>(file), {});
    if (!file) return {};
    return bytes;
}

// What an earlier run left half-written has the same name, so it doesn't stay.
bool writeFileAtomically(const fs::path& path, std::string_view bytes) {
    std::error_code fault;
    fs::create_directories(path.parent_path(), fault);
    const auto half = path.string() + ".new";
    QFile file(QString::fromStdString(half));
    const auto size = static_cast<qint64>(bytes.size());
    if (file.open(QIODevice::WriteOnly | QIODevice::Unbuffered) &&
        file.setPermissions(QFileDevice::ReadOwner | QFileDevice::WriteOwner) &&
        file.write(bytes.data(), size) == size && fsync(file.handle()) == 0) {
        file.close();
        fs::rename(half, path, fault);
        if (!fault) return true;
    }
    logError("{} couldn't be written: {}", path.string(),
             fault ? fault.message() : file.errorString().toStdString());
    file.remove();
    return false;
}

Settings::Settings(fs::path file, std::string key)
    : file_(std::move(file)), previous_(file_.string() + ".previous"), key_(std::move(key)) {
    if (load(file_)) return;
    saved_ = kNothing;
    if (!load(previous_)) return;
    logWarning("{} can't be read: the one before it is used", file_.string());
    saved_.clear();
}

Settings::~Settings() {
    guarded("saving the settings", [this] { save(); });
}

bool Settings::load(const fs::path& file) {
    auto text = readFile(file);
    if (text && !key_.empty()) text = decrypted(key_, *text);
    if (!text) return false;
    const auto all = nlohmann::json::parse(*text, nullptr, false);
    if (!all.is_object()) return false;
    for (const auto& [name, value] : all.items()) {
        if (value.is_number_integer()) entries_[name] = value.get<std::int64_t>();
        if (value.is_number_float()) entries_[name] = value.get<double>();
        if (value.is_string()) entries_[name] = value.get<std::string>();
    }
    saved_ = *text;
    return true;
}

void Settings::set(const std::string& name, Entry value) {
    entries_[name] = std::move(value);
    saveSoon();
}

void Settings::remove(const std::string& name) {
    if (entries_.erase(name)) saveSoon();
}

void Settings::clear() {
    entries_.clear();
    saveSoon();
}

void Settings::saveSoon() {
    if (std::exchange(saving_, true)) return;
    MainLoop::instance().post([self = Ref(this)] {
        if (self) self->save();
    });
}

void Settings::save() {
    saving_ = false;
    nlohmann::json all = nlohmann::json::object();
    for (const auto& [name, value] : entries_) std::visit([&](const auto& kept) { all[name] = kept; }, value);
    const auto text = all.dump(1, ' ', false, nlohmann::json::error_handler_t::replace);
    if (text == saved_) return;
    std::error_code none;  // there is no file before the first save
    if (!saved_.empty()) fs::rename(file_, previous_, none);
    saved_.clear();
    if (writeFileAtomically(file_, key_.empty() ? text : encrypted(key_, text)))
        saved_ = text;
    else
        store().unsaved();
}

Settings& settings() {
    auto& open = store().settings;
    if (!open) open = std::make_unique<Settings>(dataFolder() / "settings.json");
    return *open;
}

Settings& secrets() {
    auto& [folder, key, settings, open, _] = store();
    if (open) return *open;
    if (key.empty()) key = keyFromFile();
    if (key.empty()) {
        key = randomBytes(kKeySize);
        (void)writeFileAtomically(keyFile(), key);  // without it the secrets last as long as this run
    }
    open = std::make_unique<Settings>(secretsFile(key), key);
    return *open;
}

void onUnsaved(Callback<> listener) { store().unsaved = std::move(listener); }

void openKeychain() {
    const auto service = QCoreApplication::applicationName();
    std::string key;
    const auto error = finish(new QKeychain::ReadPasswordJob(service), key);
    if (error == QKeychain::NoError && key.size() == kKeySize) store().key = key;
    if (error != QKeychain::EntryNotFound) return;
    // A key in a file is from a time without a keychain. It moves over, and its secrets come along.
    key = keyFromFile();
    if (key.empty()) key = randomBytes(kKeySize);
    auto* const writing = new QKeychain::WritePasswordJob(service);
    writing->setBinaryData(QByteArray::fromStdString(key));
    if (finish(writing, key) != QKeychain::NoError) return;
    store().key = key;
    std::error_code none;
    fs::remove(keyFile(), none);
}
