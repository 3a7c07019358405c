/*
 * Runs a content host and two game worlds in one process, all on a single Network whose handlers
 * end in hearHttp or hearPackets. Files come from fileFor, which publish also uses to fill a
 * folder. A packet first passes the switches in hearPackets, then goes to onGame or onRelation
 * and, where these don't handle it themselves, through answer to the Realm of its world. A login
 * gives a line its account name, and messages addressed to an account find their lines by that
 * name. The public calls that touch switches, counts or realms take the network's lock first.
 */
#include "standin/StandIn.h"

#include <netinet/in.h>

#include <algorithm>
#include <fstream>

#include "boot/GameNoticePool.h"
#include "boot/ServerList.h"
#include "core/data/GloConfig.h"
#include "core/net/GameSocket.h"
#include "core/net/LoginMessages.h"
#include "engine/Log.h"
#include "engine/Storage.h"
#include "engine/Text.h"
#include "framework/net/CreateSocketBuf.h"
#include "framework/net/ReadBuf.h"
#include "framework/util/BaseTools.h"
#include "standin/Content.h"
#include "standin/Feature.h"
#include "standin/Md5.h"
#include "standin/Network.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "ui/BroadcastNoticePool.h"

namespace {
// publish() writes the bundles below this path and fileFor() recognises them by it, so both have
// to use the same text.
constexpr std::string_view kBundles = "/assetbundles/Android/";
constexpr int kRichLevel = 70;

// The file with the servers and settings that its owner has written into it, or into that of the client
// before.
std::string withOwnServers(const std::string& versionFile, const std::filesystem::path& product) {
    // Of the folders named by a number, the largest one not above glo_iVer that holds a version
    // file wins: with 10, 12 and 14 there and glo_iVer at 13, it is 12. If the product folder is
    // missing, only the error code is set, the loop doesn't run and latest stays 0.
    int latest = 0;
    std::error_code none;
    for (const auto& package : std::filesystem::directory_iterator(product, none))
        if (const auto number = BaseTools::f_ToNumber<int>(package.path().filename().string());
            number && *number <= GloConfig::glo_iVer && exists(package.path() / "ver/LoadVer.bytes"))
            latest = std::max(latest, *number);
    const auto file = product / std::to_string(latest) / "ver/LoadVer.bytes";
    const auto known = readFile(file);
    // Without an earlier file there is no owner's list to keep, so the generated text is used as
    // it stands.
    if (!known) return versionFile;
    auto pieces = BaseTools::f_String2ArrayString(textIn(*known).value_or(""), ":");
    auto faults = ServerList::f_GetFaults(pieces.size() > 1 ? pieces[1] : "");
    // This replaces the faults found so far, for with a wrong number of parts the second one need
    // not be the server list. It also keeps short files away from the next check, which skips two
    // parts and would run past their end.
    if (pieces.size() != 5)
        faults = {"it is a text in UTF-8 of five parts, with colons between them and no other colon"};
    else if (!std::all_of(pieces.begin() + 2, pieces.end(), BaseTools::f_ToNumber<int>))
        faults.push_back("its last three parts are numbers");
    if (!faults.empty())
        throw std::runtime_error(fmt::format("{}: {}", file.string(), fmt::join(faults, "\n")));
    // The digests in front always come from the new text. The package number at the end is renewed
    // only if the file was found in another version's folder; in the folder of glo_iVer the
    // owner's number stays.
    const auto ours = BaseTools::f_String2ArrayString(versionFile, ":");
    pieces.front() = ours.front();
    if (latest != GloConfig::glo_iVer) pieces.back() = ours.back();
    return fmt::format("{}", fmt::join(pieces, ":"));
}

// One of those that players choose from, with a world of its own.
struct Server {
    Realm realm;
    // These are the values that network.listen() returned, not numbers to connect to:
    // network.port() turns them into those.
    std::size_t game = 0, relation = 0;  // its ports
    // By account: the round of events of which the client knows, until it is started anew.
    std::map<std::string, int, std::less<>> rounds = {};
    int warned = 0;  // when somebody last read that the disk is full
};
}  // namespace

