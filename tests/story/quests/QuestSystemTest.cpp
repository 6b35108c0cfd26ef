#include "story/quests/QuestSystem.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/data/RecordJson.h"
#include "story/quests/QuestData.h"
#include "tests/GameBundles.h"

namespace story {

constexpr const char* Story = R"(<story><mainstory><location id="Park">
<chapter id="training" locationindex="1">
  <day>
    <quest id="arrive" questsOnStart="" questsOnFinish="gate,basin" autostart="true"/>
    <quest id="gate" questsOnStart="" questsOnFinish="ring" priceStars="2"/>
    <quest id="basin" questsOnStart="" questsOnFinish="ring" priceStars="1">
      <levelcurrency/><currency type="Stars" value="3"/><currency type="Coins" value="5"/>
    </quest>
    <quest id="ring" questsOnStart="" questsOnFinish="NEXTDAY" duration="600"/>
  </day>
  <day><quest id="mail" questsOnStart="" questsOnFinish=""/></day>
</chapter>
<chapter id="chapter1" locationindex="1">
  <day><quest id="flat" questsOnStart="" questsOnFinish=""/></day>
</chapter></location></mainstory></story>)";

class QuestSystemTest : public testing::Test, protected GameBundles {
protected:
    QuestSystemTest() {
        Write("settings/quests.xml", Story);
        LoadBundles();
        engine::Clock::UseVirtual(1000);
        EXPECT_TRUE(quests.Initialize());
    }

    Quest::State StateOf(const std::string& id) { return quests.GetQuestByName(id)->Status; }

    QuestSystem& quests = QuestSystem::CreateInstance(true);
};

TEST_F(QuestSystemTest, OpensAQuestWhenAllThatLeadToItAreComplete) {
    EXPECT_EQ(StateOf("gate"), Quest::State::Locked);
    quests.RunZeroQuests();  // "arrive" starts by itself, and is complete at once
    EXPECT_EQ(StateOf("gate"), Quest::State::Available);
    quests.GetQuestByName("gate")->Complete();
    EXPECT_EQ(StateOf("ring"), Quest::State::Locked);
    quests.GetQuestByName("basin")->Complete();
    EXPECT_EQ(StateOf("ring"), Quest::State::Available);
    quests.GetQuestByName("ring")->Complete();
    EXPECT_EQ(quests.GetCurrentChapter()->CurrentDayId, 2);
}

TEST_F(QuestSystemTest, AddsUpAPriceInSeveralCurrencies) {
    auto& price = quests.GetQuestByName("basin")->PriceCurrency;
    EXPECT_EQ(price[core::SoftCurrencyType::Stars], 4);
    EXPECT_EQ(price[core::SoftCurrencyType::Coins], 5);
}

// What is being built has been paid for: the next start of the game must know.
TEST_F(QuestSystemTest, RemembersWhatIsCompleteAndWhatIsBeingBuilt) {
    quests.RunZeroQuests();
    quests.GetQuestByName("gate")->Complete();
    quests.GetQuestByName("basin")->Complete();
    Quest& ring = *quests.GetQuestByName("ring");
    ring.Start();
    ring.TimedBuilding = "fountain";
    ring.StartTimer();
    QuestData saved;
    saved.Update();
    std::string text = engine::WriteRecord(saved);

    quests.Initialize();
    QuestData read;
    engine::ReadRecord(read, *engine::Json::Parse(text));
    read.Apply();
    EXPECT_EQ(StateOf("gate"), Quest::State::Complete);
    EXPECT_EQ(StateOf("ring"), Quest::State::Building);
    EXPECT_EQ(quests.GetQuestByName("ring")->GetRemainingTime(), 600);
    EXPECT_EQ(quests.GetQuestByName("ring")->TimedBuilding, "fountain");
}

// Its first quest is open from the beginning, as nothing leads to it.
TEST_F(QuestSystemTest, LeavesTheNextChapterAloneWhenItRepairsPastDays) {
    quests.GetCurrentChapter()->CurrentDayId = 2;
    quests.GetQuestByName("basin")->Status = Quest::State::Available;
    quests.RepairQuests();
    EXPECT_EQ(StateOf("basin"), Quest::State::Complete);
    EXPECT_EQ(StateOf("flat"), Quest::State::Available);
}

// A new version of the game may add a quest to a day that is over, and let it lead to old ones.
TEST_F(QuestSystemTest, LeavesCompleteWhatAnAddedQuestLeadsTo) {
    quests.GetCurrentChapter()->CurrentDayId = 2;
    quests.GetQuestByName("basin")->Status = Quest::State::Available;
    quests.GetQuestByName("ring")->Status = Quest::State::Complete;
    quests.RepairQuests();
    EXPECT_EQ(StateOf("ring"), Quest::State::Complete);
}

// The player would have to pay for it again.
TEST_F(QuestSystemTest, GoesOnBuildingWhenAnAddedQuestLeadsThereToo) {
    QuestData saved;
    saved.quests = {{"ring", static_cast<int>(Quest::State::Building), 1300, "fountain"},
                    {"arrive", static_cast<int>(Quest::State::Complete)},
                    {"gate", static_cast<int>(Quest::State::Complete)}};
    saved.Apply();
    quests.GetQuestByName("basin")->Complete();
    EXPECT_EQ(StateOf("ring"), Quest::State::Building);
    EXPECT_EQ(quests.GetQuestByName("ring")->GetRemainingTime(), 300);
}

}  // namespace story
