/*
 * Checks which name, icon, quality and description a thing gets from its type and id. Small tables
 * are loaded first, then a list of cases is compared field by field.
 */
#include "core/PoolFixture.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "tables/EquipTables.h"
#include "tables/GeneralTables.h"
#include "tables/HeroTables.h"

namespace {
TEST_F(PoolFixture, EachThingIsDescribedByItsTable) {
    DataPool::m_UserData->m_szRoleName = "Lan";
    use(tables::m_CardSC, "1000@,Nhân vật chính 1@,1@,4|1204@,Triệu Vân@,0@,5");
    use(tables::m_CardFragmentSC, "1000@,Mảnh@,0@,3");
    use(tables::m_EquipSC, "7@,Kiếm@,31@,6@,Sắc bén");
    use(tables::m_TranslateLanguageSC, "1920@,@,Khác");
    // Card 1000 takes the player's name instead of the one in its row, while its fragment keeps
    // its own. Id 109 of type 1 falls back on the text of row 1920. A missing row or an unknown
    // type gives empty texts, icon 0 and quality 1.
    const struct {
        int type, id;
        std::string name;
        int icon, quality;
        std::string desc;
    } cases[] = {
        {1, 8, "Bạc", 8, 1, "Đơn vị tiền tệ phổ biến, dùng trong hầu hết lĩnh vực"},
        {1, 9, "Vàng", 9, 5, "Vàng"},
        {1, 21, "Kim Phiếu", 21, 5, "Mua bằng tiền thật, dùng để mua KNB, thẻ và các gói quà"},
        {1, 109, "Khác", 0, 5, ""},
        {4, 1000, "Lan", 0, 4, "0"},
        {5, 1000, "Mảnh", 0, 3, "0"},
        {6, 7, "Kiếm", 31, 6, "Sắc bén"},
        {6, 8, "", 0, 1, ""},
        {77, 1, "", 0, 1, ""},
    };
    for (const auto& [type, id, name, icon, quality, desc] : cases) {
        const ResourceCommonDT thing(type, id, 3);
        EXPECT_EQ(thing.mName, name) << type << ";" << id;
        EXPECT_EQ(thing.mIcon, icon) << type << ";" << id;
        EXPECT_EQ(thing.mImportant, quality) << type << ";" << id;
        EXPECT_EQ(thing.mDesc, desc) << type << ";" << id;
    }
}
}  // namespace
