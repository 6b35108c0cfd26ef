#include "match3/board/Board.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/SlotForChip.h"
#include "match3/board/SlotGenerator.h"
#include "match3/board/SlotGravity.h"
#include "match3/board/Utils.h"
#include "match3/covers/Transporter.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(Board)

// --- time

void Board::MovePieces() {
    if (atRest.IsStillTrue()) {
        return;
    }
    if (!BoardChanges::AreTrusted()) {
        awakePieces.WakeAll();
    }
    bool goesOn = SessionAssistant::gravity > 0;
    awakePieces.Each([&goesOn](Chip& chip) {
        const bool rests = chip.Rests();
        if (!rests && !chip.Gone()) {
            goesOn = chip.EachBoardStep() || goesOn;
        }
        return !rests;
    });
    if (!goesOn && SessionAssistant::gravity == 0) {
        atRest.Remember();
    }
}

void Board::MakeNewPieces() {
    if (!freeCells.MayBeAny()) {
        return;
    }
    for (SlotGenerator* generator : allSlotGenerators) {
        generator->Try();
    }
}

// Column by column, each from the bottom, so that a whole column moves in one step.
void Board::LetPiecesFall() {
    if (stopGravity || settled.IsStillTrue()) {
        return;
    }
    settled.Remember();  // unless a piece finds another cell now
    if (!freeCells.Find(field)) {
        return;
    }
    for (int x = 0; x < Width(); ++x) {
        for (int y = freeCells.NextToFall(x, 0); y < Height(); y = freeCells.NextToFall(x, y + 1)) {
            if (Slot* slot = GetSlot(x, y)) {
                slot->Gravity().GravityReaction();
            }
        }
    }
}

void Board::FindLostPieces() {
    if (searched.IsStillTrue() || !settled.IsStillTrue()) {
        return;
    }
    searched.Remember();
    for (const Chip* chip : allChips) {
        if (chip->IsLost()) {
            ++FieldAssistant::lostPieces;
            engine::Log::Error("{0} lies in no cell, and nobody carries it", chip->Object().Name());
        }
    }
}

// --- what is where

Slot* Board::GetNearSlot(int x, int y, Side side) const {
    return GetSlot(Cell{x, y} + Utils::SideOffset(side));
}

bool Board::IsSlotNear(const Slot& one, const Slot& other) {
    return std::abs(one.x - other.x) + std::abs(one.y - other.y) == 1;
}

std::vector<engine::Ref<Slot>> Board::GetLine(const Slot& from, Side side) const {
    std::vector<engine::Ref<Slot>> line;
    const Cell way = Utils::SideOffset(side);
    for (Cell cell = from.GetCell() + way; field.Contains(cell.x, cell.y); cell = cell + way) {
        if (Slot* slot = GetSlot(cell)) {
            line.emplace_back(slot);
        }
    }
    return line;
}

std::vector<Slot*> Board::GetArea(const Slot& corner, int width, int height) const {
    std::vector<Slot*> area;
    for (int x = corner.x + width - 1; x >= corner.x; --x) {
        for (int y = corner.y - height + 1; y <= corner.y; ++y) {
            if (Slot* slot = GetSlot(x, y)) {
                area.push_back(slot);
            }
        }
    }
    return area;
}

Chip* Board::GetChip(int x, int y) const {
    Slot* slot = GetSlot(x, y);
    return slot ? slot->GetChip() : nullptr;
}

int Board::GetTransporters(const Slot& slot) const {
    const Transporter* belt = slot.Get<Transporter>();
    return belt ? belt->TransportId : 0;
}

CellData& Board::GetCell(const Slot& slot) {
    return GetCell(slot.x, Height() - 1 - slot.y);
}

engine::Vec2 Board::PlaceOf(int x, int y) const {
    return Object().Position().Flat() + PlaceInside(x, y);
}

engine::Vec2 Board::PlaceInside(int x, int y) const {
    return engine::Vec2(static_cast<float>(2 * (x + scrolled) - Width() + 1),
                        static_cast<float>(2 * y - Height() + 1)) *
           (slotOffset / 2);
}

