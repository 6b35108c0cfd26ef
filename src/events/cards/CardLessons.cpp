#include "engine/base/IfAlive.h"
#include "events/EventController.h"
#include "events/cards/UIChasingLuckEmptyCardPopup.h"
#include "events/cards/UIChasingLuckPopup.h"
#include "tutorials/UIFUEObject.h"
#include "ui/windows/UIMainController.h"

namespace events {

// Over the table of the card game.
class ChasingLuckLesson : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    std::string eventID = "ChasingLuck";

protected:
    UIChasingLuckPopup* Table() const {
        return EventController::FindPopup<UIChasingLuckPopup>(eventID);
    }
};

// The first card, what it brings, and what there is to come.
class UIFUEObjectChasingLuckStart : public ChasingLuckLesson {
    REFLECTED(ChasingLuckLesson)

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        if (UIChasingLuckPopup* table = Table()) {
            Hold(*table);
            table->OnPlayFreeButtonClick();
        }
        ChasingLuckLesson::OnOpen(key, window);
    }

    void OnCardClicked(int card) {
        UIChasingLuckPopup* table = Table();
        if (!table || !table->Game()->IsPlaying()) {
            return CloseFue();
        }
        HideStage();
        table->onCardSelectAction =
            engine::IfAlive(this, &UIFUEObjectChasingLuckStart::OnRewardReceived);
        table->OnCardClick(card);
    }
    void OnRewardReceived() { SwitchStage(1); }
};

// The first empty card: it costs nothing to stay, also for who breaks this off. Who comes back to
// it finds them all face down.
class UIFUEObjectChasingLuckCactus : public ChasingLuckLesson {
    REFLECTED(ChasingLuckLesson)

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        if (UIChasingLuckPopup* table = Table()) {
            Hold(*table);
            table->Game()->GiveNewspaper();
            if (table->chosenCard) {
                tutorials::FUEShowMaskAction& light = stages[0]->Light();
                light.anchor.clear();
                light.root = &table->chosenCard->Object();
            }
        }
        ChasingLuckLesson::OnOpen(key, window);
    }

    // Who has broken it off still has to answer.
    void OnClose() override {
        ChasingLuckLesson::OnClose();
        const auto* popup = ui::Window<UIChasingLuckEmptyCardPopup>();
        UIChasingLuckPopup* table = Table();
        if (table && table->IsWindowVisible() && !(popup && popup->IsWindowVisible())) {
            table->EmptyCardAction();
        }
    }

    void OnEmptyCardClick() {
        auto* popup = ui::Window<UIChasingLuckEmptyCardPopup>();
        UIChasingLuckPopup* table = Table();
        if (!table || !popup) {
            return CloseFue();
        }
        Hold(*popup);
        table->EmptyCardAction();
        WhenReady(*popup, [this] { SwitchStage(1); });
    }
    void OnContinueClick() {
        CloseFue();
        if (auto* popup = ui::Window<UIChasingLuckEmptyCardPopup>()) {
            popup->OnContinueClick();
        }
    }
};

FIELDS(ChasingLuckLesson, eventID)
FIELDS(UIFUEObjectChasingLuckStart)
METHODS(UIFUEObjectChasingLuckStart, OnCardClicked)
FIELDS(UIFUEObjectChasingLuckCactus)
METHODS(UIFUEObjectChasingLuckCactus, OnEmptyCardClick, OnContinueClick)

}  // namespace events
