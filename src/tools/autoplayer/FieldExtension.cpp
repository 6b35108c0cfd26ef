#include "tools/autoplayer/FieldExtension.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/covers/BlockAbility.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/RainbowChip.h"

namespace tools {

using match3::Board;
using match3::Bomb;
using match3::RainbowChip;

bool FieldExtension::PowerupsOnField(const Board& field) {
    return field.HasCachedItems<RainbowChip>() || field.HasCachedItems<Bomb>();
}

template <class Powerup>
static void FindFree(const Board& field, std::vector<match3::Chip*>& found) {
    for (Powerup* chip : field.GetCachedItems<Powerup>()) {
        const match3::Slot* slot = chip->GetSlot();
        if (slot && !slot->Get(match3::Layer::Block) && chip->EmptyAbilityList() &&
            !slot->GetAbility<match3::HoneyAbility>() &&
            !slot->GetAbility<match3::BlockAbility>()) {
            found.push_back(chip);
        }
    }
}

void FieldExtension::SetRainbowsForActivate(const Board& field, std::vector<match3::Chip*>& found) {
    FindFree<RainbowChip>(field, found);
}

void FieldExtension::SetBombsForActivate(const Board& field, std::vector<match3::Chip*>& found) {
    FindFree<Bomb>(field, found);
}

}  // namespace tools
