#pragma once

#include <functional>
#include <string>

#include "core/types/SoftCurrencyType.h"
#include "engine/canvas/CanvasGroup.h"
#include "ui/anim/TweenHelper.h"

namespace ui {

// Lets its object fly over all windows to where it is counted, and vanish there.
class UIFlightElement : public engine::Component {
    REFLECTED(engine::Component)

    static constexpr const char* SEND_GIFTS = "SendGifts";

    engine::Ref<TweenHelper> productsFlyHelper;
    std::string endPointId;  // an anchor of the screen
    engine::Ref<engine::CanvasGroup> canvasGroup;
    core::SoftCurrencyType softCurrencyType = core::SoftCurrencyType::Stars;  // whose effect flies
    bool IsNeedToDestroy = true;                                              // when it has arrived

    // False when there is nothing to fly to: then nothing is called either.
    bool Send(const engine::SceneObject* endPosition, std::function<void()> onComplete);
    bool Send(std::function<void()> onComplete);

private:
    void LeaveWindow();
    bool Fly(const engine::SceneObject* target, std::function<void()> onComplete);
    void SendEffect(const engine::SceneObject& target) const;
    void Vanish() const;
};

}  // namespace ui
