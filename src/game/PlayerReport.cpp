/*
 * Puts the main line's level, the depositor flag and the bundle version into analytics reports,
 * once the progress is loaded.
 */
#include "analytics/AnalyticsBaseParameters.h"
#include "assets/bundles/FullBundleVersion.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"

namespace game {

// What each report begins with.
static void Fill(analytics::AnalyticsBaseParameters& report) {
    if (GameController::IsProgressLoaded()) {
        report.levelId = LevelLines::Instance()->GetMatch3Level();
        report.isClientDepositor = IAPHistory::Saved().IsDepositor();
        report.bundleVersion = assets::FullBundleVersion();
    }
}

// The comparison merely yields a value for the static, whose initialization installs the hook.
static const bool isFilled = (analytics::AnalyticsBaseParameters::Fill = &Fill) != nullptr;

}  // namespace game
