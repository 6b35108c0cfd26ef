#pragma once

#include "engine/scene/SceneObject.h"
#include "ui/animations/UIBaseWindowAnimation.h"

namespace flow {

// What is seen while a level is loaded. It comes and goes by itself.
class PreLevelLoaderView : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SceneObject> _toolTipRoot;  // of the hint on it
    engine::Ref<ui::UIBaseWindowAnimation> UIWindowAnimation;

    engine::Event<> OnHideFinish;

    engine::SceneObject* ToolTipRoot() const { return _toolTipRoot; }
    void Show();
    void Hide();
    void FinishHide() { OnHideFinish(); }  // called by whatever ends its close animation
    bool IsAnimationPlaying() const;
};

}  // namespace flow
