/*
 * Shows the park's loading progress as text, asked for anew ten times a second from opening until
 * closing. The updater does the timing, so OpenWindow and CloseWindow must start and stop it in
 * pairs.
 */
#include "engine/canvas/Label.h"
#include "flow/location/ParkLoader.h"
#include "ui/windows/UIBaseWindow.h"
#include "ui/windows/UIUpdater.h"

namespace flow {

// Tells how many of the park's bundles have come.
class UIBundlesLoadingScreen : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    engine::Ref<engine::Label> progressTextElement;
    engine::Ref<ui::UIUpdater> updater;

    void OpenWindow() override {
        constexpr float Period = 0.1f;
        UIBaseWindow::OpenWindow();
        updater->StartUpdater(
            [this] {
                // The park may not be there yet; the label then keeps its text.
                if (ParkLoader* park = ParkLoader::Instance()) {
                    progressTextElement->SetText(park->Locations().GetProgressString());
                }
            },
            Period);
    }
    void CloseWindow() override {
        UIBaseWindow::CloseWindow();
        updater->StopUpdater();
    }
};

FIELDS(UIBundlesLoadingScreen, progressTextElement, updater)

}  // namespace flow
