#include "assets/bundles/BundleTrials.h"
#include "game/GameSteps.h"

namespace flow {

using assets::BundleTrials;

// How it goes with new bundles is told by whoever comes to the park, and leaves the game in order.
static const game::ParkShownStep seePark(game::ParkShown::UpdateEvents,
                                         [] { BundleTrials::Instance().SeePark(); });
static const game::PauseStep pass(game::GamePause::Save, [] { BundleTrials::Instance().Pass(); });

}  // namespace flow
