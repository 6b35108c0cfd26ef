#include "engine/scene/Template.h"
#include "game/Purse.h"
#include "tests/flow/WholeGame.h"
#include "ui/widgets/UIFlightElement.h"

namespace flow {

class ContentInThePark : public WholeGame {};

// One that has none vanishes where it lies. Those of a live event come and go with it.
TEST_F(ContentInThePark, HasACounterForEachRewardThatFlies) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game.Wait(2);
    int flights = 0;
    for (const std::string& name : engine::Assets::List("shared")) {
        if (!name.starts_with("RewardPrefabs/")) {
            continue;
        }
        const auto& reward = *engine::Assets::Get<engine::Template>("shared:" + name);
        const auto* flight = reward.Root().Get<ui::UIFlightElement>();
        if (flight && game::Purse::Instance()->HasCurrency(flight->softCurrencyType)) {
            const auto& anchors = ui::UIMainController::Instance()->anchorController;
            EXPECT_NE(anchors.GetAnchor(flight->endPointId), nullptr) << name;
            ++flights;
        }
    }
    EXPECT_GT(flights, 10);
}

}  // namespace flow