struct StandIn::Private {
    explicit Private(World w, int contentPort) : world(std::move(w)) {
        // Listening is done in the body because network is the last member, so it doesn't exist
        // yet while content is being initialised.
        content = network.listen(contentPort, [this](Line& line) { hearHttp(line); });
        for (auto& server : servers) {
            const auto open = [&](Answer answer) {
                // The handler keeps a reference to its element of servers. That holds because the
                // array has a fixed size and Private stays in place behind its unique_ptr.
                return network.listen(
                    0, [this, &server, answer](Line& line) { hearPackets(server, line, answer); });
            };
            server.game = open(&Private::onGame);
            server.relation = open(&Private::onRelation);
        }
        rich.realm.server = 2;
        rich.realm.startLevel = kRichLevel;
        // Comes last, so that the ports and the settings of the rich world are in place before any
        // handler needs them.
        network.start();
    }

    // The content host
    void hearHttp(Line& line);
    std::string fileFor(std::string_view path);
    std::string versionFile();
    std::string resourceList() const;

    // The game and the relation server
    using Answer = void (Private::*)(Server&, Line&, int command, ReadBuf body);
    void hearPackets(Server& server, Line& line, Answer answer);
    void onGame(Server& server, Line& line, int command, ReadBuf body);
    void onRelation(Server& server, Line& line, int command, ReadBuf body);
    void logIn(Server& server, Line& line, std::string_view account, bool isBack);
    void endOthers(Server& server, const Line& line);
    void makeRole(Server& server, Line& line, const RoleDIYMsg& wish);
    void enterGame(Server& server, Line& line);
    void answer(Server& server, Line& line, int command, ReadBuf body);

    void tell(Line& line, int command, const CreateSocketBuf& body) {
        line.tell(command, body, number("delay"));
    }
    void tell(std::string_view account, std::size_t port, int command, const CreateSocketBuf& body) {
        // Every line of that account on this port gets the message. If there is none, the message
        // is dropped, not stored for later.
        network.forEach(port, [&](Line& line) {
            if (line.name == account) tell(line, command, body);
        });
    }
    // Nothing is lost while the servers run: once there is room, all is written.
    void warnOfFullDisk(Server& server, const Line& line) {
        constexpr int kAgainAfter = 5 * 60, kShown = 10;
        const int now = server.realm.now();
        // The pause counts for the whole server, not for each player: after a warning at 1000, the
        // next can come from 1300 on, to whoever sends a request then.
        if (server.realm.isKept() || now < server.warned + kAgainAfter) return;
        server.warned = now;
        tell(line.name, server.game, SC_GameNotice,
             CreateSocketBuf(GameNoticePoolDT{{now},
                                              {now},
                                              {now + kShown},
                                              {},
                                              {},
                                              "Đĩa đã đầy",
                                              "Đĩa của máy đã đầy nên trò chơi không lưu được gì. Hãy giải "
                                              "phóng dung lượng trước khi thoát, "
                                              "nếu không những gì vừa đạt được sẽ mất."}));
    }
    // Some answers are awaited from the other server, and a client overhears what it doesn't await.
    void tellResult(const Server& server, const Line& line, int command, int result) {
        for (const auto port : {server.game, server.relation})
            tell(line.name, port, CONTROL_CTG_OperateResult, CreateSocketBuf(command, result));
    }
    // Whether a switch is meant for this request.
    bool isFor(const std::string& name, int command) {
        // A number stays in force until the switch is set again, whereas "next" is used up once.
        // After mute=next a PING passes without touching the switch, the following 10203 matches
        // and empties it, and the one after that is answered.
        auto& value = switches[name];
        if (value != "next") return BaseTools::atoi(value) == command;
        if (command == PING || command == CS_UserLogin || command == CR_Login) return false;
        value.clear();
        return true;
    }
    double number(const std::string& name) const {
        const auto found = switches.find(name);
        return found == switches.end() ? 0 : BaseTools::atof(found->second);
    }

    // Has to stand before servers, whose realms are built from world.tables.
    World world;
    std::map<std::string, std::string, std::less<>> switches;
    std::map<int, int> refused;  // command, code
    int nextRefusal = 0;
    // By the last part of a path. An empty text means that the usual file is sent again.
    std::map<std::string, std::string, std::less<>> replaced;
    std::map<std::string, int, std::less<>> asked;
    std::array<Server, 2> servers{{{Realm(world.tables)}, {Realm(world.tables)}}};
    Server &first = servers[0], &rich = servers[1];
    std::size_t content;
    Network network;  // goes first: its thread uses the others
};