Slot* Board::SlotAt(engine::Vec2 place) const {
    engine::Vec2 fromCorner = (place - PlaceOf(0, 0)) / slotOffset;
    return GetSlot(static_cast<int>(std::floor(fromCorner.x + 0.5f)),
                   static_cast<int>(std::floor(fromCorner.y + 0.5f)));
}

// --- all of a kind

void Board::CacheItem(engine::Component& item) {
    allOther[&item.GetType()].push_back(&item);
}

void Board::RemoveCachedItem(engine::Component& item) {
    auto found = allOther.find(&item.GetType());
    if (found != allOther.end()) {
        std::erase(found->second, &item);
    }
}

int Board::GetCachedItemsCount(const engine::Type& type) const {
    auto found = allOther.find(&type);
    return found == allOther.end() ? 0 : static_cast<int>(found->second.size());
}

void Board::Enter(Slot& slot) {
    allSlots.push_back(&slot);
}

void Board::Leave(Slot& slot) {
    std::erase(allSlots, &slot);
    std::ranges::replace(field.slots, &slot, nullptr);
}

void Board::Enter(Chip& chip) {
    allChips.push_back(&chip);
    awakePieces.Add(chip);
    CacheItem(chip);
    BoardChanges::Note();
}

void Board::Leave(Chip& chip) {
    std::erase(allChips, &chip);
    awakePieces.Remove(chip);
    RemoveCachedItem(chip);
    BoardChanges::Note();
}

void Board::KeepWithOthers(Chip& chip) {
    if (chip.Object().Parent() != chipFolder) {
        chip.Object().SetParent(chipFolder);
    }
}

// --- choices

void Board::GetSlots(const SlotTest& condition, std::vector<Slot*>& found) const {
    if (!condition) {
        throw std::invalid_argument("GetSlots needs a condition");
    }
    std::ranges::copy_if(allSlots, std::back_inserter(found),
                         [&](Slot* slot) { return condition(*slot); });
}

Slot* Board::GetRandomSlot(const SlotTest& filter, const SlotTest& condition) const {
    std::vector<Slot*> left;
    GetSlots(filter, left);
    while (!left.empty()) {
        int index = engine::Random::Rules().Range(0, static_cast<int>(left.size()));
        if (condition(*left[index])) {
            return left[index];
        }
        left.erase(left.begin() + index);
    }
    return nullptr;
}

int Board::GetMaxCountId(const std::vector<int>* ignoreList) const {
    std::array<int, 7> counts{};
    for (const Chip* chip : allChips) {
        const Slot* slot = chip->GetSlot();
        bool counted = chip->id >= 0 && chip->id < static_cast<int>(counts.size()) && slot &&
                       !chip->Has(LockMatch) && !slot->Has(LockMatch);
        if (counted && !(ignoreList && std::ranges::count(*ignoreList, chip->id))) {
            ++counts[chip->id];
        }
    }
    auto most = std::ranges::max_element(counts);
    if (ignoreList && *most == 0) {
        return GetMaxCountId();
    }
    return static_cast<int>(most - counts.begin());
}

Slot* Board::GetRandomSlotToReplaceChip(Pieces pieces, const SlotTest& condition, Belts belts,
                                        const SlotTest& neighbour) const {
    auto mayBeReplaced = [&](Slot& slot) {
        return SessionAssistant::CanReplaceChip(slot, pieces, belts) &&
               (!condition || condition(slot));
    };
    auto hasNeighbour = [&](Slot& slot) {
        constexpr std::array order{Side::Left, Side::Right, Side::Top, Side::Bottom};
        return !neighbour || std::ranges::any_of(order, [&](Side side) {
            Slot* beside = slot.GetNearSlot(side);
            return beside && neighbour(*beside);
        });
    };
    return GetRandomSlot([](Slot&) { return true; },
                         [&](Slot& slot) { return mayBeReplaced(slot) && hasNeighbour(slot); });
}

}  // namespace match3
