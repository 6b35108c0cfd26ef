#include "mainscreen/tooltips/TooltipsController.h"
#include "match3/levels/LevelLoadController.h"
#include "tests/match3/hud/DrawnLevel.h"

namespace mainscreen {

class Tooltips : public match3::DrawnLevel {};

TEST_F(Tooltips, InviteToTheGamesPageUntilThePlayerHasBeenThere) {
    auto comeBackFrom = [&](int level, bool isWon) {
        match3::LevelLoadController::CurrentLevel = level;
        Game().OnMatch3Completed(isWon);
        Wait(1);
        ui::UIBaseWindow& invitation = *ui::UIMainController::FindWindow("FollowUsPopup");
        const bool isShown = invitation.IsWindowVisible();
        invitation.CloseWindow();
        Wait(1);
        return isShown;
    };
    EXPECT_FALSE(comeBackFrom(24, true));
    EXPECT_FALSE(comeBackFrom(25, false));
    EXPECT_TRUE(comeBackFrom(25, true));
    Game().GetProgress().EverFollowUs = true;
    EXPECT_FALSE(comeBackFrom(25, true));
}

}  // namespace mainscreen