StandIn::StandIn(World world, int contentPort)
    : d_(std::make_unique<Private>(std::move(world), contentPort)) {}
StandIn::~StandIn() = default;

std::string StandIn::contentUrl() const {
    return fmt::format("http://127.0.0.1:{}", d_->network.port(d_->content));
}

void StandIn::publish(const std::filesystem::path& folder) {
    const std::scoped_lock guard(d_->network.lock);
    const auto product = folder / GloConfig::glo_ProName,
               package = product / std::to_string(GloConfig::glo_iVer);
    const auto version = package / "ver/LoadVer.bytes";
    // Worked out before anything is written, so a version file with faults throws while the folder
    // is still untouched.
    const auto text = withOwnServers(d_->versionFile(), product);
    // Whole or not at all, and for others to read.
    const auto write = [](const std::filesystem::path& file, const std::string& bytes) {
        std::filesystem::create_directories(file.parent_path());
        const auto half = file.string() + ".new";
        std::ofstream out(half, std::ios::binary);
        out << bytes;
        // Closing flushes what is still buffered, so a failure there shows in the check below,
        // before the rename could put a partial file in place of a whole one.
        out.close();
        if (!out) throw std::runtime_error(half + " can't be written");
        std::filesystem::rename(half, file);
    };
    std::vector files{product / "GameService/CheckPay.txt", package / "GameService/Notice.bytes",
                      package / "GameService/GMInfor.bytes", package / "ver/zqData_A.bytes"};
    const auto bundles = package.string() + std::string(kBundles);
    for (const auto& [path, _] : bundlesOf(d_->world.resources)) files.push_back(bundles + path);
    files.push_back(bundles + "Resource.csv");
    // fileFor() looks only at the end or a part of the path, so the full path on disk serves as
    // well as a requested one. Switches such as tables=broken therefore reach the published files
    // too, and a file without content is written empty.
    for (const auto& file : files) write(file, d_->fileFor(file.generic_string()));

    write(version, text);  // last, for it tells the clients of the others
    if (text.find("127.0.0.1") != text.npos)
        logWarning("{}: players would look for a server on their own machine, 127.0.0.1", version.string());
}

bool StandIn::set(std::string_view line) {
    const std::scoped_lock guard(d_->network.lock);
    const auto equals = line.find('=');
    const std::string name(line.substr(0, equals));
    const std::string value(equals == std::string_view::npos ? "" : line.substr(equals + 1));
    if (name == "refuse") {
        const auto colon = value.find(':');
        // Without a colon the code is 1. For a given command, code 0 lifts the refusal, because
        // hearPackets() passes over zeros: refuse=10203:7 begins it and refuse=10203:0 ends it.
        const int code = colon == std::string::npos ? 1 : BaseTools::atoi(value.substr(colon + 1));
        if (value.starts_with("next"))
            d_->switches["refuse"] = "next", d_->nextRefusal = code;
        else
            d_->refused[BaseTools::atoi(value.substr(0, colon))] = code;
        return true;
    }
    if (name == "file") {
        // Only the first colon divides, so the text may hold more of them: file=Notice.bytes:a:b
        // sends "a:b". Without a colon both positions are cut to the length of the value and the
        // text is empty.
        const auto colon = std::min(value.find(':'), value.size());
        d_->replaced[value.substr(0, colon)] = value.substr(std::min(colon + 1, value.size()));
        return true;
    }
    if (name == "drop" || name == "down" || name == "up") {
        for (const auto& server : d_->servers) {
            // A value other than "game" or "relation" means the content host, which then gets the
            // same call once for each of the two servers.
            const auto port = value == "game"       ? server.game
                              : value == "relation" ? server.relation
                                                    : d_->content;
            if (name == "drop")
                d_->network.drop(port);
            else
                d_->network.setDown(port, name == "down");
        }
        return true;
    }
    if (name == "level" || name == "grown") {
        d_->first.realm.startLevel = BaseTools::atoi(value);
        d_->first.realm.startsRich = name == "level";
        return true;
    }
    if (name == "later") {
        // Adds to what earlier calls have set: later=3600 given twice puts both worlds 7200
        // seconds ahead.
        for (auto& server : d_->servers) server.realm.ahead += BaseTools::atoi(value);
        return true;
    }
    if (name == "till") {
        for (auto& server : d_->servers) server.realm.tillHangs = value == "hang";
        return true;
    }
    if (name == "players") {
        d_->rich.realm.keepIn(value);
        d_->first.realm.keepIn(value, "new");
        return true;
    }
    static constexpr std::array known{"login", "queue",   "delay",  "hangup",   "lose",
                                      "mute",  "package", "tables", "resources"};
    // These are kept as text and read at the moment of use, so a new value takes effect with the
    // next request. An unknown name changes nothing.
    if (std::ranges::find(known, name) == known.end()) return false;
    d_->switches[name] = value;
    return true;
}

