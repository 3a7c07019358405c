/*
 * Sets up the client's data pools, UI and scenes in one process with a Realm that plays the
 * server, so that a page can be opened by name with example data. openSampleGame loads tables,
 * pools and scenes, connects both client sockets to puppet servers and lets tellAll fill the
 * client with news. From then on questions travel from a socket to Sample::answer, through the
 * rule to the realm, and come back as news followed by a result. answerSampleGame drives that
 * exchange until the client falls silent. The shared `sample` exists only between openSampleGame
 * and closeSampleGame, and the other functions use it unchecked.
 */
#include "tools/SampleGame.h"

#include <map>
#include <memory>

#include "battle/FitSkillParam.h"
#include "boot/ConnectGMParam.h"
#include "boot/GameNoticePool.h"
#include "boot/NoticePanelParam.h"
#include "challenge/PatrolParams.h"
#include "challenge/PatrolPool.h"
#include "challenge/RebelArmyPool.h"
#include "challenge/RunningManParams.h"
#include "challenge/RunningManPool.h"
#include "challenge/TrialTowerPool.h"
#include "core/Messages.h"
#include "core/data/DataPool.h"
#include "core/data/LevelUpParam.h"
#include "core/data/RuntimeValues.h"
#include "core/data/UserData.h"
#include "core/net/ChatSocket.h"
#include "core/net/GameSocket.h"
#include "core/ui/CommonParams.h"
#include "core/ui/MenuEntry.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "dungeon/DialogParam.h"
#include "dungeon/DungeonParams.h"
#include "dungeon/DungeonPool.h"
#include "engine/SceneObject.h"
#include "engine/WallClock.h"
#include "equipment/AwakenEquipParam.h"
#include "equipment/EquipManageParam.h"
#include "equipment/OneKeyRefineParam.h"
#include "equipment/TreasureManageParam.h"
#include "events/NewYearAct.h"
#include "events/PageNames.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/BaseTools.h"
#include "guild/BuyTimesParam.h"
#include "guild/LegionBattleParams.h"
#include "guild/LegionDungeonParams.h"
#include "guild/LegionDungeonPool.h"
#include "guild/LegionInfor.h"
#include "guild/SkillInfoParams.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "heroes/FateTripParam.h"
#include "heroes/FightPowerChangeParam.h"
#include "heroes/LineUpParams.h"
#include "items/AwardSubPageParam.h"
#include "items/AwardTipPageParam.h"
#include "items/BaseGoodsPool.h"
#include "items/ChooseAwardParam.h"
#include "items/CommonShowAwardParam.h"
#include "items/GainEquipShowParam.h"
#include "items/ItemsShowParam.h"
#include "items/SelectAwardParam.h"
#include "items/SellParam.h"
#include "items/UseGoodOnekeyParam.h"
#include "pvp/ArenaPool.h"
#include "pvp/GrabTreasureParams.h"
#include "pvp/GrabTreasurePool.h"
#include "pvp/HandilyChallengePageParam.h"
#include "shop/BuyGoodOnekeyParam.h"
#include "shop/BuyPageParam.h"
#include "shop/EventOfferParams.h"
#include "shop/MallCardDisplayParam.h"
#include "shop/PageNames.h"
#include "shop/PayTipParam.h"
#include "shop/PccaccyMaskParam.h"
#include "shop/ShopStorePool.h"
#include "social/FriendPool.h"
#include "social/PlayerParams.h"
#include "standin/Feature.h"
#include "standin/Patience.h"
#include "standin/PuppetServer.h"
#include "standin/Realm.h"
#include "standin/Rivals.h"
#include "tables/ChallengeTables.h"
#include "tables/DungeonTables.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/SCPool.h"
#include "toolkit/BoxCommonItem.h"
#include "toolkit/GetWayPageParam.h"
#include "toolkit/RoleLook.h"
#include "tools/TableSource.h"
#include "ui/AddProTripParam.h"
#include "ui/LabelPopupMenuParams.h"
#include "ui/MutiOperateParam.h"
#include "ui/PopupMenuGoodsParams.h"

