#include "ui/windows/UIMainControllerExtention.h"

#include "core/util/UIConstants.h"

namespace ui {

using core::UIConstants;

std::string UIMainControllerExtention::BundleOf(const UIMainController& manager,
                                                const std::string& nameId) {
    int index = manager.popupDatabase ? manager.popupDatabase->IndexOf(nameId) : -1;
    auto* reference =
        index < 0
            ? nullptr
            : dynamic_cast<BundleReferenceWindow*>(manager.popupDatabase->popups[index].Get());
    return reference ? reference->asset.bundleName : "";
}

void UIMainControllerExtention::ShowLoadingPopup(UIMainController&, const std::string&,
                                                 std::function<void()>) {
    // Awaits UIServiceDownloadPopup: open UIConstants::POPUP_SERVICE_DOWNLOAD at once, titled
    // "LoadingScreen.Loading" and with the denied button "Cancel", both of the sheet Common. It
    // shows the loader's progress of the bundle and closes accepted when that bundle is loaded;
    // the listener goes with the popup. Denied, it calls the abort action and aborts the download.
}

void UIMainControllerExtention::ShowQuitGameWindow(UIMainController& manager) {
    UIBaseWindow* loading = manager.GetWindow(UIConstants::WINDOW_SCENE_LOADING_SCREEN);
    UIBaseWindow* popup = manager.GetWindow(UIConstants::POPUP_QUIT_GAME);
    bool isLoading = loading && !loading->IsWindowCompletelyClosed();
    if (!isLoading && popup && popup->IsWindowCompletelyClosed()) {
        popup->OpenWindow();
    }
}

}  // namespace ui
