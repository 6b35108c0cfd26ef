#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/moves/HintMapper.h"
#include "match3/moves/PowerupMarkers.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/RainbowChip.h"
#include "tools/autoplayer/Bot.h"

// Moves that need no match.

namespace tools {

using match3::Board;
using match3::Bomb;
using match3::FieldAssistant;
using match3::Move;
using match3::SessionAssistant;
using match3::Side;
using match3::Slot;
using match3::Utils;

static Move PowerupMove(const Slot& from, const Slot& to, int id, std::vector<Slot*> hit) {
    const int count = static_cast<int>(hit.size());
    return {.fromX = from.x,
            .fromY = from.y,
            .toX = to.x,
            .toY = to.y,
            .solution = {{.count = count, .id = id, .x = to.x, .y = to.y}, std::move(hit)},
            .potencial = count,
            .powerup = true};
}

static Move BombMove(const Bomb& bomb, const Slot& to) {
    std::vector<Slot*> hit;
    for (match3::Cell way : bomb.GetExplosionMap()) {
        if (Slot* slot = FieldAssistant::Main().GetSlot(to.GetCell() + way)) {
            hit.push_back(slot);
        }
    }
    return PowerupMove(*bomb.GetSlot(), to, -1, std::move(hit));
}

// Some lie in no cell, but inside other pieces.
template <class Powerup>
static std::vector<Powerup*> FindFreePowerups() {
    std::vector<Powerup*> all = FieldAssistant::Main().GetCachedItems<Powerup>();
    std::erase_if(all, [](const Powerup* one) {
        return !one->GetSlot() || SessionAssistant::IsSlotLocked(*one->GetSlot());
    });
    return all;
}

// The neighbours with which its cell can change pieces.
static std::vector<Slot*> FindPartners(const Slot& slot) {
    std::vector<Slot*> partners;
    for (Side side : Utils::straightSides) {
        Slot* other = slot.GetNearSlot(side);
        if (other && SessionAssistant::CanMakeSwap(slot.x, slot.y, other->x, other->y)) {
            partners.push_back(other);
        }
    }
    return partners;
}

Bot::Moves Bot::FindBombMoves() {
    const std::vector<Bomb*> bombs = FindFreePowerups<Bomb>();
    Moves moves;
    for (const Bomb* bomb : bombs) {
        moves.push_back(BombMove(*bomb, *bomb->GetSlot()));
    }
    for (const Bomb* bomb : bombs) {
        for (const Slot* partner : FindPartners(*bomb->GetSlot())) {
            moves.push_back(BombMove(*bomb, *partner));
        }
    }
    return moves;
}

static std::vector<Slot*> FindCellsOf(int id) {
    std::vector<Slot*> cells;
    for (const match3::Chip* chip : FieldAssistant::Main().allChips) {
        if (chip->id == id && chip->GetSlot()) {
            cells.push_back(chip->GetSlot());
        }
    }
    return cells;
}

Bot::Moves Bot::FindRainbowMoves() {
    Moves moves;
    for (const match3::RainbowChip* rainbow : FindFreePowerups<match3::RainbowChip>()) {
        for (const Slot* partner : FindPartners(*rainbow->GetSlot())) {
            const int id = partner->GetChip()->id;
            moves.push_back(PowerupMove(*rainbow->GetSlot(), *partner, id, FindCellsOf(id)));
        }
    }
    return moves;
}

// --- what remains when there is no match

static void FindSlides(const Slot& empty, Bot::Moves& moves) {
    using Family = match3::HintMapper::Family;
    for (Family family : {Family::ThreeLine, Family::Square4, Family::MiniCross}) {
        for (const match3::ChipMapMarker& shape : match3::HintMapper::MarkersOf(family)) {
            if (shape.Match(empty.x, empty.y, FieldAssistant::Main())) {
                match3::Cell from = empty.GetCell() + Utils::SideOffset(shape.SwapSide());
                moves.push_back({from.x, from.y, empty.x, empty.y});
            }
        }
    }
}

// A rocket flies over all that lies that way.
static void FindFlights(const Slot& rocket, Bot::Moves& moves) {
    for (Side side : Utils::straightSides) {
        if (const Slot* next = FieldAssistant::Main().GetNearSlot(rocket.x, rocket.y, side)) {
            moves.push_back({rocket.x, rocket.y, next->x, next->y});
        }
    }
}

Bot::Moves Bot::FindOtherMoves() {
    const Board& field = FieldAssistant::Main();
    Moves moves;
    for (const Slot* slot : field.allSlots) {
        if (!slot->GetChip()) {
            FindSlides(*slot, moves);
        }
    }
    for (const Slot* slot : field.allSlots) {
        if (FindPowerup(slot->x, slot->y, field, match3::Chip::PowerupType::SwapRocket)) {
            FindFlights(*slot, moves);
        }
    }
    return moves;
}

}  // namespace tools