namespace {
constexpr int kLevel = 70, kBoxToChooseFrom = 311, kStranger = 120;
constexpr int kBehind = 151, kAhead = 129;  // on the ladder

// Goes from a template id to the id of the player's own stack, which is what SelectAwardParam is
// given below. The first matching stack wins, and 0 means that he has none.
std::int64_t stackOf(int goods) {
    for (const auto* stack : DataPool::m_BaseGoodsPool->f_GetAll())
        if (stack->m_iTempleteId == goods) return stack->iId;
    return 0;
}

// On a Sunday afternoon everything is open.
int secondsToSunday() {
    // Whole days and the time of day are reckoned apart, and the second part may be negative. With
    // a day number of 3 at 10:00 the result is four days plus four hours; at 20:00 it is four days
    // less six hours. A day number of 0 gives a full seven days, not today.
    constexpr int kAfternoon = 14 * 3600;
    const auto now = WallClock::time();
    return BaseTools::kDay * (7 - BaseTools::f_GetDayOfWeekByTime(now)) + kAfternoon -
           BaseTools::f_GetSecondOfDayByTime(now);
}

// Picks the tables by the number of the day that the realm's clock is moved to, not by today's, so
// that what depends on the date in them agrees with realm.ahead.
const std::string& tablesOfSunday() {
    return sampleTablesFrom(BaseTools::f_GetTotalDaysByTime(WallClock::time() + secondsToSunday()));
}

// Holds the server side: one realm behind two puppet servers, one for each client socket. The
// default rule captures `this`, so a Sample must stay where it was built; it is kept behind a
// unique_ptr and not copied or moved. `player` is null until openSampleGame has let him join, and
// the default rule dereferences it, so nothing may be answered before that.
struct Sample {
    Realm realm{tablesOfSunday()};
    Player* player = nullptr;
    // GetInstance itself is handed over and not its result, so the server can look the socket up
    // whenever it needs it.
    PuppetServer game{GameSocket::GetInstance}, relation{ChatSocket::GetInstance};
    // Applied to the body of each piece of news before it is sent, but not to the results of
    // commands. When empty, news goes out as the realm wrote it.
    std::function<void(std::string& body)> change;
    SampleRule rule = [this](int command, const std::string& body) {
        return realm.answer(*player, command, ReadBuf(body));
    };

