#include "match3/pieces/CoffeCup.h"

#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(CoffeCup)

static const KnownPiece cup({.name = "CoffeCup", .inCells = {ChipType::CoffeCup}});
static const PieceLetter coffeCupLetter("Cu", "CoffeCup", "coffee cup", [](CellData& cell) {
    cell.id = static_cast<int>(ChipType::CoffeCup);
});

constexpr std::string_view SoundOfLid = Constants::CONE_CRUSH;

bool CoffeCup::DoMatchNear(int) {
    if (_state != CoffeeCupState::Closed) {
        return false;
    }
    Open().Start();
    return true;
}

bool CoffeCup::DoExplode(Interact::ExplosionInfo explosion) {
    if (!IsDestroing() && _state == CoffeeCupState::Closed && oncePerMove.Lets(explosion)) {
        Open().Start();
    }
    return true;
}

engine::Routine CoffeCup::Open() {
    BusyHold busy = SessionAssistant::processing.Take("coffee cup");
    _state = CoffeeCupState::Openning;
    Show::Sound(SoundOfLid);
    co_await engine::Seconds(Show::Clip(*this, Constants::COFFEE_CUP_OPEN_ANIM));
    _state = CoffeeCupState::Opened;
    TryDestroyCoffeCups();
}

void CoffeCup::TryDestroyCoffeCups() {
    const std::vector<CoffeCup*> cups = FieldAssistant::Main().GetCachedItems<CoffeCup>();
    if (std::ranges::all_of(cups, &CoffeCup::IsOpen)) {
        for (CoffeCup* cup : cups) {
            if (!cup->IsDestroing()) {
                cup->SetDestroing();
                cup->Leave().Start();
            }
        }
    }
}

engine::Routine CoffeCup::Leave() {
    BusyHold busy = SessionAssistant::processing.Take("coffee cup");
    Show::Sound(SoundOfLid);
    Show::Effect("CoffeeSteam", Object().WorldPosition());
    co_await engine::Seconds(Show::Clip(*this, "Destroy"));
    EventManager::Notify(&IJellyEventHandler::OnChipDestroy, GetSlot());
    HideChip();
}

}  // namespace match3
