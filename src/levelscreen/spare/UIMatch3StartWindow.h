#pragma once

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UISimpleWindow.h"

namespace levelscreen {

class UIMatch3TaskElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> TaskImage;
    engine::Ref<engine::Label> TaskTitle;
    engine::Ref<engine::Label> TaskCounter;
};

// A plain beginning of the next level: its number, its goals, and a button.
class UIMatch3StartWindow : public ui::UISimpleWindow {
    REFLECTED(ui::UISimpleWindow)

    engine::Ref<engine::SceneObject> TasksListContainer;
    engine::Ref<UIMatch3TaskElement> TaskElevent;
    engine::Ref<engine::Label> MatchLevelCountText;
    engine::Ref<engine::Button> ButtonPlay;

    void AddTaskElement();
    void OnButtonPlayClick();

    void OpenWindow() override;
};

}  // namespace levelscreen
