#include "events/EventController.h"
#include "events/tournaments/champions/UIChampionsTournamentPopup.h"
#include "mainscreen/lessons/UIFUEObject.h"

namespace events {

// The teams' cup: its icon, who cooks against whom, and the board.
class UIFUEObjectChampionsTournament : public mainscreen::UIFUEObject {
    REFLECTED(mainscreen::UIFUEObject)

    std::string eventID;

    void OpenBattleWindow() {
        auto* events = EventController::Instance();
        EventItem* event = events ? events->GetByKey(eventID) : nullptr;
        _battlePopup =
            event ? dynamic_cast<UIChampionsTournamentPopup*>(event->GetSpecialEventPopup())
                  : nullptr;
        if (!_battlePopup) {
            return CloseFue();
        }
        Hold(*_battlePopup);
        _battlePopup->OpenWindow();
        WhenReady(*_battlePopup, [this] { SwitchStage(currentStage + 1); });
    }
    void OpenResultPopup() {
        _battlePopup->ShowBoard();
        CloseFue();
    }

private:
    engine::Ref<UIChampionsTournamentPopup> _battlePopup;
};

FIELDS(UIFUEObjectChampionsTournament, eventID)
METHODS(UIFUEObjectChampionsTournament, OpenBattleWindow, OpenResultPopup)

}  // namespace events
