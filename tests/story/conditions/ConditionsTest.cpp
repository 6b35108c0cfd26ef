#include <gtest/gtest.h>

#include "core/graph/Holds.h"
#include "engine/data/ReadFields.h"
#include "game/LevelLines.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "story/graph/conditions/DayChance.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace story {

class ConditionsTest : public levelscreen::DrawnLevel {
protected:
    // "CurrencyCondition type Coins, amount 5", as a file has it.
    static bool Holds(const std::string& written) {
        const engine::Outline outline = engine::ParseOutline(written, "test");
        const engine::OutlineLine& line = outline.lines[0];
        const engine::Type* kind = engine::Type::Find(line.clauses[0].Key());
        std::unique_ptr<core::ConditionNode> condition(
            static_cast<core::ConditionNode*>(kind->asReferable(kind->make())));
        engine::FieldReader fields(outline.file, nullptr);
        fields.ReadLine(*kind, dynamic_cast<void*>(condition.get()), line.BehindFirstWord());
        return core::Holds(*condition);
    }
};

TEST_F(ConditionsTest, HoldAsFarAsTheirNumbersSay) {
    Game().GetProgress().Match3Level = 20;
    Game().GetProgress().LosingStreak = 3;
    Game().GetProgress().GiveKRIDGift = true;
    Game().AbsenceTimeInSeconds = 3600;
    game::Purse::Instance()->SetCurrency(7, core::SoftCurrencyType::Coins);
    const int lives = game::Lives::Instance()->GetHearts();
    const std::pair<std::string, bool> cases[]{
        {"CurrencyCondition type Coins, amount 7, compareType Equal", true},
        {"CurrencyCondition type Coins, amount 7, compareType Greater", false},
        {"CurrencyCondition type Hallowen, amount 1, compareType Less", true},
        {engine::Format("HeartsCountCondition HeartsCount {0}, CompareType Greater", lives), false},
        {"Match3LevelConditionNode LevelCount 20", true},  // "at least"
        {"Match3LevelConditionNode LevelCount 21", false},
        {"Match3LevelConditionNode LevelCount 20, CompareType Less", false},
        {"LosingStreakConditionNode minValue 3", true},
        {"WinningStreakConditionNode minValue 1", false},
        {"AbsenceTimeConditionNode minAbsenceTime 3600, maxAbsenceTime 3600", true},
        {"AbsenceTimeConditionNode minAbsenceTime 0, maxAbsenceTime 3599", false},
        {"ChanceForDayConditionNode chance 0", false},
        {"ChanceForDayConditionNode chance 99", true},
        {"TimeOfDayConditionNode timeOfDay Day", true},  // it is noon
        {"TimeOfDayConditionNode timeOfDay Morning", false},
        {"KorvaneIdGiftCondition isGifReceived", true},
        {"AplicationPlatformsConditionNode availablePlatforms Android Linux", true},
        {"AplicationPlatformsConditionNode availablePlatforms Android", false},
        {"ChineeseBuildConditionNode", true},
        {"SaveCustomDataCondition id seen, contains no", true},
        {"CoreTypeConditionNode match3Type Default, equals", true},
        {"CompleteQuestConditionNode QuestName nothing", false},
        {"CompleteQuestConditionNode QuestName nothing, isComplete", false},
        {"DepositorConditionNode", true},
        {"AverageDepositCondition m_Min 0, m_Max 10", false},  // strictly between them
        {"PurchaseConditionNode productKey nothing, isPurchased no", true},
    };
    for (const auto& [written, holds] : cases) {
        EXPECT_EQ(Holds(written), holds) << written;
    }
}

// The same days as for all other players.
TEST(DayChance, DrawsOneNumberADay) {
    EXPECT_EQ(DrawOfDay(1), 25);
    int lowest = 99, highest = 1;
    for (int day = 1; day <= 366; ++day) {
        lowest = std::min(lowest, DrawOfDay(day));
        highest = std::max(highest, DrawOfDay(day));
    }
    EXPECT_GE(lowest, 1);
    EXPECT_LE(highest, 99);
    EXPECT_LT(lowest, 10);
    EXPECT_GT(highest, 90);
}

}  // namespace story
