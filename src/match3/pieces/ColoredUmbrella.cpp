#include "match3/pieces/ColoredUmbrella.h"

#include "engine/base/Format.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/ChipCreator.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(ColoredUmbrella)

static const KnownPiece umbrella({.name = "ColoredUmbrella",
                                  .inCells = {ChipType::ColoredUmbrella},
                                  .drawn = {ChipType::ColoredUmbrella},
                                  .wanted = {ChipType::ColoredUmbrella},
                                  .takes = TakesCovers::IceAndRope,
                                  .born = Born::InCell});
static const PieceLetter umbrellaLetter(
    "U", "ColoredUmbrella", "closed umbrella",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(ChipType::ColoredUmbrella);
        cell.fruit = colour;
    },
    [](const Chip& chip) { return static_cast<const ColoredUmbrella&>(chip).Colour(); });

void ColoredUmbrella::Initialize(const CellData* cell) {
    _stage = cell ? cell->hp : Closed;
    _color = cell ? cell->fruit : ChipCreator::GetRandomColour();
    ShowStage();
}

void ColoredUmbrella::ShowStage() {
    BoardArt::Show(*this, SpriteListResource::Get(
                              _stage == Closed ? "ClosedUmbrellas" : "OpenUmbrellas", _color));
}

void ColoredUmbrella::Attack() {
    if (_stage == Closed) {
        _stage = Open;
        Show::Sound(Constants::UMBRELLA_OPEN);
        Show::Clip(*this, "ChipChange");
        ShowStage();
    } else if (_stage == Open) {
        _stage = Collected;
        GoToGoal();
    }
}

void ColoredUmbrella::GoToGoal() {
    SessionAssistant::Collect(id, *this,
                              engine::Format("ColoredUmbrellaCollectEffect_{0}", _color));
    Object().Destroy();
}

void ColoredUmbrella::WhenDestroyed() {
    SetDestroing();
    EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, GetSlot());
    Chip::WhenDestroyed();
}

// Covers on it hear of its own colour alone.
bool ColoredUmbrella::OnMatchNear(int nearId) {
    return nearId == _color && Chip::OnMatchNear(nearId);
}

bool ColoredUmbrella::DoMatchNear(int) {
    Attack();
    return true;
}

bool ColoredUmbrella::DoMatch(Interact::MatchInfo) {
    Attack();
    return true;
}

bool ColoredUmbrella::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack();
    }
    return true;
}

}  // namespace match3
