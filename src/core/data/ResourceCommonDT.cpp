#include "core/data/ResourceCommonDT.h"

#include "core/data/DataPool.h"
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "framework/util/MessageBox.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"
#include "tables/SCPool.h"

namespace {
struct MoneyText {
    int id;
    const char* name;
    int icon;
    int important;
    const char* desc = nullptr;  // the name again
};
constexpr std::array kMoney{
    MoneyText{5, "EXP", 5, 5},
    MoneyText{6, "EXP VIP", 6, 5, "EXP VIP，dùng nâng cấp VIP"},
    MoneyText{7, "KNB", 7, 7, "Đơn vị tiền tệ toàn năng, không gì là không thể với nó"},
    MoneyText{8, "Bạc", 8, 1, "Đơn vị tiền tệ phổ biến, dùng trong hầu hết lĩnh vực"},
    MoneyText{10, "Thần hồn", 10, 5, "Dùng để mua đồ trong chợ Thức Tỉnh, nhận được qua tướng, hoạt động"},
    MoneyText{11, "Danh vọng", 11, 5},
    MoneyText{12, "Chiến công", 12, 5},
    MoneyText{13, "Tướng hồn", 13, 5, "Dùng để mua đồ trong chợ Thần Tướng, nhận được qua thu hồi tướng"},
    MoneyText{14, "Uy danh", 14, 5, "Vượt qua các thử thách sẽ nhận, dùng để đổi trang bị hiếm"},
    MoneyText{15, "Tinh lực", 15, 5, "Dùng để tham gia các hoạt động đặc biệt, hồi 30 mỗi ngày"},
    MoneyText{16, "Thể lực", 16, 5},
    MoneyText{17, "Thảo phạt lệnh", 17, 5},
    MoneyText{18, "Cống hiến", 18, 5, "Dùng để mua đồ trong chợ Quân Đoàn"},
    MoneyText{19, "Điểm tích luỹ", 18, 5},
    MoneyText{20, "Điểm T.Luỹ Thí Luyện", 18, 6, "Điểm tích luỹ trong hoạt động Thí Luyện Server"},
    MoneyText{999, "Điểm tích luỹ", 1006, 5, "Điểm tích luỹ của nv hằng ngày, dùng để nhận thưởng"},
};

void describeMoney(ResourceCommonDT& money) {
    const auto text = std::ranges::find(kMoney, money.mResourceId, &MoneyText::id);
    if (text != kMoney.end()) {
        money.mName = text->name;
        money.mIcon = text->icon;
        money.mImportant = text->important;
        money.mDesc = text->desc ? text->desc : text->name;
        return;
    }
    MessageBox::ASSERT("Đơn vị tiền tệ không được xử lý trên frontend:Type = {}", money.mResourceId);
    const bool named =
        money.mResourceId >= eUserAttr_Sycee && money.mResourceId <= eUserAttr_CrossServerScore;
    money.mName = GameTools::f_GetTransLanguage(1900 + (named ? money.mResourceId : 20));
    money.mImportant = 5;
}

template <class Row>
void describe(ResourceCommonDT& resource, Table<Row>& table, int Row::*important,
              std::string_view Row::*desc) {
    const Row* row = table.f_GetSC(resource.mResourceId);
    if (!row) return;
    resource.mName = row->szName;
    resource.mImportant = row->*important;
    resource.mDesc = row->*desc;
    if constexpr (requires { row->iIcon; }) resource.mIcon = row->iIcon;
}

// A hero has the icon of his model, and so have his fragments.
void showHero(ResourceCommonDT& hero) {
    const auto* card = tables().m_CardSC.f_GetSC(hero.mResourceId);
    if (!card) return;
    hero.mIcon = f_GetLook(*card).icon;
    const bool isPlayer = hero.mResourceType == EM_ResourceType::Card && card->iCardType == 1;
    if (isPlayer) hero.mName = DataPool::m_UserData->m_szRoleName;
}
}  // namespace

void ResourceCommonDT::UpdateTemplateData() {
    const auto from = [this](auto& table, auto important, auto desc) {
        describe(*this, table, important, desc);
    };
    auto& t = tables();
    switch (mResourceType) {
        using enum EM_ResourceType;
        case None:
            return;
        case Money:
            return describeMoney(*this);
        case Good:
            return from(t.m_BaseGoodsSC, &BaseGoodsDT::iImportant, &BaseGoodsDT::szReadme);
        case AwakenEquip:
            return from(t.m_AwakenEquipSC, &AwakenEquipDT::iImportant, &AwakenEquipDT::szDesc);
        case Card:
            from(t.m_CardSC, &CardDT::iImportant, &CardDT::szCardDesc);
            return showHero(*this);
        case CardFragment:
            from(t.m_CardFragmentSC, &CardFragmentDT::iImportant, &CardFragmentDT::szReadme);
            return showHero(*this);
        case Equip:
            return from(t.m_EquipSC, &EquipDT::iColour, &EquipDT::szDescribe);
        case EquipFragment:
            return from(t.m_EquipFragmentsSC, &EquipFragmentsDT::iColour, &EquipFragmentsDT::szDescribe);
        case Treasure:
            return from(t.m_TreasureSC, &TreasureDT::iImportant, &TreasureDT::szDescribe);
        case TreasureFragment:
            return from(t.m_TreasureFragmentsSC, &TreasureFragmentsDT::iImportant,
                        &TreasureFragmentsDT::szDescribe);
        case Fashion:
            return from(t.m_FashionableDressSC, &FashionableDressDT::iImportant, &FashionableDressDT::szName);
    }
    MessageBox::ASSERT("Tài nguyên không xác định：Type = {}", static_cast<int>(mResourceType));
}
