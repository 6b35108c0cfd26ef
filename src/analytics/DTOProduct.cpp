/*
 * Reads the player's level, the bundle version and the worth of what he owns from the running
 * game, so the GameController must exist first.
 */
#include "analytics/DTOProduct.h"

#include "game/GameController.h"

namespace analytics {

using game::GameController;

int DTOProduct::MainLevel() {
    return GameController::Instance()->GetMatch3Level();
}

int DTOProduct::MajorBundleVersion() {
    return game::ResourceManager::GetGeneralSettings().MajorBundleVersionInt();
}

int DTOProduct::WorthInCoins() {
    const GameController& game = *GameController::Instance();
    const std::vector<int>& boosters = game.GetProgress().GetBoosters();
    int worth = game.GetCoins();
    // Without BoostersSettings the loop is skipped and only coins count. The index is the
    // booster's type: 100 coins and 2 boosters at 50 give 200.
    for (std::size_t i = 0; game.BoostersSettings && i < boosters.size(); ++i) {
        worth += boosters[i] * game.BoostersSettings->GetBoosterPriceSingle(match3::BoosterType(i));
    }
    return worth;
}

}  // namespace analytics