    Sample() {
        connect(GameSocket::GetInstance(), game);
        connect(ChatSocket::GetInstance(), relation);
    }
    // The server is polled until it has noticed the call, and only then is the client marked as on
    // line. The status is set directly here, so no login is played through.
    static void connect(BaseSocket& client, PuppetServer& server) {
        client.Connect({"127.0.0.1", server.port()}, nullptr, 1000);
        comesTrue([&] { return server.isCalled(); });
        client.f_SetSocketStatic(EM_SocketStatic::OnLine);
    }
    // What has happened to the player since.
    void tellNews() {
        // The news comes in one sequence for both connections, and each piece chooses its socket
        // by isOfRelation. The body is unpacked to a plain string and packed again so that
        // `change` can edit the raw bytes in between.
        for (const auto& news : player->takeNews()) {
            auto body = news.body.f_GetBuf();
            if (change) change(body);
            (news.isOfRelation() ? relation : game).say(news.command, CreateSocketBuf(body));
        }
    }
    // Gives what the client has asked.
    std::vector<int> answer() {
        // Whatever the sockets have held back must go out first, or hear() below would miss it in
        // this step.
        GameSocket::GetInstance().f_DispSendCatchBuf();
        ChatSocket::GetInstance().f_DispSendCatchBuf();
        std::vector<int> asked;
        for (auto* server : {&game, &relation})
            for (const auto& [command, body] : server->hear()) {
                // Noted before the rule runs, so the caller also learns of commands that the rule
                // leaves without a result.
                asked.push_back(command);
                const auto result = rule(command, body);
                // It is the presence of a result that counts, not its value. Without one, neither
                // news nor result is sent for this command, and the client goes on waiting.
                if (!result) continue;
                // News goes before the result, so that the client's data is already up to date
                // when the result sets off whatever was waiting for it. The result then goes to
                // both sockets, whichever of them asked.
                tellNews();
                for (auto* each : {&game, &relation})
                    each->say(CONTROL_CTG_OperateResult, CreateSocketBuf(command, *result));
            }
        return asked;
    }
};
// Null before openSampleGame and after closeSampleGame.
std::unique_ptr<Sample> sample;

// What the server tells at the login, and what the client would ask for then.
void tellAll() {
    // The questions are put straight to the realm, past the sockets and the rule. Their results
    // are dropped and no operate result is sent; only the news that they leave with the player
    // reaches the client, all together at tellNews. A rule set by ruleSampleGame therefore has no
    // say in them, though it does in what the client itself asks at the end.
    auto& realm = sample->realm;
    auto& player = *sample->player;
    player.enter();
    for (const int question :
         {CR_InitFriend, CR_InitFriendApply, CR_InitBlack, CR_VigorHistory, CR_RecomFriend})
        realm.answer(player, question, ReadBuf(""));
    Feature::follow(ChatStarts, player);
    // The same stranger is used by the examples for LookPlayerInfoParam and ViewPlayerLineUpParam,
    // so his details are fetched in advance. The types of the literals here and below matter,
    // because they decide how the fields of the request are written: u8, int and int64 are not
    // interchangeable.
    realm.answer(player, CR_UserExtra, ReadBuf(CreateSocketBuf(rivalId(kStranger), u8{1}).f_GetBuf()));
    realm.answer(player, CS_ArenaSweep, ReadBuf(CreateSocketBuf(kBehind, u8{5}, u8{}).f_GetBuf()));
    realm.answer(player, CS_ArenaList, ReadBuf(""));
    realm.answer(player, CS_ArenaChallenge, ReadBuf(CreateSocketBuf(kAhead, u8{}).f_GetBuf()));
    realm.answer(player, CS_ShopRandInfo, ReadBuf(CreateSocketBuf(eShopCommon_Card).f_GetBuf()));
    // The legion examples in openSamplePage use chapter 3 as well, so change both together. The
    // tollgate asked for next is 3 * 10 + 1 = 31.
    constexpr std::uint8_t kChapter = 3;
    realm.answer(player, CS_LegionDungeonInitChapter, ReadBuf(CreateSocketBuf(kChapter).f_GetBuf()));
    realm.answer(player, CS_LegionDungeonInitTollgate,
                 ReadBuf(CreateSocketBuf(kChapter * 10 + 1).f_GetBuf()));
    realm.answer(player, CS_LegionBattleDefenceList,
                 ReadBuf(CreateSocketBuf(1, int{eGate_MainGate}).f_GetBuf()));
    // Passes on the realm's time, which runs ahead by secondsToSunday(), so that the client does
    // not go by today's date.
    player.tell(PING_Reps, realm.now());
    DataPool::m_LegionInfor->f_ExecuteAfterLegionInfo(true, {});
    realm.answer(player, CR_LegionInfo, ReadBuf(CreateSocketBuf(1).f_GetBuf()));
    for (const int question : {int{CS_CrusadeRebelInit}, int{CR_CrusadeRebelList}})
        realm.answer(player, question, ReadBuf(CreateSocketBuf(u8{1}).f_GetBuf()));
    realm.answer(player, CS_PatrolInit, ReadBuf(CreateSocketBuf(std::int64_t{0}).f_GetBuf()));
    realm.answer(player, CR_FriendsPatrol, ReadBuf(""));
    // Written by hand as a list of one record and told directly, without a question to the realm.
    player.tell(SC_RunningManChap,
                listOf(std::vector<RunningManChapterPoolDT>{{{1}, {1}, {3}, {u8{1}, u8{2}, u8{5}}, {}}}));
    sample->tellNews();
    // The doors are refreshed only after the news has been sent. Entries without a refresh
    // function are passed over, and what the others ask for is answered by answerSampleGame on the
    // next line.
    for (const auto& door : f_GetMenuEntries())
        if (door.refresh) door.refresh();
    answerSampleGame();
}
}  // namespace

