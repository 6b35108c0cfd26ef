#include "engine/data/Outline.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/CurrencyMultiplierMatch3Part.h"
#include "tests/events/EventsInGame.h"

namespace events {

using TokenRush = EventsInGame;

// "35 / 50", and nothing more to say once all of it was won.
TEST_F(TokenRush, IsToldUntilEnoughWasWon) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    SpecialEventItem& rush = Run("Rush",
                                 "  parts\n    - CurrencyMultiplierMatch3Part tokenMultiplier 2, "
                                 "maxProgress 50\n",
                                 "CollectEventItem");
    dynamic_cast<CollectEventItem&>(rush).AddProgress(35);
    auto file = engine::Template::Read(
        engine::ParseOutline("Rush:\n  + UITokenRushPopup progressObject bar\n"
                             "  bar:\n    text: Label \"\"\n",
                             "Rush.scene"));
    auto& window = file->Make(&ui::UIMainController::Instance()->Object()).Need<UIEventWindow>();
    window.Init(rush);
    window.OpenWindow();
    EXPECT_EQ(window.Object().Find<engine::Label>()->text, "35 / 50");
    window.HideWindowImmediately();
    rush.GetPart<CurrencyMultiplierMatch3Part>()->Progress = 50;
    window.OpenWindow();
    EXPECT_FALSE(window.IsWindowVisible());
}

}  // namespace events
