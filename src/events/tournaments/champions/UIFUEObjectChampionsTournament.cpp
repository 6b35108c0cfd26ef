#include "events/EventController.h"
#include "events/tournaments/champions/UIChampionsTournamentPopup.h"
#include "tutorials/UIFUEObject.h"

namespace events {

// The teams' cup: its icon, who cooks against whom, and the board. A team that was founded too late
// has none.
class UIFUEObjectChampionsTournament : public tutorials::UIFUEObject {
    REFLECTED(tutorials::UIFUEObject)

    std::string eventID;

    void OpenBattleWindow() {
        _battlePopup = EventController::FindPopup<UIChampionsTournamentPopup>(eventID);
        if (!_battlePopup) {
            return CloseFue();
        }
        Hold(*_battlePopup);
        _battlePopup->OpenWindow();
        WhenReady(
            *_battlePopup,
            [this] { _battlePopup->HasBoard() ? SwitchStage(currentStage + 1) : CloseFue(); },
            [this] { return _battlePopup->IsKnown(); });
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
