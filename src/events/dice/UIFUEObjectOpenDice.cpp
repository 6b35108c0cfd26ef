#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/dice/DiceDialog.h"
#include "tutorials/UIFUEObject.h"

namespace events {

// Over the dice board: the stamps, a first roll, what its points are for, and a higher stake.
class UIFUEObjectOpenDice : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    std::string eventID = "DiceEvent";

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        _diceWindow = EventController::FindPopup<DiceDialog>(eventID);
        if (_diceWindow) {
            Hold(*_diceWindow);
        }
        UIFUEObject::OnOpen(key, window);
    }

    // It always leads to a gift.
    void OnRollButtonClick() {
        if (!_diceWindow || !_diceWindow->CanRoll()) {
            return;
        }
        DiceEventPart& game = *_diceWindow->Game();
        game.SetMoveLogic(std::make_unique<FUEMoveLogic>());
        _diceWindow->OnRollClick();
        game.SetMoveLogic(nullptr);
        WhenReady(
            *_diceWindow, [this] { SwitchStage(currentStage + 1); },
            [board = _diceWindow] { return !board || board->CanRoll(); });
    }

    // Whoever was interrupted and begins again may have too few stamps left for a higher one.
    void ShowBet() {
        if (_diceWindow && _diceWindow->Game()->Bets().HasStampsForMore()) {
            SwitchStage(currentStage + 1);
        } else {
            CloseFue();
        }
    }

    // He sees the new price before it is rolled.
    void OnBetClicked() {
        constexpr float ToSee = 0.8f;
        if (_diceWindow && _diceWindow->CanRoll()) {
            _diceWindow->NextBet();
            core::InvokeHelper::Invoke(engine::IfAlive(_diceWindow.Get(), &DiceDialog::OnRollClick),
                                       ToSee);
        }
        CloseFue();
    }

private:
    engine::Ref<DiceDialog> _diceWindow;
};

FIELDS(UIFUEObjectOpenDice, eventID)
METHODS(UIFUEObjectOpenDice, OnRollButtonClick, ShowBet, OnBetClicked)

}  // namespace events
