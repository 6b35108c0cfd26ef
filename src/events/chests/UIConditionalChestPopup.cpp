#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "events/chests/ConditionalChestEventItem.h"
#include "events/chests/UIChestPopup.h"

namespace events {

// A chest with somebody beside it who does something before it opens.
class UIConditionalAnimatedSendingChest : public rewards::UIAnimatedSendingChest {
    REFLECTED(rewards::UIAnimatedSendingChest)

    engine::Ref<engine::Animator> animalAnimator;
    std::string showRewardAnimationAnimal = "show";
    std::string showRewardAnimationChest = "open";
    // Seconds from the first motion on.
    float chestAnimationDelay = 1;
    float showRewardPopupDelay = 2;

    void ShowReward() {
        animalAnimator->SetTrigger(showRewardAnimationAnimal);
        core::InvokeHelper::Invoke(engine::IfAlive(animator.Get(), &engine::Animator::SetTrigger),
                                   showRewardAnimationChest, chestAnimationDelay);
    }
};

// Its chest is opened without a tap, and what was in it comes in the window of all events' gifts.
// Then the event is over.
class UIConditionalChestPopup : public UIChestPopup {
    REFLECTED(UIChestPopup)

    ui::WindowName _rewardWindowId = HandOut::Hamper;

protected:
    std::string Description(const ChestPart& part) const override {
        const bool isFull = part.CanGetReward();
        return engine::Format(
            core::Language::Get(Item()->id + (isFull ? ".Win" : ".Line"), "Events"),
            part.match3Data.step);
    }

    void PlayReceiveReward(ChestView& view) override {
        auto* chest = dynamic_cast<UIConditionalAnimatedSendingChest*>(view.chest.Get());
        if (!chest || isOpening) {
            return;
        }
        isOpening = true;
        PreventWindowEscape(true);
        chest->ShowReward();
        core::InvokeHelper::Invoke(engine::IfAlive(this, &UIConditionalChestPopup::ShowRewardPopup),
                                   chest->showRewardPopupDelay);
    }

private:
    // It may have been closed meanwhile: then it comes again.
    void ShowRewardPopup() {
        auto* part = Item()->GetPart<ConditionalChestPart>();
        if (!IsWindowVisible() || !part->CanGetReward()) {
            PreventWindowEscape(false);
            return;
        }
        part->ShowReward(
            {.popup = _rewardWindowId,
             .queue = Queue::No,
             .closed = [self = engine::Ref(this), part = engine::Ref(part)](const auto&) {
                 if (self) {
                     self->CloseBelow();
                 }
                 if (part) {
                     part->FinishEvent();
                 }
             }});
    }
};

FIELDS(UIConditionalAnimatedSendingChest, animalAnimator, showRewardAnimationAnimal,
       showRewardAnimationChest, chestAnimationDelay, showRewardPopupDelay)
FIELDS(UIConditionalChestPopup, _rewardWindowId)

}  // namespace events
