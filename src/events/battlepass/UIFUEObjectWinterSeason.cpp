#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/battlepass/UIBattlePassPopup.h"
#include "tutorials/UIFUEObject.h"

namespace events {

// A season: its icon, the first of its gifts, and what makes it worth more. Nothing is bought here.
class UIFUEObjectWinterSeason : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    std::string eventId;

    void OnIconClick() {
        popup = EventController::FindPopup<UIBattlePassPopup>(eventId);
        if (!popup) {
            return CloseFue();
        }
        Hold(*popup);
        popup->OpenWindow();
        WhenReady(*popup, [this] { ShowNext(FirstGift() ? &FirstGift()->Object() : nullptr); });
    }

    // The player may have earned it already.
    void RecieveFirstReward() {
        if (UIBattlePassRewardElement* gift = FirstGift()) {
            gift->OnReceivRewardClick();
        }
        SwitchStage(currentStage + 1);
    }

private:
    UIBattlePassRewardElement* FirstGift() const { return popup ? popup->FindElement(0) : nullptr; }

    engine::Ref<UIBattlePassPopup> popup;
};

FIELDS(UIFUEObjectWinterSeason, eventId)
METHODS(UIFUEObjectWinterSeason, OnIconClick, RecieveFirstReward)

}  // namespace events
