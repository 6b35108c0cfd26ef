#pragma once

#include <functional>

#include "assets/bundles/AssetBundlesLoader.h"
#include "ui/windows/BundleReferenceWindow.h"
#include "ui/windows/UIMainController.h"

namespace ui {

struct UIMainControllerExtention {
    // Gives the window to `action`: now, or once its bundle has been loaded. It gets null when
    // there is no such window. With `abortAction` the player sees how far the loading is and can
    // end it; it is called then, and when the loading fails.
    template <class T>
    static void LoadWindow(UIMainController& manager, const std::string& nameId,
                           std::function<void(T*)> action, std::function<void()> abortAction);

    static void ShowLoadingPopup(UIMainController& manager, const std::string& bundleName,
                                 std::function<void()> abortAction,
                                 const char* titleKey = "LoadingScreen.Loading");

    // Nothing happens where nobody has opened it yet.
    static void CloseIfMade(const std::string& nameId);

    // Neither while scenes change nor a second time.
    static void ShowQuitGameWindow(UIMainController& manager);

private:
    // Of the window, if it may have to be loaded; else empty.
    static std::string BundleOf(const UIMainController& manager, const std::string& nameId);
};

template <class T>
void UIMainControllerExtention::LoadWindow(UIMainController& manager, const std::string& nameId,
                                           std::function<void(T*)> action,
                                           std::function<void()> abortAction) {
    std::string bundle = manager.HasWindow(nameId) ? "" : BundleOf(manager, nameId);
    if (bundle.empty()) {
        return action(manager.GetWindow<T>(nameId));
    }
    assets::AssetBundlesLoader* loader = assets::AssetBundlesLoader::Instance();
    loader->LoadAssetBundle(bundle, assets::Necessary::No);
    loader->WhenLoadEnds(bundle, [manager = engine::Ref(&manager), nameId, action](bool isThere) {
        if (manager && isThere) {
            action(manager->GetWindow<T>(nameId));
        }
    });
    if (abortAction && !loader->IsAssetBundleLoaded(bundle)) {
        ShowLoadingPopup(manager, bundle, std::move(abortAction));
    }
}

}  // namespace ui
