#include "assets/bundles/BundleTrials.h"
#include "engine/scene/Component.h"
#include "game/GameSteps.h"

namespace flow {

using assets::BundleTrials;

// How it goes with new bundles is told by whoever comes to the park, and leaves the game in order.
static const game::ParkShownStep seePark(game::ParkShown::UpdateEvents,
                                         [] { BundleTrials::Instance().SeePark(); });
static const game::PauseStep pass(game::GamePause::Save, [] { BundleTrials::Instance().Pass(); });

// The turning points begin with the park: before that the loading screen's object hears of it.
class NewBundles : public engine::Component {
    REFLECTED(engine::Component)
    void WhenPaused(bool paused) override { BundleTrials::Instance().PauseStart(paused); }
};

FIELDS(NewBundles)

}  // namespace flow
