#include "engine/data/Assets.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "rewards/UIChapterCompletedRewardPopup.h"
#include "story/graph/ActionManager.h"
#include "story/quests/Chapter.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace rewards {

using story::ActionManager;

class RewardNodes : public levelscreen::DrawnLevel {
protected:
    RewardNodes() {
        std::string error;
        chapter.ReadXml(*engine::Xml::Parse(
            R"(<chapter id="training"><day><quests>
               <quest id="ring" questsOnStart="" questsOnFinish="NEXTDAY"/></quests></day></chapter>)",
            error));
        ActionManager::CreateInstance(true);
    }

    void Play(const std::string& text, const std::string& file = "story:line.story") {
        auto& scene = dynamic_cast<story::IStagesContainer&>(
            engine::Assets::Add("story:line", engine::Assets::ReadText(text, file)));
        ActionManager::Instance()->PlayQuestObject(
            scene, chapter.Days[1]->Quests.Find("ring")->get(), ActionManager::Clear::No);
        Wait(0.8f);
    }
    static ui::UIPopupWindow& Open(const std::string& name) {
        return *ui::UIMainController::FindWindow<ui::UIPopupWindow>(name);
    }

    story::Chapter chapter;
    int coins = game::Purse::Instance()->GetCoins();
};

TEST_F(RewardNodes, PayOnceHoweverThePopupCloses) {
    struct {
        const char* line;
        const char* window;
        int coins;
    } cases[] = {
        {"the day brings its present", "DayCompletedRewardPopup", 40},
        {"the chapter brings its present", "ChapterCompletedRewardPopup", 200},
        {"we get trainingDay1Reward", "RewardPopup", 40},
    };
    for (const auto& each : cases) {
        for (void (ui::UIPopupWindow::*close)() :
             {&ui::UIPopupWindow::ClosePopupAccepted,
              &ui::UIPopupWindow::TryCloseWindowByEscapeButton}) {
            Play(each.line);
            ASSERT_TRUE(Open(each.window).IsWindowVisible()) << each.line;
            EXPECT_TRUE(ActionManager::Plays()) << each.line;
            (Open(each.window).*close)();
            (Open(each.window).*close)();  // a second tap
            Wait(3);
            EXPECT_FALSE(ActionManager::Plays()) << each.line;
            game::PendingGrant::SettleAll();  // as the next save does
            EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins += each.coins) << each.line;
        }
    }
}

TEST_F(RewardNodes, GiveWithoutAPopup) {
    Play(
        "QuestObject\n  stage\n    - action\n      - GiftActionNode\n"
        "        gift\n          m_Count 25, m_Source products/Coins\n",
        "story:gift.asset");
    EXPECT_FALSE(ActionManager::Plays());
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 25);
}

// Else the next day's first scene would begin behind it.
TEST_F(RewardNodes, AreNeverSkipped) {
    Play("wait 100\nthe day brings its present\nwait 100");
    ActionManager::Instance()->DoForceComplete();
    Wait(0.8f);
    ui::UIPopupWindow& popup = Open("DayCompletedRewardPopup");
    EXPECT_TRUE(popup.IsWindowVisible());
    ActionManager::Instance()->DoForceComplete();
    EXPECT_TRUE(ActionManager::Plays());
    popup.ClosePopupAccepted();
    Wait(2);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 40);
}

// The scene plays again when the game ends in its middle.
TEST_F(RewardNodes, AreInNoSaveBeforeTheSceneIsOver) {
    Play("the chapter brings its present");
    world.SetPaused(true);
    world.SetPaused(false);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins);
    Open("ChapterCompletedRewardPopup").ClosePopupAccepted();
    Wait(1);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 200);
}

}  // namespace rewards
