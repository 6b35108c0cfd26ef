#include "game/LevelLines.h"
#include "game/Purse.h"
#include "game/save/RepairSaveManager.h"

#include "tests/game/PlayedGame.h"

namespace game {

class RepairSaveManagerTest : public PlayedGame {};

TEST_F(RepairSaveManagerTest, MaterialsBecomeStarsAndTheirLevelsTheMainLineOnce) {
    using core::Match3Type;
    Progress().Match3Level = 100;
    Progress().GetMatch3Data("Materials", Match3Type::Additional).level = 5;
    Progress().GetMatch3Data("", Match3Type::Default);
    Progress().SetHiddenCurrency(40, core::SoftCurrencyType::Materials);
    std::size_t lines = Progress().additionalMatch3Levels.size();
    for (int i = 0; i < 2; ++i) {
        RepairSaveManager().RepairSave();
        EXPECT_EQ(LevelLines::Instance()->GetMatch3Level(), 104);
        EXPECT_EQ(Purse::Instance()->GetStars(), 40);
        EXPECT_FALSE(Progress().HasRawCurrency(core::SoftCurrencyType::Materials));
        EXPECT_EQ(Progress().additionalMatch3Levels.size(), lines - 2);
    }
}

}  // namespace game
