/*
 * Fills in the name, icon, quality and description of a resource from the table that its type
 * selects, with its id as the key. The constructor calls UpdateTemplateData once type and id are
 * set. Most types need only describe, while money has its own lookup and heroes get a second step
 * in showHero. An id without a row leaves the defaults: no name, icon 0 and quality 1.
 */
#include "core/data/ResourceCommonDT.h"

#include "core/data/Currency.h"
#include "core/data/HeroName.h"
#include "core/data/ModelLook.h"
#include "core/data/UserData.h"
#include "core/util/GameTools.h"
#include "framework/util/MessageBox.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
// A currency without a name counts as unknown, too. It is reported, but still gets a general name
// and quality 5, so that a page has something to show; its icon stays 0.
void describeMoney(ResourceCommonDT& money) {
    const auto* currency = f_GetCurrency(money.mResourceId);
    if (currency && !currency->name.empty()) {
        money.mName = currency->name;
        money.mIcon = currency->icon;
        money.mImportant = currency->important;
        money.mDesc = currency->desc;
        return;
    }
    constexpr int kAnyMoney = 1920;
    MessageBox::ASSERT("Đơn vị tiền tệ không được xử lý trên frontend:Type = {}", money.mResourceId);
    money.mName = tr(kAnyMoney);
    money.mImportant = 5;
}

// The columns for quality and description have different names in the tables, so the caller passes
// them as member pointers. The name is copied, but mDesc is only a view: the text behind it must
// outlive the resource.
template <class Row>
void describe(ResourceCommonDT& resource, const Table<Row>& table, int Row::*important,
              std::string_view Row::*desc) {
    const auto row = table.f_GetSC(resource.mResourceId);
    if (!row) return;
    resource.mName = row->szName;
    resource.mImportant = (*row).*important;
    resource.mDesc = (*row).*desc;
    if constexpr (requires { row->iIcon; }) resource.mIcon = row->iIcon;
}

// A hero has the icon of his model, and so have his fragments.
void showHero(ResourceCommonDT& hero) {
    // The id of a fragment is looked up among the cards as well, so it must equal the id of its
    // hero. This runs after describe and replaces what that has set, but a fragment keeps the name
    // from its own table.
    const auto card = tables::m_CardSC.f_GetSC(hero.mResourceId);
    if (!card) return;
    hero.mIcon = f_GetLook(*card).icon;
    if (hero.mResourceType == EM_ResourceType::Card)
        hero.mName = f_GetHeroName(*card, DataPool::m_UserData->m_szRoleName);
}
}  // namespace

void ResourceCommonDT::UpdateTemplateData() {
    const auto from = [this](auto& table, auto important, auto desc) {
        describe(*this, table, important, desc);
    };
    // There is no default case: a number from a table or message that is no known type, such as
    // 11, falls through to the report at the end. None returns quietly instead.
    switch (mResourceType) {
        using enum EM_ResourceType;
        case None:
            return;
        case Money:
            return describeMoney(*this);
        case Good:
            return from(tables::m_BaseGoodsSC, &BaseGoodsDT::iImportant, &BaseGoodsDT::szReadme);
        case AwakenEquip:
            return from(tables::m_AwakenEquipSC, &AwakenEquipDT::iImportant, &AwakenEquipDT::szDesc);
        case Card:
            from(tables::m_CardSC, &CardDT::iImportant, &CardDT::szCardDesc);
            return showHero(*this);
        case CardFragment:
            from(tables::m_CardFragmentSC, &CardFragmentDT::iImportant, &CardFragmentDT::szReadme);
            return showHero(*this);
        case Equip:
            return from(tables::m_EquipSC, &EquipDT::iColour, &EquipDT::szDescribe);
        case EquipFragment:
            return from(tables::m_EquipFragmentsSC, &EquipFragmentsDT::iColour,
                        &EquipFragmentsDT::szDescribe);
        case Treasure:
            return from(tables::m_TreasureSC, &TreasureDT::iImportant, &TreasureDT::szDescribe);
        case TreasureFragment:
            return from(tables::m_TreasureFragmentsSC, &TreasureFragmentsDT::iImportant,
                        &TreasureFragmentsDT::szDescribe);
        case Fashion:
            return from(tables::m_FashionableDressSC, &FashionableDressDT::iImportant,
                        &FashionableDressDT::szName);
    }
    MessageBox::ASSERT("Tài nguyên không xác định：Type = {}", static_cast<int>(mResourceType));
}
