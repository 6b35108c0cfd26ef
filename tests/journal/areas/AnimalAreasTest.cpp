/*
 * Runs the animal areas on a small story of its own, with the journal, the quests and the areas'
 * coins working together. The journal knows which areas there are and which are unlocked, the
 * quest system holds their quests, and the area controller keeps the coins of each. The tests
 * cover saving and reading the unlocked areas, spending coins, and the badges for new quests.
 */
#include <gtest/gtest.h>

#include <stdexcept>

#include "engine/data/RecordJson.h"
#include "journal/areas/AnimalAreaController.h"
#include "journal/areas/AreaData.h"
#include "journal/areas/JournalController.h"
#include "journal/quests/QuestNews.h"
#include "story/quests/QuestSystem.h"
#include "tests/GameBundles.h"
#include "ui/badges/UINotificationController.h"

namespace journal {

// Pandas and giraffes have quests; the otters are only announced.
class AnimalAreasTest : public testing::Test, protected GameBundles {
protected:
    // The files have to be written before LoadBundles, and the bundles loaded before Start reads
    // from them.
    AnimalAreasTest() {
        Write("settings/quests.xml", R"(<story><animalareas><location id="Park">
            <animalarea id="pandas" name="pandas"><quests>
              <quest id="pears" questsOnStart="" questsOnFinish="" priceStars="1"/>
            </quests></animalarea>
            <animalarea id="giraffes" name="giraffes"><quests>
              <quest id="scarf" questsOnStart="" questsOnFinish="" priceStars="2"/>
            </quests></animalarea></location></animalareas></story>)");
        Write("settings/JournalData.asset",
              "AnimalAreasObject\n  JournalAnimalAreas\n    - pandas\n    - giraffes\n    - "
              "otters\n");
        LoadBundles();
        Start();
    }

    // Reads everything again as at a start of the game. The quests come before the areas, which
    // are filled from them. Called a second time, it also locks the areas again.
    void Start() {
        EXPECT_TRUE(journal.ReadData());
        quests.Initialize();
        areas.LoadFromQuestSystem(quests);
    }

    // These are made before the constructor's body runs, so they exist by the time Start uses
    // them.
    JournalController& journal = JournalController::CreateInstance(true);
    story::QuestSystem& quests = story::QuestSystem::CreateInstance(true);
    AnimalAreaController& areas = AnimalAreaController::CreateInstance(true);
};

TEST_F(AnimalAreasTest, KeepsWhatTheStoryHasOpened) {
    EXPECT_FALSE(journal.UnlockAnyAnimalArea());
    EXPECT_FALSE(journal.HasOpenQuest());
    journal.UnlockAnimalArea("giraffes");
    journal.UnlockAnimalArea("unicorns");  // from another version
    AreaData saved;
    saved.Update();
    const std::string text = engine::WriteRecord(saved);
    // Only unlocked areas are written, so pandas and otters are missing, and the unknown unicorns
    // left no trace.
    EXPECT_EQ(text, R"({"areas":[{"unlocked":true,"key":"giraffes"}]})");

    Start();
    EXPECT_FALSE(journal.UnlockAnyAnimalArea()) << "the settings themselves have changed";
    AreaData read;
    // The unknown key stands first, to show that it is skipped without stopping the giraffes after
    // it from being read.
    engine::ReadRecord(
        read,
        *engine::Json::Parse(
            R"({"areas":[{"unlocked":true,"key":"unicorns"},{"unlocked":true,"key":"giraffes"}]})"));
    read.Apply();
    EXPECT_TRUE(journal.GetAnimalArea("giraffes")->Unlocked);
    EXPECT_FALSE(journal.GetAnimalArea("pandas")->Unlocked);
    EXPECT_TRUE(journal.AnyLockedAnimalArea());
    EXPECT_TRUE(journal.HasOpenQuest());
    // The scarf was the last quest of the giraffes. The pears are still to do, but the pandas are
    // locked and do not count.
    quests.GetQuestByName("scarf")->Complete();
    EXPECT_FALSE(journal.HasOpenQuest()) << "only a locked area has quests left";
}

TEST_F(AnimalAreasTest, SpendsOnlyWhatAnAreaHas) {
    // Six is more than the five there and takes nothing, as the next line can still take all five.
    areas.GetData("pandas")->currentCoins = 5;
    EXPECT_FALSE(areas.TrySubstractStarsFromArea(6, "pandas"));
    EXPECT_TRUE(areas.TrySubstractStarsFromArea(5, "pandas"));
    EXPECT_EQ(areas.GetData("pandas")->currentCoins, 0);
    // A price of zero can be paid even where no coins were given. A negative price or an unknown
    // area is a mistake of the caller and throws, unlike a mere lack of coins.
    EXPECT_TRUE(areas.TrySubstractStarsFromArea(0, "giraffes"));
    EXPECT_THROW(areas.TrySubstractStarsFromArea(-1, "pandas"), std::invalid_argument);
    EXPECT_THROW(areas.TrySubstractStarsFromArea(1, "unicorns"), std::invalid_argument);
}

TEST_F(AnimalAreasTest, CountsWhatIsNewInEachUntilItIsSeen) {
    using Names = ui::UINotificationNames;
    auto& badges = ui::UINotificationController::CreateInstance(true);
    auto& news = QuestNews::CreateInstance(true);
    news.BeginAnew();
    EXPECT_EQ(badges.Count(Names::MainJournal), 0) << "they are locked";
    journal.UnlockAnimalArea("giraffes");
    journal.UnlockAnimalArea("pandas");
    // Unlocking alone is not relied on to change the badges; Tell brings them up to date. Each of
    // the two areas has one quest, hence 2 in the menu.
    news.Tell();
    EXPECT_EQ(badges.Count(Names::AreasMenu), 2);
    news.MarkSeen(*quests.GetAnimalAreaPack("giraffes"));
    EXPECT_EQ(badges.Count(Names::AreasNode, "giraffes"), 0);
    EXPECT_EQ(badges.Count(Names::AreasNode, "pandas"), 1);
    // The giraffes have been seen and the pears are now complete, so nothing is left to count,
    // though the pandas were never marked.
    quests.GetQuestByName("pears")->Complete();
    EXPECT_EQ(badges.Count(Names::MainJournal), 0) << "done without being looked at";
}

}  // namespace journal
