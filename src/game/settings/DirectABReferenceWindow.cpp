/*
 * Chooses a window by the player's variant of a test: the variant is the index into the list of
 * templates. When the test settings can't be found, the first template is used.
 */
#include <vector>

#include "core/util/Settings.h"
#include "game/settings/ABTestController.h"
#include "ui/windows/ReferenceWindow.h"
#include "ui/windows/UIBaseWindow.h"

namespace game {

using ui::UIBaseWindow;

// Different players see different windows.
class DirectABReferenceWindow : public ui::ReferenceWindow {
    REFLECTED(ui::ReferenceWindow)
    std::string scenarioID;
    engine::Refs<engine::Template> assets;  // one for each variant

    UIBaseWindow* GetSource() const override;
};

FIELDS(DirectABReferenceWindow, scenarioID, assets)

UIBaseWindow* DirectABReferenceWindow::GetSource() const {
    auto* tests = core::Settings::Find<ABTestController>();
    std::size_t variant = tests ? tests->GetVariant(scenarioID) : 0;
    // If the scenario has three variants but there are two templates, variant 2 is logged and the
    // first window is shown.
    if (variant >= assets.size()) {
        engine::Log::Error("Wrong AB Index at {0} scenario", scenarioID);
        variant = 0;
    }
    // An empty list also passes through the error above, with variant 0, so it must be checked
    // before indexing.
    return assets.empty() ? nullptr : UIBaseWindow::In(assets[variant]);
}

}  // namespace game
