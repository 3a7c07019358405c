#include "boot/ResLoadManage.h"

#include <algorithm>
#include <list>

#include "boot/PageNames.h"
#include "boot/ServerList.h"
#include "boot/Utility_TarGzCommands.h"
#include "core/Messages.h"
#include "core/data/GloConfig.h"
#include "core/res/ResourceManager.h"
#include "core/res/UrlTools.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "engine/Application.h"
#include "engine/Bundle.h"
#include "engine/Http.h"
#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"
#include "engine/Storage.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"

namespace {
constexpr int kAtOnce = 5;
constexpr int kAskAfter = 3;  // failures in a row

std::filesystem::path tableFile() { return UrlTools::f_GetLocalMainPath() / "zqData.xlszq"; }
std::filesystem::path resourceList() { return UrlTools::f_GetLocalMainPath() / "Resource.csv"; }

struct StoreError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

void store(const std::filesystem::path& file, std::string_view bytes) {
    if (!writeFileAtomically(file, bytes)) throw StoreError(file.string());
}

const std::string& received(const HttpGet& get) {
    if (!get.error().empty()) throw std::runtime_error(get.error());
    return get.body();
}

// A list has two lines of headers, and seven columns in each line below them. Half a list ends inside a line.
void checkList(std::string_view list) {
    if (list.find("\r\n") == list.npos && list.find('\n') != list.npos)
        throw std::runtime_error("Resource.csv: its lines must end with CR and LF");
    auto lines = BaseTools::f_String2ArrayString(list, "\r\n");
    while (!lines.empty() && lines.back().empty()) lines.pop_back();
    if (lines.size() < 2 || (lines.size() > 2 && std::ranges::count(lines.back(), ',') < 6))
        throw std::runtime_error("Resource.csv is damaged");
}

// The digests of the list are the host's own affair. But a bundle knows whether it is whole.
void checkFile(std::string_view file, const std::string& path) {
    if (file.empty() || (file.starts_with(kBundleMark) && !Bundle::open(file, path)))
        throw std::runtime_error(path + " is damaged");
}

// A file that has come is remembered by its digest and its length, so that one which was changed or damaged
// here comes again.
std::string nameOf(const ResourceDT& row) { return "resource:" + row.strPath; }
std::string markOf(const ResourceDT& row) {
    std::error_code none;  // a missing file has no length
    const auto length = std::filesystem::file_size(UrlTools::f_GetLocalMainPath() / row.strPath, none);
    return fmt::format("{} {}", row.Md5, length);
}

// What came with the package for the first start.
void unpackFirstRunData() {
    const auto folder = UrlTools::f_GetLocalMainPath();
    if (std::filesystem::exists(folder / "Flag.txt") || std::filesystem::exists(folder / "MG_Data.data"))
        return;
    const auto archive = readResource("Data.tgz");
    if (!archive) return;
    try {
        Utility_TarGzCommands::ExtractTGZ(*archive, folder);
    } catch (const std::exception& error) {
        throw StoreError(error.what());
    }
    ResourceSC unpacked;
    unpacked.f_LoadSCForData(readFile(resourceList()).value_or(""));
    for (const auto& row : unpacked.f_GetAll())
        if (std::filesystem::exists(folder / row.strPath)) settings().set(nameOf(row), markOf(row));
    store(folder / "Flag.txt", "1");
}

std::vector<ResourceDT> neededOf(const ResourceSC& list) {
    ResourceSC packaged;
    if (GloConfig::glo_iPackType != 0) packaged.f_LoadSCForData(readResource("Resource.csv").value_or(""));
    auto rows = list.f_GetAll();
    std::erase_if(rows, [&](const ResourceDT& row) {
        if (settings().has(nameOf(row))) return settings().get<std::string>(nameOf(row)) == markOf(row);
        const auto* same = packaged.f_GetResourceDT(row.strPath);
        return same && same->Md5 == row.Md5;
    });
    return rows;
}
}  // namespace

