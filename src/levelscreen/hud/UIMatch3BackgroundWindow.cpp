/*
 * Draws a weighted random picture from the settings and puts it on the window's image before the
 * base class opens the window. Without settings, with an empty list or with a choice that has no
 * sprite, the image keeps the picture it had.
 */
#include "levelscreen/hud/UIMatch3BackgroundWindow.h"

#include "core/util/Settings.h"
#include "engine/base/Random.h"
#include "levelscreen/hud/CoreBackgroundContainers.h"

namespace levelscreen {

FIELDS(UIMatch3BackgroundWindow, backGroundImage)

// Chosen first: whoever hears that it opens may know better.
void UIMatch3BackgroundWindow::OpenWindow() {
    ChoosePicture();
    UIBaseWindow::OpenWindow();
}

void UIMatch3BackgroundWindow::ChoosePicture() {
    _bgSettings = core::Settings::Find<CoreBackgroundContainers>();
    if (!_bgSettings || _bgSettings->WeightedBackgroundContainers().empty()) {
        return;
    }
    auto& all = _bgSettings->WeightedBackgroundContainers();
    all.Init();
    auto& chosen = all.GetRandomWeightedItem(engine::Random::Decoration());
    if (const engine::Picture* picture = chosen->GetSprite()) {
        backGroundImage->picture = picture->name;
    }
}

}  // namespace levelscreen