// Commands and files share one map, with the command written as text. The lock is left to the
// other overload, so that it is taken only once.
int StandIn::asked(int command) const { return asked(std::to_string(command)); }
int StandIn::asked(std::string_view path) const {
    const std::scoped_lock guard(d_->network.lock);
    const auto found = d_->asked.find(path);
    return found == d_->asked.end() ? 0 : found->second;
}

void StandIn::Private::hearHttp(Line& line) {
    // Takes each request that has arrived up to its blank line. An incomplete one stays in line.in
    // until the rest comes, and several in one piece are answered in order.
    for (std::size_t end; (end = line.in.find("\r\n\r\n")) != std::string::npos; line.in.erase(0, end + 4)) {
        const auto from = line.in.find(' ') + 1;
        // From "GET /x/ver/LoadVer.bytes?t=1 HTTP/1.1" this cuts "/x/ver/LoadVer.bytes", which is
        // then counted as "LoadVer.bytes".
        const auto path = line.in.substr(from, line.in.find_first_of("? ", from) - from);
        ++asked[path.substr(path.rfind('/') + 1)];
        const auto file = fileFor(path);
        line.send(fmt::format(
                      "HTTP/1.1 {}\r\nContent-Length: {}\r\nContent-Type: application/octet-stream\r\n\r\n{}",
                      file.empty() ? "404 Not Found" : "200 OK", file.size(), file),
                  number("delay"));
    }
}

std::string StandIn::Private::fileFor(std::string_view path) {
    // Replacements go before all else, so they work for any file name, even one that would
    // otherwise be answered with 404.
    const auto other = replaced.find(path.substr(path.rfind('/') + 1));
    if (other != replaced.end() && !other->second.empty()) return other->second;
    if (path.ends_with("/LoadVer.bytes")) return versionFile();
    if (path.ends_with("/Resource.csv")) return resourceList();
    if (path.find("/GameService/") != path.npos) {
        const auto text = readFile(world.service / path.substr(path.rfind('/') + 1));
        return std::string(textIn(text.value_or(path.ends_with("/CheckPay.txt") ? "ok" : "")).value_or(""));
    }
    if (path.ends_with("/zqData_A.bytes")) {
        // The damage is done to a copy after packing, while versionFile() takes its digest from
        // the whole table file, so the two no longer match. The tables of the first world serve
        // both worlds.
        auto tables = switches["tables"] == "missing" ? "" : first.realm.tableFile();
        if (switches["tables"] == "cut") tables.resize(tables.size() / 2);
        if (switches["tables"] == "broken") tables[tables.size() / 2] ^= 0x55;
        return tables;
    }
    const auto folder = path.find(kBundles);
    if (folder == std::string_view::npos) return {};
    // An unknown name gives an empty file here, which hearHttp() turns into a 404.
    auto file = bundlesOf(world.resources)[std::string(path.substr(folder + kBundles.size()))];
    if (switches["resources"] == "broken" && !file.empty()) file.back() ^= 0x55;
    return file;
}

std::string StandIn::Private::versionFile() {
    constexpr int kBusy = 2, kQuiet = 5;  // an EM_ServerState
    const auto told = [&](const Server& server, std::string_view name, int state) {
        return fmt::format("{0},{1},S{0},127.0.0.1,{2},{0},{3},,", server.realm.server, name,
                           network.port(server.game), state);
    };
    const auto newest =
        switches.contains("package") ? switches.at("package") : std::to_string(GloConfig::glo_iVer);
    // Five parts with colons between them, the form that withOwnServers() demands of a file it
    // takes over. A colon in a server's name would break it.
    return fmt::format("{}-0-0-0-{}:{}1#QW{}:1:60:{}", md5(first.realm.tableFile()), md5(resourceList()),
                       told(rich, "Phú Hào", kQuiet), told(first, "Đào Viên", kBusy), newest);
}

