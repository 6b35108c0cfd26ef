#include "game/save/StorageController.h"
#include "game/settings/GameUpdatesRewardController.h"
#include "tests/events/EventsInGame.h"

namespace events {

class GameUpdateTest : public EventsInGame {
protected:
    GameUpdateTest() { StartServer(); }

    // The next start, with the content of that version.
    bool FindsWetPaint(int version) {
        Start game(*this, "phone");
        game::GameUpdatesRewardController::Find()->applicationBundleVersion = version;
        EXPECT_TRUE(game.ReachesThePark());
        game.Wait(5);
        EXPECT_TRUE(game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No));
        return OpenWindow() == "WetPaintPopupWetPaint";
    }
};

TEST_F(GameUpdateTest, BringsItsEventByItselfToWhoKnowsAnOlderGame) {
    EXPECT_FALSE(FindsWetPaint(1));  // a new player
    EXPECT_FALSE(FindsWetPaint(1));
    EXPECT_TRUE(FindsWetPaint(2));
}

}  // namespace events
