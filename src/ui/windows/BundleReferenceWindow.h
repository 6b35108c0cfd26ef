#pragma once

#include "assets/AssetBundleComponent.h"
#include "ui/windows/ReferenceWindow.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

using AssetBundleWindow = assets::AssetBundleComponent<UIBaseWindow>;

// A window whose bundle may have to be downloaded first: UIMainControllerExtention::LoadWindow.
class BundleReferenceWindow : public ReferenceWindow {
    REFLECTED(ReferenceWindow)
    AssetBundleWindow asset;

    UIBaseWindow* GetSource() const override { return asset.GetSource(); }
};

}  // namespace ui
