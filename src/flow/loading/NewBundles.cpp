#include "assets/bundles/BundleTrials.h"
#include "engine/scene/Component.h"
#include "game/GameSteps.h"

namespace flow {

using assets::BundleTrials;

// How it goes with new bundles is told by whoever comes to the park, and leaves the game in order.
static const game::ParkShownStep seePark(game::ParkShown::UpdateEvents,
                                         [] { BundleTrials::Instance().SeePark(); });
static const game::PauseStep pass(game::GamePause::Save, [] { BundleTrials::Instance().Pass(); });

// Before there is a park nobody can leave it in good order.
class NewBundles : public engine::Component {
    REFLECTED(engine::Component)
    void WhenPaused(bool paused) override { BundleTrials::Instance().PauseStart(paused); }
};

FIELDS(NewBundles)

}  // namespace flow
