#include "levelscreen/hud/UIBoughtBoosterPanel.h"

#include "game/Boosters.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/LevelText.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace levelscreen {

class BoughtBoosters : public DrawnLevel {
protected:
    void Open(const settings::LevelBalance& balance) {
        for (core::BoosterType type : {core::BoosterType::TwoBombs, core::BoosterType::Lightning}) {
            game::Boosters::Instance()->AddBooster(type, 1);
            game::Boosters::Instance()->SelectBooster(type);
        }
        HUDController::HideHUD();
        match3::LevelLoadController::LoadLevel(
            match3::ReadLevelText(engine::ParseOutline("colours o a b l g\ngoals o 50\nfield\n"
                                                       "  ? ? ? ? ?\n  ? ? ? ? ?\n  ? ? ? ? ?\n",
                                                       "the test's board")),
            balance);
        FieldCamera::Instance()->ShowField();
        HUDController::HideTaskPanel();
        HUDController::ShowHUD();
        Wait(0.5f);
    }
    static UIBoughtBoosterPanel& Panel() { return *Hud().BoughtBoosterPanel; }
};

TEST_F(BoughtBoosters, ShowUntilTheyComeToTheBoard) {
    Open({.steps = 9, .boosterStep = 1});
    ASSERT_EQ(Panel().boosters.size(), 2u);
    EXPECT_TRUE(Hud().BoughtBoosterPanelTrans->isElementShown);
    engine::Ref<UIBonusBomb> rockets = Panel().boosters[0];
    EXPECT_EQ(rockets->BoosterType(), core::BoosterType::TwoBombs);
    EXPECT_TRUE(rockets->icon);

    match3::SessionAssistant::SetMovesCount(match3::SessionAssistant::MovesCount() - 1);
    Wait(4);
    EXPECT_TRUE(Panel().boosters.empty());
    EXPECT_FALSE(rockets);
}

TEST_F(BoughtBoosters, StayHiddenWhereTheyComeAtOnce) {
    Open({.steps = 9});
    EXPECT_FALSE(Hud().BoughtBoosterPanelTrans->isElementShown);
}

TEST_F(BoughtBoosters, OfALevelThatWasLeftDontWaitInTheNext) {
    Open({.steps = 9, .boosterStep = 5});
    Open({.steps = 9, .boosterStep = 5});
    EXPECT_EQ(Panel().boosters.size(), 2u);
}

}  // namespace levelscreen
