#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/Routine.h"
#include "ui/windows/UIPopupWindow.h"

namespace rewards {

using engine::Seconds;
using engine::Tween;

// A gift that a tap opens. What it shows flies away, and its popup closes. Nothing is given here:
// whoever opened the popup does that.
class UIAdvertisementGift : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::CanvasGroup> giftIcon;  // what is in it, hidden until then

    void OnGiftClick() {
        if (!used || !used->TakesPart()) {
            used = this;
            Send().Start();
        }
    }

private:
    engine::Routine Send() {
        constexpr float Flight = 0.8f;
        co_await Seconds(Object().Need<engine::Animator>().Enter("Open"));
        giftIcon->Object().SetActive(true);
        Tween::MoveInWorld(giftIcon, Object().Parent()->WorldPosition(), Flight);
        Tween::Scale(giftIcon, 0.5f, Flight);
        Tween::Fade(giftIcon, 0, Flight);
        co_await Seconds(Flight);
        used = nullptr;
        Object().FindAbove<ui::UIPopupWindow>()->CloseWindow();
    }

    static inline engine::Ref<UIAdvertisementGift> used;  // one at a time, in all popups
};

FIELDS(UIAdvertisementGift, giftIcon)
METHODS(UIAdvertisementGift, OnGiftClick)

}  // namespace rewards