// Client and realm both use Sunday's tables here. With the other overload the client gets the
// given file while the realm keeps Sunday's, so the client may lack rows that the server knows.
void openSampleGame() { openSampleGame(tablesOfSunday()); }
void openSampleGame(const std::string& tableFile) {
    // The order matters: tables come before the pools, and the pools, common UI and scenes before
    // the Sample connects, so that the first news finds somewhere to land.
    SCPool::GetInstance().f_LoadSC(tableFile);
    DataPool::f_InitPool();
    f_CreateCommonUI();
    for (const auto* scene : {"scenes/Login", "scenes/BattleMain", "scenes/GameMain"})
        SceneObject::create(scene, SceneObject::root());

    sample = std::make_unique<Sample>();
    auto& realm = sample->realm;
    // Level and clock are set before the player joins and makes his role, so that he starts at
    // level 70 on that Sunday rather than being changed afterwards.
    realm.startLevel = kLevel;
    realm.ahead = secondsToSunday();
    auto& player = realm.join("trieuminh");
    // The player belongs to the realm; Sample only points to him. The pointer has to be set before
    // tellAll, which uses it at once.
    sample->player = &player;
    player.makeRole(0, "Triệu Minh");
    // The client must know its own id before the news arrives. openSamplePage also reads it for
    // the patrol examples.
    DataPool::m_UserData->m_iUserId = player.id();
    tellAll();
    RuntimeValues::m_sLvInfo.f_UpdateInfo();
}

void closeSampleGame() {
    // Takes things down from the outside in: pages and held pages, then scenes, then the client's
    // sockets, and last the servers and realm. Pages may still refer to the realm's tables through
    // the examples, so the sample must not go before them.
    zqUIManage::GetInstance().f_Clear();
    zqUIHoldPool::GetInstance().f_ClearHold();
    for (const auto& scene : SceneObject::root()->children()) scene->destroyNow();
    GameSocket::Destroy();
    ChatSocket::Destroy();
    sample.reset();
}

// Plays the login again on the same player with each body passed through `change`. The function
// stays in force for later news too, until another call replaces it; an empty one ends it. What
// tellAll does in the realm, such as the arena challenge, is done once more on top of the earlier
// state.
void retellSampleGame(std::function<void(std::string& body)> change) {
    sample->change = std::move(change);
    tellAll();
}

// Valid until closeSampleGame or the next openSampleGame, as both discard the realm that owns him.
Player& samplePlayer() { return *sample->player; }

// Replaces the default, which passes commands on to the realm, so a new rule has to do so itself
// for whatever it does not want to handle. It must not be empty, since answer() calls it
// unchecked. It lasts until the next openSampleGame.
void ruleSampleGame(SampleRule rule) { sample->rule = std::move(rule); }

// Plays a lost and regained connection by switching the status alone: the line to the puppet
// server stays up, and the relation socket is not touched. The update has to run while the status
// is off line. The start of the game is announced only after tellAll, so that pages which react to
// it find fresh data.
void returnToSampleGame() {
    auto& client = GameSocket::GetInstance();
    client.f_SetSocketStatic(EM_SocketStatic::OffLine);
    client.f_Update();  // refuses what was lost
    client.f_SetSocketStatic(EM_SocketStatic::OnLine);
    tellAll();
    client.f_Started();
    uiMessages().f_Broadcast(UIMessageDef::UI_STARTGAME);
}

