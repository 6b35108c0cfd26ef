#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/RainbowChip.h"
#include "tools/autoplayer/Bot.h"
#include "tools/autoplayer/FieldExtension.h"

// Power-ups out of nothing, and what they do to a board.

namespace tools {

using match3::Board;
using match3::FieldAssistant;
using match3::SessionAssistant;

static void SetOff(match3::Chip& chip) {
    SessionAssistant::RaiseEventCount();
    Board& field = FieldAssistant::Main();
    if (match3::Slot* slot = field.GetRandomSlotToReplaceChip(match3::Pieces::PlainOnly)) {
        chip.prevSlot = &slot->Holder();  // as if it had been swapped
    }
    chip.Set(match3::LockDestroy, false);
    if (dynamic_cast<match3::RainbowChip*>(&chip)) {
        chip.Collect(field.GetMaxCountId(), nullptr);
    } else {
        chip.DestroyChip(match3::Chip::Notify::Yes);
    }
}

// One goes off, or there are new ones. False when neither is possible.
bool Bot::Blast() {
    if (const std::optional<Swap> blast = SetOffPowerup()) {
        run.moves.push_back(*blast);
        return true;
    }
    return MakeBombs();
}

void Bot::ChoosePowerups() {
    const Board& field = FieldAssistant::Main();
    if (FieldExtension::PowerupsOnField(field)) {
        std::vector<match3::Chip*> found;
        FieldExtension::SetRainbowsForActivate(field, found);
        if (found.empty()) {
            FieldExtension::SetBombsForActivate(field, found);
        }
        m_PoverUps.assign(found.begin(), found.end());
    }
}

// Until the board is busy with one of them, which costs a move. None when it stays at rest.
std::optional<Bot::Swap> Bot::SetOffPowerup() {
    ChoosePowerups();
    for (const engine::Ref<match3::Chip>& chip : m_PoverUps) {
        if (!chip || !chip->GetSlot()) {
            continue;
        }
        const match3::Cell cell = chip->GetSlot()->GetCell();
        SetOff(*chip);
        if (!SessionAssistant::CanIWait()) {
            SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
            return Swap{cell, cell};
        }
    }
    return {};
}

// False when no piece could become one.
bool Bot::MakeBombs() {
    engine::Random& random = engine::Random::Rules();
    constexpr int Most = 3;
    bool any = false;
    for (int made = 0; made < random.Range(1, Most + 1); ++made) {
        const int radius = random.Range(1, Most + 1);
        any |= FieldAssistant::Main().ReplaceRandomChipToPowerup(
                   radius, match3::Pieces::PlainOnly) != nullptr;
    }
    return any;
}

}  // namespace tools