std::string StandIn::Private::resourceList() const {
    std::string list =
        "id,type,priority,inResource,path,digest,dependencies\r\nint,int,int,int,text,text,ints\r\n";
    int id = 0;
    // Ids count from 1 in the order of the bundles, so a bundle added in the middle moves those
    // behind it. The digests are of undamaged bundles, whatever the resources switch says.
    for (const auto& [path, bundle] : bundlesOf(world.resources))
        list += fmt::format("{},1,0,0,{},{},\r\n", ++id, path, md5(bundle));
    return list;
}

void StandIn::Private::hearPackets(Server& server, Line& line, Answer answer) {
    line.hear([&](int command, ReadBuf body) {
        // Counted before the switches are looked at, so asked() includes requests that are muted,
        // refused or cut off.
        ++asked[std::to_string(command)];
        if (isFor("mute", command)) return;
        if (number("hangup") == command) {
            line.send(std::string("\x40\x00\x08", 3));
            return line.hangUp();
        }
        if (const auto code = refused.find(command); code != refused.end() && code->second != 0)
            return tellResult(server, line, command, code->second);
        if (isFor("refuse", command)) return tellResult(server, line, command, nextRefusal);
        const bool isHeard = guarded(fmt::format("request {}", command),
                                     [&] { (this->*answer)(server, line, command, body); });
        // Looked at only after the request was carried out: what it changed in the realm stays,
        // and just the answers still waiting in line.out are thrown away.
        const bool isLost = isFor("lose", command);
        if (isLost) line.out.clear();
        if (!isHeard || isLost) line.hangUp();
    });
}

void StandIn::Private::onGame(Server& server, Line& line, int command, ReadBuf body) {
    switch (command) {
        case CS_UserCreate: {
            const auto wish = body.f_ReadObj<UserCreateMsg>();
            // Has to be asked before join(), which adds the account if it is unknown. A known one
            // is left as it is and answered with OR_Error_AccountRepetition.
            const bool isNew = !server.realm.players.contains(std::string_view(wish.szName));
            server.realm.join(wish.szName);
            return tell(line, SC_UserCreate,
                        CreateSocketBuf(UserCreateRet{int{isNew ? OR_Succeed : OR_Error_AccountRepetition},
                                                      wish.szName}));
        }
        case CS_UserLogin: {
            const auto wish = body.f_ReadObj<UserLoginMsg>();
            return logIn(server, line, wish.szName, wish.iReLogin != 0);
        }
        case CS_UserLoginChannel: {
            const auto wish = body.f_ReadObj<UserLoginChannelMsg>();
            return logIn(server, line, wish.m_ChannelUserId, wish.iReLogin != 0);
        }
        case CS_QueryRandRoleName: {
            const bool isWoman = body.f_ReadInt() != 0;
            return tell(line, SC_ReturnRandRoleName,
                        CreateSocketBuf(Text<28>(inventName(server.realm, isWoman))));
        }
        case CS_RoleDIY:
            return makeRole(server, line, body.f_ReadObj<RoleDIYMsg>());
        default:
            return answer(server, line, command, body);
    }
}

void StandIn::Private::answer(Server& server, Line& line, int command, ReadBuf body) {
    auto& realm = server.realm;
    if (command == PING) tell(line, PING_Reps, CreateSocketBuf(realm.now()));
    // A line that hasn't logged in has no player. Its PING has been answered above, and its other
    // requests end here without a word.
    const auto player = realm.players.find(line.name);
    if (player == realm.players.end()) return;
    const int result = realm.answer(player->second, command, body);
    if (command != PING) tellResult(server, line, command, result);  // what it brings comes right behind it
    for (auto& [account, each] : realm.players)                      // what one does may be news for others
        for (const auto& news : each.takeNews())
            tell(account, news.isOfRelation() ? server.relation : server.game, news.command, news.body);
    warnOfFullDisk(server, line);
}