void ResLoadManage::f_LoadStored() {
    ResourceSC::GetInstance().f_LoadSCForData(readFile(resourceList()).value_or(""));
    const auto version = settings().get<std::string>("Ver");
    const auto tables = version.empty() ? std::nullopt : readFile(tableFile());
    if (tables && guarded("the stored tables", [&] { SCPool::GetInstance().f_LoadSC(*tables); }))
        loaded_ = version;
}

void ResLoadManage::f_StartLoad(Callback<> done) {
    MainLoop::instance().start("bringing the client up to date", run(std::move(done)), this);
}

// Each attempt begins with the version file, for the host may hold other files by now.
Routine ResLoadManage::run(Callback<> done) {
    Version version;
    for (std::string advice = "?"; !advice.empty();) {
        advice.clear();
        try {
            co_yield update(version);
        } catch (const StoreError& error) {
            logWarning("no room for {}", error.what());
            advice = "Không lưu được dữ liệu trò chơi. Hãy giải phóng dung lượng trống rồi thử lại.";
        } catch (const std::exception& error) {
            logWarning("the update failed: {}", error.what());
            advice = "Không tải được dữ liệu trò chơi. Hãy kiểm tra kết nối mạng rồi thử lại.";
        }
        if (!advice.empty()) co_yield tryAgain(advice);
    }
    tables::m_ServerInforSC.rows().f_LoadText(version.servers);
    for (const auto& fault : ServerList::f_GetFaults(version.servers)) logError("LoadVer.bytes: {}", fault);
    if (GloConfig::glo_iHaveNewApk == 0) {
        done();
    } else {
        f_ClosePage(UIPageName::ShowLogoPage);  // or it would open the next page above the notice
        f_ClosePage(UIPageName::ResLoadPage);
        f_OpenPage(UIPageName::DownLoadNewApk);
    }
}

Routine ResLoadManage::update(Version& version) {
    co_yield loadVersion(version);
    co_yield loadTables(version.tables);
    if (GloConfig::glo_iHaveNewApk == 0) co_yield updateResources(version.resources);
}

// The version file: table version and resource digest, servers, two settings of the log, and the newest
// package.
Routine ResLoadManage::loadVersion(Version& version) {
    const HttpGet get(UrlTools::f_Fresh(GloConfig::glo_strLoadVer));
    co_yield get;
    const auto pieces = BaseTools::f_String2ArrayString(received(get), ":");
    const auto newest = pieces.size() < 5 ? std::nullopt : BaseTools::f_ToNumber<int>(pieces[4]);
    if (!newest) throw std::runtime_error("Tải version thất bại");
    const auto versions = BaseTools::f_String2ArrayString(pieces[0], "-");
    version = {versions[0], versions.size() > 4 ? versions[4] : "", pieces[1]};
    GloConfig::glo_iAutoUpdateLog = BaseTools::atoi(pieces[2]);
    GloConfig::glo_iAutoUpdateLogTime = BaseTools::atoi(pieces[3]);
    GloConfig::glo_iHaveNewApk = *newest == GloConfig::glo_iVer ? 0 : 1;
    uiMessages().f_Broadcast("START_LOG");
}

// The version of the stored file only counts once that file is parsed and written: a bad download can't stand
// in the way of later starts. Without room for it the game goes on, and loads it again next time.
Routine ResLoadManage::loadTables(const std::string& version) {
    if (SCPool::GetInstance().f_CheckLoadSuc() && loaded_ == version) co_return;
    const auto stored = settings().get<std::string>("Ver") == version ? readFile(tableFile()) : std::nullopt;
    if (!stored || !guarded("the stored tables", [&] { SCPool::GetInstance().f_LoadSC(*stored); })) {
        const HttpGet get(UrlTools::f_Fresh(GloConfig::glo_strLoadAllSC));
        co_yield get;
        SCPool::GetInstance().f_LoadSC(received(get));
        if (writeFileAtomically(tableFile(), get.body())) settings().set("Ver", version);
    }
    loaded_ = version;
}

