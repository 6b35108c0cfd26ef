#pragma once

#include "engine/canvas/Image.h"
#include "match3/hud/CoreBackgroundContainers.h"
#include "ui/windows/UIBaseWindow.h"

namespace match3 {

// What lies behind the board: another picture each time it opens.
class UIMatch3BackgroundWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    engine::Ref<engine::Image> backGroundImage;

    void OpenWindow() override;

private:
    void ChoosePicture();

    engine::Ref<CoreBackgroundContainers> _bgSettings;
};

}  // namespace match3
