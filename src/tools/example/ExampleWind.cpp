#include "tools/example/ExampleWind.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"

namespace tools {

using match3::AfterMove;
using match3::FieldAssistant;
using match3::Slot;

FIELDS(ExampleWind)

// In a game its file also says when a level wants it, and nothing else has to know of it:
//
//     static const KnownMechanic wind(
//         {.name = "Wind",
//          .type = ExampleWind::StaticType,
//          .isWanted = [](const FieldData& level) { return level.windSettings.strength > 0; }});
void ExampleWind::Initialize(const match3::FieldData& data) {
    LevelMiniLogic::Initialize(data);
    AfterMove::Always(*this, match3::Turn::Belts, match3::Moves::Each, &ExampleWind::Blow);
}

static bool IsInTheWind(const Slot& slot) {
    return slot.y == FieldAssistant::Main().Height() - 1 &&
           match3::SessionAssistant::IsChipFree(slot, match3::Pieces::All);
}

// The board is calm and nobody else touches it. A piece that is given another cell goes there by
// itself, and the next job waits for it.
engine::Routine ExampleWind::Blow() {
    std::vector<Slot*> row;
    FieldAssistant::Main().GetSlots([](Slot& slot) { return IsInTheWind(slot); }, row);
    match3::Show::Sound("Conveyor_Move");
    for (std::size_t i = 1; i < row.size(); ++i) {
        match3::AnimationAssistant::SwapTwoItemNow(row[i - 1]->GetChip(), row[i]->GetChip());
    }
    co_await engine::Seconds(0.2);
}

}  // namespace tools
