#include <set>

#include "analytics/DTOLineProgress.h"
#include "analytics/DTOSpecialEvent.h"
#include "events/EventController.h"
#include "events/kinds/ItemShopEventItem.h"
#include "game/Purse.h"
#include "match3/events/Handlers.h"
#include "tests/game/PlayedGame.h"

namespace events {

// Events that go on with each level that is won, in a game without windows.
class WonLevelsTest : public game::PlayedGame {
protected:
    // Two steps bring 10 coins, four of them 200 more.
    void Run(const std::string& kind, const std::string& logic, const std::string& gifts) {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Party\n");
        Write("Party", kind + "\n  id Party\n  parts\n    - " + logic + "\n    - " + gifts +
                           "\n      rewards\n"
                           "        - 2\n          - 10 products/Coins\n"
                           "        - 4\n          - 200 products/Coins\n");
        StartAgain(Saved::No);
        GoTo("VelmScene");
        Events().StartLocally("Party", 1000, 0);
    }
    static void Win() {
        std::vector<settings::LevelReward> rewards;
        for (match3::ICoreTaskLogic* logic : Party().GetCoreTaskLogics()) {
            logic->SendRewardsBeforeConvert(rewards);
        }
    }
    static EventController& Events() { return *EventController::Instance(); }
    static CollectEventItem& Party() {
        return dynamic_cast<CollectEventItem&>(*Events().GetByKey("Party"));
    }
};

struct LineDiary : engine::Referable,
                   analytics::ILineEventHandler,
                   analytics::ISpecialEventHandler {
    std::string read;
    void LineProgress(const analytics::DTOLineProgress& now) override {
        read += std::to_string(now.progress) + " ";
    }
    void SpecialEvent(const analytics::DTOSpecialEvent& gift) override {
        read +=
            engine::Format("{0}: {1} {2}, then {3}; ", gift.taskActionId, gift.rewards.at(0).amount,
                           gift.rewards[0].id, gift.levelsTillNextReward);
    }
};

TEST_F(WonLevelsTest, LeadAlongALineToItsLastChest) {
    Run("LineEventItem", "LineMatch3TaskLogic", "RewardPart");
    LineDiary diary;
    Listen(diary);
    const int before = Coins();
    for (int gained : {0, 10, 10, 210}) {
        Win();
        StartAgain(Saved::Yes);  // killed before the chest has opened
        GoTo("VelmScene");
        Events().UpdateEvents();
        EXPECT_EQ(Coins(), before + gained);
    }
    EXPECT_TRUE(Party().IsEventEnd());
    EXPECT_EQ(diary.read,
              "1 ReceivedReward: 10 coins, then 2; 2 3 ReceivedReward: 200 coins, then 0; 4 ");
    EXPECT_EQ(recorder.movements.back().triggerId, "Party_4");
    EXPECT_EQ(recorder.movements.back().triggerSourceId, "Party");
}

TEST_F(WonLevelsTest, FindEachToyOnceAndPayEachSetOnce) {
    Run("ItemShopEventItem", "ItemShopMatch3TaskLogicPart", "ItemShopEventPart");
    const int before = Coins();
    for (int won = 1; won <= 4; ++won) {
        Win();
        StartAgain(Saved::Yes);
        GoTo("VelmScene");
        Events().UpdateEvents();
        const auto& toys = *Party().GetPart<ItemShopEventPart>();
        const std::set<int> found(toys.ReceivedToys().begin(), toys.ReceivedToys().end());
        EXPECT_EQ(found.size(), won);
        EXPECT_EQ(Coins(), before + (found.contains(0) && found.contains(1) ? 10 : 0) +
                               (found.contains(2) && found.contains(3) ? 200 : 0));
    }
    EXPECT_TRUE(Party().IsEventEnd());
}

}  // namespace events
