#pragma once

#include "core/types/SoftCurrencyType.h"
#include "core/util/ValueChangedArgs.h"
#include "engine/canvas/CanvasGroup.h"
#include "story/quests/Quest.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Shows new players what comes next: the journal, as long as they can pay a quest in there, else
// the level button. It looks again by itself whenever windows or currencies change.
class UIArrowTooltipPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "ArrowTooltip";

    enum class Direction { UD, DU, LR, RL };  // UD points down, LR to the right

    engine::Ref<engine::CanvasGroup> canvas;
    engine::Ref<engine::SceneObject> words;  // why one wins levels, until the first one is won

    void CheckState();  // whether it is needed at all, and for what

    void EachLateStep() override;
    void WhenDestroyed() override { Disable(); }

private:
    void Enable();
    void Disable();
    void WhenSceneIsOver();
    void UpdatePosition();
    void PointAt(engine::SceneObject* place, Direction direction);
    void OnWindowOpened(ui::UIBaseWindow& window);
    void OnWindowClose(ui::UIBaseWindow& window);
    void OnCurrencyChanged(core::SoftCurrencyType, core::ValueChangedArgs<int>) { CheckState(); }

    bool _isEnabled = false;  // it listens
    bool waitsForScene = false;
    engine::Ref<story::Quest> quest;          // that the player can pay
    engine::Ref<engine::SceneObject> target;  // is followed
    Direction from = Direction::UD;
};

}  // namespace mainscreen
