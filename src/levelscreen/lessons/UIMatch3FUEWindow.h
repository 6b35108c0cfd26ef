#pragma once

#include "levelscreen/lessons/FUEStepData.h"
#include "ui/anim/UITweenMoveAnimation.h"
#include "ui/highlight/AdditionalItem.h"
#include "ui/highlight/UIFUEMaskController.h"
#include "ui/windows/UIBaseWindow.h"

namespace engine {
class Label;
}  // namespace engine

namespace levelscreen {

// Nora explains something: all is dark but what she talks about. A tap beside it goes on; where
// something is to be done, the first tap only asks whether the player knows it already.
class UIMatch3FUEWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "Match3FUE";

    engine::Ref<engine::SceneObject> textPanel;
    engine::Ref<engine::Label> textElement;
    engine::Ref<engine::SceneObject> root;  // of hands and marks
    engine::Ref<engine::SceneObject> additionalIconsRoot;
    engine::Ref<ui::UIFUEMaskController> mask;
    engine::Ref<ui::UITweenMoveAnimation> tween;  // of the text
    engine::Ref<engine::SceneObject> leftSpeaker;
    engine::Ref<engine::SceneObject> rightSpeaker;
    engine::Ref<engine::SceneObject> leftTail;
    engine::Ref<engine::SceneObject> rightTail;

    // Once: the player has closed it.
    engine::Event<> onClose;

    void Begin();  // a step, with all dark and silent
    void ShowPopup(const FUEBaseStepData& data, engine::Vec2 place);
    void End(float seconds);  // it fades
    void CloseWindowByMask();

    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override { CloseWindowByMask(); }
    void EachLateStep() override;

private:
    void ShowTextBox(const std::string& localizationTextKey);
    void ShowAdditionalIcons(const engine::Refs<engine::Template>& icons);
    void Place();
    void StandAt(engine::Vec2 place);
    engine::Vec2 ChoosePlace() const;
    engine::Vec2 Fit(engine::Vec2 wanted, float keptAbove) const;
    bool CoversWhatIsShown(engine::Vec2 place) const;

    engine::Vec2 wantedPlace;
    bool speaks = false;
};

}  // namespace levelscreen