Routine ResLoadManage::updateResources(const std::string& digest) {
    unpackFirstRunData();
    auto text = readFile(resourceList());
    const ResourceDT own{0, 0, "Resource.csv", digest, {}};  // half of it would hide what is missing
    const bool isNewest = text && settings().get<std::string>("ResMD5") == markOf(own);
    if (!isNewest) {
        const HttpGet get(UrlTools::f_Fresh(UrlTools::f_GetServerMainPath() + "Resource.csv"));
        co_yield get;
        text = received(get);
        checkList(*text);
    }
    ResourceSC list;
    list.f_LoadSCForData(*text);
    const auto needed = neededOf(list);
    co_yield loadFiles(needed);
    ResourceSC::GetInstance() = list;
    if (!isNewest || !needed.empty()) ResourceManager::GetInstance().f_Renew();
    if (!isNewest && writeFileAtomically(resourceList(), *text)) settings().set("ResMD5", markOf(own));
}

// One that can't be had doesn't keep back the others, unless none of them comes.
Routine ResLoadManage::loadFiles(std::vector<ResourceDT> files) {
    struct Transfer {
        ResourceDT row;
        HttpGet get;
    };
    std::list<Transfer> running;
    const auto total = files.size();
    auto left = total;
    int failed = 0;
    std::exception_ptr fault;
    const auto showProgress = [&] {
        uiMessages().f_Broadcast(UIMessageDef::UI_RESOURCELOADPROGRESS, fmt::format("{};{}", left, total));
    };
    if (total > 0) showProgress();
    auto next = files.begin();
    while (!running.empty() || (next != files.end() && failed < kAtOnce)) {
        for (; next != files.end() && failed < kAtOnce && running.size() < kAtOnce; ++next)
            running.push_back({*next, HttpGet(UrlTools::f_GetServerMainPath() + next->strPath)});
        for (auto transfer = running.begin(); transfer != running.end();) {
            if (!transfer->get.finished()) {
                ++transfer;
                continue;
            }
            const auto& row = transfer->row;
            try {
                const auto& body = received(transfer->get);
                checkFile(body, row.strPath);
                store(UrlTools::f_GetLocalMainPath() / row.strPath, body);
                settings().set(nameOf(row), markOf(row));
                failures_ = 0;
                --left;
                showProgress();
            } catch (const std::exception&) {
                fault = std::current_exception();
                ++failed;
            }
            transfer = running.erase(transfer);
        }
        co_yield nextFrame();
    }
    if (fault) std::rethrow_exception(fault);
}

// By itself at first, and then as soon as the player wants to.
Routine ResLoadManage::tryAgain(std::string advice) {
    const auto tell = [](const std::string& text) {
        uiMessages().f_Broadcast(UIMessageDef::UI_DOWNLOADRESERO, text);
    };
    if (const int pause = ++failures_; pause < kAskAfter) {
        tell(fmt::format("Tải tài nguyên thất bại, thử lại sau {} giây.\n{}", pause, advice));
        const double until = MainLoop::instance().realTime() + pause;
        co_yield Routine::Wait([until] { return MainLoop::instance().realTime() >= until; });
    } else {
        tell(advice);
        bool answered = false;
        f_OpenPage(
            PopupMenuParams{.mTitle = "Nhắc nhở",
                            .mContent = advice,
                            .mBtn1Label = "Thử lại",
                            .mBtn1ClickHandle = Callback<>(this, [&answered] { answered = true; }),
                            .mBtn2Label = "Thoát",
                            .mBtn2ClickHandle = Callback<>(this, [] { Application::instance().quit(); })});
        co_yield Routine::Wait([&answered] { return answered; });
        failures_ = 0;
    }
    tell("Đang thử lại...");
}
