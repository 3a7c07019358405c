#include "boot/ResLoadManage.h"

#include <list>

#include "boot/UrlTools.h"
#include "boot/Utility_TarGzCommands.h"
#include "core/Messages.h"
#include "core/data/GloConfig.h"
#include "core/ui/PopupMenuParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/ui/UIPageName.h"
#include "engine/Application.h"
#include "engine/Http.h"
#include "engine/MainLoop.h"
#include "engine/Resources.h"
#include "engine/Storage.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/util/BaseTools.h"
#include "framework/util/Md5.h"
#include "framework/util/MessageBox.h"
#include "tables/SCPool.h"

namespace {
constexpr int kAtOnce = 5;
constexpr int kAskAfter = 3;  // failures in a row

std::filesystem::path tableFile() { return UrlTools::f_GetLocalMainPath() / "zqData.xlszq"; }
std::filesystem::path resourceList() { return UrlTools::f_GetLocalMainPath() / "Resource.csv"; }
std::string digestOf(const ResourceDT& row) { return "resource:" + row.strPath; }  // as last stored here

struct StoreError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

void store(const std::filesystem::path& file, std::string_view bytes) {
    if (!writeFileAtomically(file, bytes)) throw StoreError(file.string());
}

// Tells the player what to do when that fails, and the log why. Gives nothing when it works.
template <class F>
std::string attempt(F action) {
    const auto fails = [](std::string_view advice, const std::exception& cause) {
        MessageBox::DEBUG("Tải tài nguyên thất bại: {}", cause.what());
        return std::string(advice);
    };
    try {
        action();
        return {};
    } catch (const StoreError& error) {
        return fails("Không lưu được dữ liệu trò chơi. Hãy giải phóng dung lượng trống rồi thử lại.", error);
    } catch (const std::exception& error) {
        return fails("Không tải được dữ liệu trò chơi. Hãy kiểm tra kết nối mạng rồi thử lại.", error);
    }
}

const std::string& received(const HttpGet& get) {
    if (!get.error().empty()) throw std::runtime_error(get.error());
    return get.body();
}

// What came with the package for the first start.
void unpackFirstRunData() {
    const auto folder = UrlTools::f_GetLocalMainPath();
    if (std::filesystem::exists(folder / "Flag.txt") || std::filesystem::exists(folder / "MG_Data.data"))
        return;
    const auto archive = readResource("Data.tgz");
    if (!archive) return;
    Utility_TarGzCommands::ExtractTGZ(*archive, folder);
    store(folder / "Flag.txt", "1");
}

bool isNeeded(const ResourceDT& row, const ResourceSC& packaged) {
    const auto here = settings().get<std::string>(digestOf(row));
    if (!here.empty())
        return here != row.Md5 || !std::filesystem::exists(UrlTools::f_GetLocalMainPath() / row.strPath);
    const auto* same = GloConfig::glo_iPackType == 0 ? nullptr : packaged.f_GetResourceDT(row.strPath);
    return !same || same->Md5 != row.Md5;
}
}  // namespace

void ResLoadManage::f_StartLoad(Callback<> done) {
    MainLoop::instance().start("bringing the client up to date", run(std::move(done)), this);
}

Routine ResLoadManage::run(Callback<> done) {
    Version version;
    co_yield loadVersion(version);
    co_yield loadTables(version.tables);
    if (GloConfig::glo_iHaveNewApk == 1) {
        f_OpenPage(UIPageName::DownLoadNewApk);
        co_return;
    }
    co_yield updateResources(version.resources);
    done();
}

// The version file: table version and resource digest, servers, two settings of the log, and the newest
// package.
Routine ResLoadManage::loadVersion(Version& version) {
    return load(GloConfig::glo_strLoadVer, [&version](const std::string& body) {
        const auto pieces = BaseTools::f_String2ArrayString(body, ":");
        if (pieces.size() < 5) throw std::runtime_error("Tải version thất bại");
        const auto versions = BaseTools::f_String2ArrayString(pieces[0], "-");
        version.tables = versions[0];
        version.resources = versions.size() > 4 ? versions[4] : "";
        tables().m_ServerInforSC.f_LoadSCForData(pieces[1]);
        GloConfig::glo_iAutoUpdateLog = BaseTools::atoi(pieces[2]);
        GloConfig::glo_iAutoUpdateLogTime = BaseTools::atoi(pieces[3]);
        GloConfig::glo_iHaveNewApk = BaseTools::atoi(pieces[4]) == GloConfig::glo_iVer ? 0 : 1;
        uiMessages().f_Broadcast("START_LOG");
    });
}

