#pragma once

#include <string>

#include "engine/canvas/Label.h"
#include "engine/motion/Tween.h"

namespace ui {

// Two blinds that close over the screen like curtains, with a line of a story between its scenes.
class UIBlackoutScreen : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> textElement;
    engine::Ref<engine::SceneObject> bottomBlind;
    engine::Ref<engine::SceneObject> topBlind;
    float animDuration = 1;  // seconds

    // A key of the sheet Dialogues; empty: without a text.
    void Show(const std::string& textKey);
    void Hide();

    // In the dark one listens: the music steps back, and the birds are silent.
    void WhenEnabled() override { Hush(true); }
    void WhenDisabled() override { Hush(false); }

private:
    static void Hush(bool isDark);
    // Up to which height of the screen the upper blind hangs, and the lower one stands.
    void MoveBlinds(float topEnd, float bottomEnd, void (UIBlackoutScreen::*done)());
    void ShowText();
    void SwitchOff() { Object().SetActive(false); }

    bool isDark = false;  // the blinds have met
    engine::Tween _topTweener;
    engine::Tween bottomTweener;
};

}  // namespace ui
