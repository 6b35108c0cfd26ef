#pragma once

#include "engine/canvas/Image.h"
#include "levelscreen/hud/CoreBackgroundContainers.h"
#include "ui/windows/UIBaseWindow.h"

namespace levelscreen {

// What lies behind the board: another picture each time it opens.
class UIMatch3BackgroundWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    engine::Ref<engine::Image> backGroundImage;

    void OpenWindow() override;

private:
    void ChoosePicture();

    engine::Ref<CoreBackgroundContainers> _bgSettings;
};

}  // namespace levelscreen
