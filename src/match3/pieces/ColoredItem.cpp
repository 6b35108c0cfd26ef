#include "match3/pieces/ColoredItem.h"

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(ColoredItem)

static const KnownPiece flower({.name = "ColoredItem", .inCells = {ChipType::ColoredItem}});
static const PieceLetter flowerLetter(
    "W", "ColoredItem", "flower that counts as a fruit",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(ChipType::ColoredItem);
        cell.coloredItemTargetColors = engine::Format("{0}", colour);
    },
    [](const Chip& chip) { return static_cast<const ColoredItem&>(chip).TargetColor(); });

constexpr int Petals = 5;
constexpr double TIME_OUT = 0.05;  // seconds from one petal to the next

void ColoredItem::Initialize(const CellData* cell) {
    _currentIndex = 0;
    _colorEnumeration.clear();
    for (const std::string& word : engine::Split(cell ? cell->coloredItemTargetColors : "0", ',')) {
        _colorEnumeration.push_back(engine::ParseNumber<int>(word).value_or(0));
    }
    for (int petal = 0; petal < Petals; ++petal) {
        ShowPetal(petal);
    }
    MatchAs(TargetColor());
}

void ColoredItem::MatchAs(int colour) {
    id = colour;
    BoardChanges::Note();
}

void ColoredItem::ShowPetal(int petal) {
    BoardArt::Show(*this, SpriteListResource::Get("ColoredItemResource", TargetColor()),
                   engine::Format("art/petal{0}", petal));
}

void ColoredItem::CollectColor() {
    SessionAssistant::Collect(ChipType::ColoredItem, *this, Constants::COLORED_ITEM_COLLECT_EFFECT);
}

// A hit in the middle of a turn ends that at once.
bool ColoredItem::ChangeColor() {
    if (_currentIndex >= ColourCount()) {
        return false;
    }
    if (turning.IsRunning()) {
        turning.Stop();
        EndTurn();
    }
    Show::Sound(Constants::FLOWER_COLOR_CHANGE);
    ++_currentIndex;
    MatchAs(-1);
    Set(Matching);
    if (_currentIndex < ColourCount()) {
        turning = Turn().Start();
    } else {
        FadeOut().Start();
    }
    return true;
}

engine::Routine ColoredItem::Turn() {
    BusyHold busy = SessionAssistant::processing.Take("flower");
    for (int petal = 0; petal < Petals; ++petal) {
        ShowPetal(petal);
        co_await engine::Seconds(TIME_OUT);
    }
    EndTurn();
}

void ColoredItem::EndTurn() {
    for (int petal = 0; petal < Petals; ++petal) {
        ShowPetal(petal);
    }
    CollectColor();
    Set(Matching, false);
    MatchAs(TargetColor());
}

engine::Routine ColoredItem::FadeOut() {
    BusyHold busy = SessionAssistant::processing.Take("flower");
    CollectColor();
    for (int petal = 0; petal < Petals; ++petal) {
        ShowPetal(petal);
        co_await engine::Seconds(TIME_OUT);
    }
    engine::Ref<Slot> slot = GetSlot();
    ParentRemove();
    Object().Destroy();
    EventManager::Notify(&IColorBottleDestroyHandler::OnBottleDestroy, slot);
}

bool ColoredItem::DoMatch(Interact::MatchInfo) {
    ChangeColor();
    return true;
}

bool ColoredItem::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        ChangeColor();
    }
    return true;
}

}  // namespace match3