// Handling an answer can lead the client to ask again, so one silent step proves little. Gives the
// commands asked meanwhile, in order and with repeats.
std::vector<int> answerSampleGame() {
    constexpr int kLast = 5;  // steps in which nothing is asked
    std::vector<int> all;
    sample->tellNews();
    for (int quiet = 0; quiet < kLast; ++quiet) {
        // Messages are worked off before answer() listens, so that a question which a handler
        // raises now is answered in this same step.
        gameMessages().f_Update();
        uiMessages().f_Update();
        if (const auto asked = sample->answer(); !asked.empty()) {
            all.insert(all.end(), asked.begin(), asked.end());
            // The loop's increment makes this 1 before the next step. If nothing is ever asked the
            // loop ends after five steps; after a question, four silent ones in a row end it.
            quiet = 0;
        }
    }
    return all;
}

// Gives false when there is no such example, so a caller can count up from 0 until then. `example`
// must not be negative. The pools are filled with results before that check, so even a call that
// gives false overwrites them.
bool openSamplePage(const std::string& name, int example) {
    const auto* chapter = DataPool::m_DungeonPool->f_GetFightChapter(eFight_DungeonMain);
    const auto* generals = DataPool::m_DungeonPool->f_GetFightChapter(eFight_Legend);
    // Stays 0 if the client has no legend chapter; the id is looked up in the tollgate table below
    // all the same.
    const int general = generals ? generals->mTollgateList().front() : 0;
    // While this lives, the table lookups below go to the realm's full tables instead of the
    // client's.
    std::optional<UseTables> whole(
        sample->realm.tables);  // the examples are there, whatever the client's lack
    const ResourceCommonDT potions(EM_ResourceType::Good, 200, 12), sword(EM_ResourceType::Equip, 3040, 1);
    const AwardList awards{
        {EM_ResourceType::Money, 7, 500}, potions, sword, {EM_ResourceType::Card, 1200, 1}};
    // Up to 24 different goods, to show the award page with far more than the four awards above.
    AwardList handful;
    for (const auto& goods : tables::m_BaseGoodsSC.f_GetAll())
        if (handful.size() < 24) handful.emplace_back(EM_ResourceType::Good, goods.iId, 3);
    const std::vector<int> recruits{1104, 1203, 1110, 1111, 1113, 1211, 1204, 1312, 1106, 1213, 1208};
    const PopupMenuParams question{.mTitle = "Thông Báo",
                                   .mContent = "Dùng 200 nguyên bảo để mua thêm một lần?",
                                   .mBtn1Label = "Xác Nhận",
                                   .mBtn2Label = "Huỷ"};
    const AwardSubPageParam box{
        [] { return EM_AwardGetState::CanGet; }, "Rương Đồng", "Đạt 10 sao để nhận", awards, {}};
    GameNoticePoolDT notice{};
    // Counted from the client's server time and not from the wall clock, because the realm runs
    // days ahead. The notice is thus still current when its page opens.
    notice.m_iEndTime = GameSocket::GetInstance().f_GetServerTime() + 90;
    notice.m_szTitle = "Bảo trì";
    notice.m_szContext = "Máy chủ bảo trì lúc 05:00, dự kiến trong 30 phút.";
    // Refers to the pool's own object, so the `&worn` given to the equipment pages stays valid
    // after this function returns. The team must have at least one member.
    const auto& worn = *DataPool::m_TeamPool->f_GetAll().front();
    // What he wears there, or what else there is for it once he has taken it off.
    const auto piece = [](const auto* own, const auto& pool, int part) {
        // The pool must hold a piece for this part if he wears none, because what find_if gives is
        // dereferenced as it is.
        return own ? own : *std::ranges::find_if(pool.f_GetAll(), [=](const auto* each) {
            return each->m_iSite() == part;
        });
    };
    const auto* weapon =
        piece(worn.f_GetEquipPoolDT(eEquipPart_Weapon), *DataPool::m_EquipPool, eEquipPart_Weapon);
    const auto* treasure = piece(worn.f_GetTreasurePoolDT(eEquipPare_MagicLeft), *DataPool::m_TreasurePool,
                                 eEquipPare_MagicLeft);
    // No example passes these results; they are laid into the pools for pages that look there
    // after a fight. Setting them on each call also undoes what an earlier page has changed.
    DataPool::m_DungeonPool->m_ChallengeFinishRet = {{110}, {3}, {}};
    DataPool::m_GrabTreasurePool->m_GrabRet = {{20041}, {}, {}, {3}};
    DataPool::m_RunningManPool->m_ChallengeFinishRet = {{2}, {1}, {3}, {120}, {100}};
    DataPool::m_RunningManPool->m_EliteChallengeFinishRet = {{1}, {1}, {1}};
    DataPool::m_RebelArmyPool->mRebelArmyFinish = {{1}, {1'284'000}, {25'680}, {84}, {}};
    auto& found = DataPool::m_RebelArmyPool->tRebelInfo;
    // Each visible rebel overwrites the one before, so the last one remains; with none visible,
    // the old value stays. It is a copy, so clearing its id below leaves the listed rebel alone.
    for (const auto* rebel : DataPool::m_RebelArmyPool->f_GetVisible()) found = *rebel;
    found.iId = 0;  // it has been shown
    DataPool::m_TrialTowerPool->FinshRet = true;
    DataPool::m_PatrolPool->m_bIsWin = true;
    DataPool::m_TrialTowerPool->FoughtTower = 3;
    const auto self = DataPool::m_UserData->m_iUserId;
    // Static because the running man examples keep its address beyond this call. It is filled only
    // once, so a change made through that pointer is still there next time.
    static RunningManChapterPoolDT climbed{{2}, {}, {}, {u8{1}, u8{2}, u8{5}}, {}};
    // A multimap, since a page may have several examples; those with the same key keep the order
    // in which they are written here, and `example` counts in that order. The whole list is built
    // on each call, so the data that entries dereference, such as a second card in m_CardPool or
    // dialogs 7 and 14, must exist whichever page is asked for.
    const std::multimap<std::string_view, Value> examples{
        {PopupMenuParams::page, question},
        {PopupMenuGoodsParams::page, PopupMenuGoodsParams{question, potions, "Còn 12"}},
        {TopPopupMenuParams::page, TopPopupMenuParams{"Thông Báo", "Đã mất kết nối", "Xác Nhận"}},
        {LabelPopupMenuParams::page,
         LabelPopupMenuParams{.LabelTitel = "Lời nhắn", .BtnLabel1 = "Gửi", .BtnLabel2 = "Huỷ"}},
        {LabelTipParam::page, LabelTipParam{"Đã dùng"}},
        {LabelCenterTipParam::page, LabelCenterTipParam{"Đã dùng"}},
        {GameNoticeParam::page, GameNoticeParam{notice}},
        {NoticePanelParam::page, NoticePanelParam{"Tin#Mới#Máy chủ mới đã mở!"}},
        {ConnectGMParam::page, ConnectGMParam{"Thư cho GM: gm@herocards.example"}},
        {LoginQueueParam::page, LoginQueueParam{12}},
        {LoadingParam::page, LoadingParam{EM_Scene::Login}},
        {CommonHelpParam::page, CommonHelpParam{1}},
        {NewYearActParam::page, NewYearActParam{EM_NewYearActType::DogStep}},
        {TopMoneyParam::page, TopMoneyParam{{7, 8}}},
        {PccaccyMaskParam::page, PccaccyMaskParam{"Xác nhận lệnh"}},
        {FightPowerChangeParam::page, FightPowerChangeParam{427779, 401200}},
        {FateTripParam::page, FateTripParam{{"Triệu Vân: Ngũ Hổ Thượng Tướng, Công +18%"}}},
        {LevelUpParam::page, LevelUpParam{41, 42, {{10}, {}}}},
        {AwardSubPageParam::page, box},
        {"CommonBoxPage", box},
        {BoxGetSubPageParam::page, BoxGetSubPageParam{{}, box.m_eGetState, "5", 301, {}}},
        {PayTipParam::page, PayTipParam{"Không đủ KNB"}},
        {FitSkillParam::page,
         FitSkillParam{"Đào Viên Kết Nghĩa", {f_GetLookByCardId(1200), f_GetLookByCardId(1201)}, false}},
        {AwardTipPageParam::page, AwardTipPageParam{"Nhận được", 1}},
        {CommonShowAwardParam::page, CommonShowAwardParam{{{"Hạng 1", awards}, {"Hạng 2", awards}}}},
        {GainAwardParam::page, GainAwardParam{awards}},
        {GainAwardParam::page, GainAwardParam{handful}},
        {GainAwardParam::page, GainAwardParam{{sword}}},
        {GainAwardParam::page, GainAwardParam{{potions}}},
        {GainEquipShowParam::page, GainEquipShowParam{.ids = {1200}}},
        {GainEquipShowParam::page, GainEquipShowParam{.ids = recruits}},
        {GainEquipShowParam::page, GainEquipShowParam{EM_ResourceType::Equip, {3040}}},
        {CardBox::page,
         CardBox{*DataPool::m_CardPool->f_GetAll()[1], CardBoxOpenType::battleArray, CardBoxTab::Inten}},
        {ChooseAwardParam::page, ChooseAwardParam{awards, 2}},
        {GetWayPageParam::page, GetWayPageParam{EM_ResourceType::Good, 200}},
        {ItemsShowParam::page, ItemsShowParam{"Trong rương", awards}},
        {ResourceDetailParam::page, ResourceDetailParam{potions}},
        {"ResourceCommonItemDetail2Page", ResourceDetailParam{potions}},
        {BuyPageParam::page, BuyPageParam{[=] {
             // The page may call this after openSamplePage has returned, so `potions` is captured
             // by copy.
             return BuyOffer{
                 potions, eUserAttr_BattleFeat, {200, 300}, ResourceCommonDT{EM_ResourceType::Good, 111, 10}};
         }}},
        {BuyGoodOnekeyParam::page, BuyGoodOnekeyParam{2}},
        {MallCardDisplayParam::page, MallCardDisplayParam{1203}},
        {UIPageName::BattlePassPage, BattlePassParam{1}},
        {UIPageName::LevelGiftPage, LevelGiftParam{2}},
        {UIPageName::OnlineVoteAppPage, OnlineVoteAppParam{3}},
        {UIPageName::RankingPowerPage, RankingPowerParam{5}},
        {UIPageName::TripleMoneyPage, TripleMoneyParam{4}},
        {SellParam::page, SellParam{potions, [] { return 3; }, 8, 100, {}}},
        {MutiOperateParam::page, MutiOperateParam{.mResourceData = potions, .most = [] { return 3; }}},
        {UseGoodOnekeyParam::page, UseGoodOnekeyParam{200}},
        {AddProTripParam::page, AddProTripParam{{{1, 120}, {2, 35}}}},
        {EquipManageParam::page, EquipManageParam{.piece = *weapon, .place = &worn}},
        {OneKeyRefineParam::page, OneKeyRefineParam{weapon}},
        {TreasureManageParam::page, TreasureManageParam{.piece = *treasure, .place = &worn}},
        {SelectCardParam::page, SelectCardParam{eFormationPos_Assist1}},
        {SelectEquipParam::page, SelectEquipParam{}},
        {StrengthenMasterParam::page, StrengthenMasterParam{}},
        {AwakenEquipParam::page, AwakenEquipParam{2031, worn.m_iCardId}},
        {WaitTipParam::page, WaitTipParam{true}},
        {DialogParam::page, DialogParam{{tables::m_DungeonDialogSC.f_GetSC(7)->line,
                                         tables::m_DungeonDialogSC.f_GetSC(14)->line}}},
        {SelectAwardParam::page, SelectAwardParam{stackOf(kBoxToChooseFrom)}},
        {DungeonTollgatePageParam::page, DungeonTollgatePageParam{chapter}},
        {DungeonChallengeParam::page, DungeonChallengeParam{tables::m_DungeonTollgateSC.f_GetSC(110)}},
        {DungeonChallengeParam::page, DungeonChallengeParam{tables::m_DungeonTollgateSC.f_GetSC(general)}},
        {DungeonSweepParam::page, DungeonSweepParam{tables::m_DungeonTollgateSC.f_GetSC(101), 5}},
        {SelectOpponentParam::page, SelectOpponentParam{&*tables::m_TreasureFragmentsSC.f_GetAll().begin()}},
        {OneKeyGrabTreasureParam::page, OneKeyGrabTreasureParam{tables::m_TreasureSC.f_GetSC(5006), true}},
        {DungeonFirstWinParam::page,
         DungeonFirstWinParam{"Làng Thanh Khê", {{EM_ResourceType::Money, eUserAttr_Sycee, 50}}}},
        {BattleFormFragmentParam::page, BattleFormFragmentParam{{EM_ResourceType::Good, 109, 3}}},
        {OneKeySweepParam::page, OneKeySweepParam{{EM_ResourceType::CardFragment,
                                                   tables::m_CardFragmentSC.f_GetAll().begin()->iId, 0},
                                                  tables::m_DungeonTollgateSC.f_GetSC(110)}},
        {SelectDifficultyParam::page, SelectDifficultyParam{tables::m_DailyPveInfoSC.f_GetSC(1)}},
        {BuyTimesParam::page, BuyTimesParam{}},
        {LegionTollgateParam::page, LegionTollgateParam{3}},
        {LegionTollgateChallengeParam::page, LegionTollgateChallengeParam{3, 2}},
        {LegionTollgateAwardParam::page, LegionTollgateAwardParam{3}},
        {"LegionTollgateAwardPreviewPage", LegionTollgateAwardParam{3}},
        {LegionBattleGatePageParam::page, LegionBattleGatePageParam{true, eGate_MainGate}},
        {LegionBattleChallengeParam::page, LegionBattleChallengeParam{eGate_MainGate, 0}},
        {SkillInfoParams::page, SkillInfoParams{1}},
        {LookPlayerInfoParam::page, LookPlayerInfoParam{rivalId(kStranger)}},
        {ViewPlayerLineUpParam::page, ViewPlayerLineUpParam{rivalId(kStranger)}},
        {PatrolLandParam::page, PatrolLandParam{self, 2}},
        {PatrolSelectCardParam::page, PatrolSelectCardParam{{1200}, {}}},
        {PatrolSelectTypeParam::page, PatrolSelectTypeParam{}},
        {PatrolSelectTimeParam::page, PatrolSelectTimeParam{1, {}}},
        {PatrolVisitFriendParam::page, PatrolVisitFriendParam{self, {}}},
        {RunningManChallengeParam::page, RunningManChallengeParam{&climbed, 2}},
        {RunningManAwardParam::page, RunningManAwardParam{&climbed}},
        {RunningManBuffAddPageParam::page, RunningManBuffAddPageParam{&climbed, {}}},
        {RunningManEliteChallengeParam::page,
         RunningManEliteChallengeParam{tables::m_RunningManEliteSC.f_GetSC(1)}},
        {HandilyChallengePageParam::page,
         HandilyChallengePageParam{eUserAttr_Vigor, 2, "Tự dùng Thuốc Tinh Lực khi thiếu",
                                   [](int count, bool) { return std::min(count, 12); }, nullptr}},
        {HandilyChallengeResultParam::page, DataPool::m_ArenaPool->m_SweepRet()},
    };
    // Back to the client's own tables before the page opens, so that it shows what it does with
    // them, gaps included.
    whole.reset();
    const auto [first, last] = examples.equal_range(name);
    // A page that is not listed still counts as having one example and opens with an empty Value.
    // GainAwardParam has four, so 0 to 3 open and 4 gives false.
    if (example >= std::max<int>(1, static_cast<int>(std::distance(first, last)))) return false;
    f_OpenPage(PageCall::f_ByName(name, first == last ? Value() : std::next(first, example)->second));
    return true;
}