// The version of the stored file only counts once that file is parsed and written: a bad download can't stand
// in the way of later starts.
Routine ResLoadManage::loadTables(const std::string& version) {
    if (settings().get<std::string>("Ver") == version)
        if (const auto stored = readFile(tableFile()))
            if (guarded("the stored tables", [&] { tables().f_LoadSC(*stored); })) return {};
    return load(GloConfig::glo_strLoadAllSC, [version](const std::string& body) {
        tables().f_LoadSC(body);
        store(tableFile(), body);
        settings().set("Ver", version);
    });
}

Routine ResLoadManage::updateResources(const std::string& digest) {
    for (std::string fault; !(fault = attempt(unpackFirstRunData)).empty();) co_yield tryAgain(fault);

    auto& current = ResourceSC::GetInstance();
    if (const auto stored = readFile(resourceList())) {
        current.f_LoadSCForData(*stored);
        if (settings().get<std::string>("ResMD5") == digest) co_return;
    }
    std::string list;
    co_yield load(UrlTools::f_GetServerMainPath() + "Resource.csv",
                  [&list](const std::string& body) { list = body; });
    ResourceSC packaged, newest;
    packaged.f_LoadSCForData(readResource("Resource.csv").value_or(""));
    newest.f_LoadSCForData(list);
    std::vector<ResourceDT> needed;
    for (const auto& row : newest.f_GetAll())
        if (isNeeded(row, packaged)) needed.push_back(row);
    co_yield loadFiles(std::move(needed));
    current = newest;
    if (writeFileAtomically(resourceList(), list)) settings().set("ResMD5", digest);
}

Routine ResLoadManage::loadFiles(std::vector<ResourceDT> files) {
    struct Transfer {
        ResourceDT row;
        HttpGet get;
    };
    std::list<Transfer> running;
    std::size_t left = files.size();
    const auto total = left;
    std::string fault;
    while (left > 0) {
        while (fault.empty() && !files.empty() && running.size() < kAtOnce) {
            running.push_back(
                {files.back(), HttpGet(UrlTools::f_GetServerMainPath() + files.back().strPath)});
            files.pop_back();
        }
        for (auto transfer = running.begin(); transfer != running.end();) {
            if (!transfer->get.finished()) {
                ++transfer;
                continue;
            }
            const auto& row = transfer->row;
            const auto trouble = attempt([&] {
                const auto& body = received(transfer->get);
                if (md5(body) != row.Md5) throw std::runtime_error("Tệp tải về bị lỗi: " + row.strPath);
                store(UrlTools::f_GetLocalMainPath() / row.strPath, body);
            });
            if (trouble.empty()) {
                settings().set(digestOf(row), row.Md5);
                failures_ = 0;
                uiMessages().f_Broadcast(UIMessageDef::UI_RESOURCELOADPROGRESS,
                                         fmt::format("{};{}", --left, total));
            } else {
                fault = trouble;
                files.insert(files.begin(), row);
            }
            transfer = running.erase(transfer);
        }
        if (!fault.empty() && running.empty()) co_yield tryAgain(std::exchange(fault, {}));
        co_yield nextFrame();
    }
}

Routine ResLoadManage::load(std::string url, std::function<void(const std::string& body)> take) {
    for (;;) {
        HttpGet get(UrlTools::f_Fresh(url));
        co_yield get;
        const auto fault = attempt([&] { take(received(get)); });
        if (fault.empty()) break;
        co_yield tryAgain(fault);
    }
    failures_ = 0;
}

Routine ResLoadManage::tryAgain(std::string advice) {
    const int pause = 1 << std::min(failures_++, 4);
    uiMessages().f_Broadcast(UIMessageDef::UI_DOWNLOADRESERO,
                             fmt::format("Tải tài nguyên thất bại, thử lại sau {} giây.\n{}", pause, advice));
    if (failures_ % kAskAfter != 0) {
        const double until = MainLoop::instance().realTime() + pause;
        co_yield Routine::Wait([until] { return MainLoop::instance().realTime() >= until; });
        co_return;
    }
    bool answered = false;
    f_OpenPage(UIPageName::PopupMenuPage,
               PopupMenuParams{.mTitle = "Nhắc nhở",
                               .mContent = advice,
                               .mBtn1Label = "Thử lại",
                               .mBtn1ClickHandle = Callback<>(this, [&answered] { answered = true; }),
                               .mBtn2Label = "Thoát",
                               .mBtn2ClickHandle = Callback<>(this, [] { Application::instance().quit(); })});
    co_yield Routine::Wait([&answered] { return answered; });
}
