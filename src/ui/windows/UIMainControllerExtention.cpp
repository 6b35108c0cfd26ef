/*
 * Handles windows that may have to be loaded first, and closes or opens single ones by name.
 * LoadWindow in the header asks BundleOf whether a bundle is needed and, given an abort action,
 * calls ShowLoadingPopup while the load runs. Popup and loader then end each other: a denial
 * aborts the load, and the end of the load closes the popup.
 */
#include "ui/windows/UIMainControllerExtention.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/UIConstants.h"
#include "ui/windows/UIServicePopup.h"

namespace ui {

using core::UIConstants;

// Empty without a database, for a name it doesn't have and for an entry that is no
// BundleReferenceWindow; LoadWindow then gets the window at once.
std::string UIMainControllerExtention::BundleOf(const UIMainController& manager,
                                                const std::string& nameId) {
    int index = manager.popupDatabase ? manager.popupDatabase->IndexOf(nameId) : -1;
    auto* reference =
        index < 0
            ? nullptr
            : dynamic_cast<BundleReferenceWindow*>(manager.popupDatabase->popups[index].Get());
    return reference ? reference->asset.bundleName : "";
}

void UIMainControllerExtention::ShowLoadingPopup(UIMainController& manager,
                                                 const std::string& bundle,
                                                 std::function<void()> abortAction,
                                                 const char* titleKey) {
    auto* popup =
        manager.GetWindow<ui::UIServiceDownloadPopup>(UIConstants::POPUP_SERVICE_DOWNLOAD);
    if (!popup) {
        return;
    }
    auto text = [](const char* key) {
        return core::Language::Get(key, core::Constants::LOCALIZATION_SHEET_COMMON);
    };
    assets::AssetBundlesLoader* loader = assets::AssetBundlesLoader::Instance();
    popup->OpenPopup(
        [loader, bundle, abortAction](const core::PopupCallbackParameters& answer) {
            // Cancel, Escape and a failed load all come here as Denied. Should the abort in turn
            // report a failed load, the popup has already let go of this listener, so abortAction
            // isn't called twice.
            if (answer.CallbackType == core::PopupCallbackType::Denied) {
                if (abortAction) {
                    abortAction();
                }
                loader->AbortAssetBundle(bundle);
            }
        },
        text(titleKey), "", text("Cancel"));
    popup->SetProgress([loader, bundle] { return loader->GetBundleLoadingProgress(bundle); });
    loader->WhenLoadEnds(bundle, [popup = engine::Ref(popup)](bool isThere) {
        if (popup && isThere) {
            popup->ClosePopupAccepted();
        } else if (popup) {
            popup->ClosePopupDenied();
        }
    });
}

void UIMainControllerExtention::CloseIfMade(const std::string& nameId) {
    if (UIBaseWindow* window = UIMainController::FindMadeWindow(nameId)) {
        window->CloseWindow();
    }
}

void UIMainControllerExtention::ShowQuitGameWindow(UIMainController& manager) {
    UIBaseWindow* loading = manager.GetWindow(UIConstants::WINDOW_SCENE_LOADING_SCREEN);
    UIBaseWindow* popup = manager.GetWindow(UIConstants::POPUP_QUIT_GAME);
    bool isLoading = loading && !loading->IsWindowCompletelyClosed();
    // Completely closed, so that a popup still on its way out isn't opened again.
    if (!isLoading && popup && popup->IsWindowCompletelyClosed()) {
        popup->OpenWindow();
    }
}

}  // namespace ui