void StandIn::Private::logIn(Server& server, Line& line, std::string_view account, bool isBack) {
    auto& player = server.realm.join(account);  // an unknown account is made at its first login
    line.name = account;
    // A client that merely reconnects still has the tables it started with, so its old round is
    // kept and onRelation() can tell that it is out of date. Only a fresh start, or an account
    // without a round, gets the current one.
    if (!isBack || !server.rounds.contains(account)) server.rounds[line.name] = server.realm.round();
    UserLoginRet answer{.m_PlayerId = player.id(), .m_iServerTime = server.realm.now()};
    if (const int code = static_cast<int>(number("login")); code != 0) {
        answer.m_result = code;
    } else if (const int place = static_cast<int>(number("queue")); place > 0) {
        answer.m_result = eOR_LoginInDeque;
        answer.m_iServerId = place;
    } else {
        answer.m_result = player.name().empty() ? eOR_CreateAndLogin : OR_Succeed;
    }
    // A login that was given an error or a place in the queue leaves the earlier client of this
    // account playing.
    if (answer.m_result == OR_Succeed || answer.m_result == eOR_CreateAndLogin) endOthers(server, line);
    tell(line, SC_UserLogin, CreateSocketBuf(answer));
    // With eOR_CreateAndLogin there is no role yet; entering the game then waits for CS_RoleDIY
    // and makeRole().
    if (answer.m_result == OR_Succeed) enterGame(server, line);
}

// Whoever has been playing with this account until now.
void StandIn::Private::endOthers(Server& server, const Line& line) {
    network.forEach(server.game, [&](Line& other) {
        if (&other == &line || other.name != line.name) return;
        tell(other, SC_Kickout, CreateSocketBuf(int{OR_Error_ElseWhereLogin}));
        // Without its name the old line gets nothing more that is meant for the account, even if
        // it takes a while to close.
        other.name.clear();
        other.hangUp();
    });
}

void StandIn::Private::makeRole(Server& server, Line& line, const RoleDIYMsg& wish) {
    // Names are compared within one world only, so the same name can be used in the other.
    const bool isTaken = server.realm.findByName(wish.szRoleName);
    tell(line, SC_RoleDIY, CreateSocketBuf(int{isTaken ? eOR_DuplicateRoleName : OR_Succeed}));
    if (isTaken) return;
    server.realm.join(line.name).makeRole(wish.iRoleType, wish.szRoleName);
    enterGame(server, line);
}

void StandIn::Private::enterGame(Server& server, Line& line) {
    auto& player = server.realm.join(line.name);
    player.enter();
    for (const auto& [command, news] : player.takeNews()) tell(line, command, news);
    // Sent after the player's own data. The client needs it to find the relation server, where it
    // logs in with its player id. htonl puts the bytes of the address in the order 127, 0, 0, 1 on
    // any machine.
    tell(line, SC_RelationServer,
         CreateSocketBuf(htonl(INADDR_LOOPBACK), static_cast<std::uint16_t>(network.port(server.relation)),
                         std::uint64_t{1}));
}

void StandIn::Private::onRelation(Server& server, Line& line, int command, ReadBuf body) {
    constexpr int kNewRound = 1, kInterval = 5 * 60;
    if (const auto known = server.realm.players.find(line.name);
        command == PING && known != server.realm.players.end()) {
        Feature::follow(ChatGoesOn, known->second);
        // The round noted at login isn't changed here, so the notice comes with each PING until
        // the client is started anew.
        if (const int now = server.realm.now(); server.rounds[line.name] != server.realm.round())
            tell(line, BS_HourseLight,
                 CreateSocketBuf(BroadcastNoticePoolDT{
                     {kNewRound},
                     {now},
                     {now + BaseTools::kDay},
                     {kInterval},
                     "Đợt sự kiện mới đã bắt đầu! Hãy thoát và mở lại trò chơi để tham gia."}));
    }
    if (command != CR_Login) return answer(server, line, command, body);
    // This login carries a player id instead of an account. The name set below is what lets news
    // of the relation server find this line; an unknown id gets no answer.
    auto* player = server.realm.findById(body.f_ReadLong());
    if (!player) return;
    line.name = player->account();
    tell(line, RC_Login, CreateSocketBuf(int{OR_Succeed}));
    Feature::follow(ChatStarts, *player);
    player->commit();  // he has heard all this
    for (const auto& news : player->takeNews()) tell(line, news.command, news.body);
}
