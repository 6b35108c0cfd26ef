/*
 * Links a cell to its neighbours and passes matches, explosions, boosters and touches on to what
 * lies in it. The links are raw pointers, so cutting one clears it on both cells, and a cell cuts
 * its own before it goes. A match asks the block first and then the piece; a piece that takes it
 * has the four straight neighbours told, unless it has LockMatchNear. Explosions and boosters go
 * the other way round: OnExplode first, and the block only when that took nothing. The step
 * numbers of the last hits keep a match from reaching a cell twice in one step, unless HitAgain is
 * asked for.
 */
#include "match3/board/Slot.h"

#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Time.h"
#include "match3/board/Board.h"
#include "match3/board/SlotForChip.h"
#include "match3/board/SlotGenerator.h"
#include "match3/board/SlotGravity.h"
#include "match3/board/Utils.h"
#include "match3/pieces/Chip.h"

// Data sees through to the value.
template <>
const engine::Type& engine::TypeOf<match3::Watched<bool>>() {
    return TypeOf<bool>();
}

namespace match3 {

FIELDS(Slot, passable, gravity)

// The order in which neighbours hear of a match; Slot::matchSide counts along it.
constexpr std::array straightSidesOffsets{Cell{1, 0}, Cell{0, -1}, Cell{-1, 0}, Cell{0, 1}};

// What GetInstanceLayer answers for a cell without a piece.
constexpr int EmptySlotLayer = 20;

void Slot::WhenCreated() {
    AbilityRoot::WhenCreated();
    slotForChip = Object().Get<SlotForChip>();
    slotGravity = Object().Get<SlotGravity>();
    slotGenerator = Object().Get<SlotGenerator>();
    // Comes last, so that the board gets a cell whose piece holder, gravity and generator can
    // already be asked.
    GetBoard().Enter(*this);
}

void Slot::WhenDestroyed() {
    for (Side side : Utils::allSides) {
        CutLink(side);
    }
    if (HasBoard()) {
        GetBoard().Leave(*this);
    }
}

void Slot::SetCell(Cell cell) {
    x = cell.x;
    y = cell.y;
    Object().SetName(engine::Format("Slot_{0}x{1}", x, y));
}

SlotGenerator* Slot::Generator() const {
    return slotGenerator;
}

void Slot::MoveTo(engine::Vec3 place) {
    Object().SetPosition(place);
    if (Chip* chip = GetChip()) {
        chip->SetHome(place);
        BoardChanges::Note();
    }
}

// --- neighbours

void Slot::Initialize() {
    if (initialized) {
        return;
    }
    // Links first, walls after: linking takes the neighbours from the board without a look at the
    // walls, so a cut made earlier would be undone. Only this cell's own links are written; a
    // neighbour's link back comes from its own Initialize.
    for (Side side : Utils::allSides) {
        SetNearSlot(side, GetBoard().GetNearSlot(x, y, side));
    }
    CutWalledLinks();
    initialized = true;
}

// Needed after a wall is taken away, since SetWall only cuts links and never puts one back. The
// neighbour needs it too, for its link to this cell.
void Slot::ReInitialize() {
    initialized = false;
    Initialize();
}

void Slot::SetNearSlot(Side side, Slot* slot) {
    // The place of Side::Null is never written, so asking for that neighbour gives null.
    if (side != Side::Null) {
        near[static_cast<int>(side)] = slot;
        BoardChanges::Note();
    }
}

void Slot::SetWall(Side side, engine::Component* wall) {
    // A slanted side keeps no wall of its own; such a way is closed by two straight walls.
    if (Utils::SideHorizontal(side) == side || Utils::SideVertical(side) == side) {
        walls[static_cast<int>(side)] = wall;
    }
    CutWalledLinks();
}

// A slanted way is closed where walls meet at its corner.
void Slot::CutWalledLinks() {
    for (Side side : Utils::straightSides) {
        if (HasWall(side)) {
            CutLink(side);
        }
    }
    for (Side side : Utils::slantedSides) {
        // With walls on Right and Bottom the link to BottomRight goes, although either wall alone
        // would leave it.
        if (HasWall(Utils::SideHorizontal(side)) && HasWall(Utils::SideVertical(side))) {
            CutLink(side);
        }
    }
}

void Slot::CutLink(Side side) {
    if (Slot* neighbour = GetNearSlot(side)) {
        neighbour->SetNearSlot(Utils::MirrorSide(side), nullptr);
        SetNearSlot(side, nullptr);
    }
}

// --- layers and piece

void Slot::Put(Immovable& layer, Layer place) {
    layers[static_cast<int>(place)] = &layer;
    layer.slot = this;
    BoardChanges::Note();
}

void Slot::Take(Immovable& layer) {
    for (engine::Ref<Immovable>& there : layers) {
        // Places whose layer is already gone are emptied along the way. The search goes on after a
        // find, so a layer that was put in several places leaves them all.
        if (!there || there == &layer) {
            there = nullptr;
        }
    }
    BoardChanges::Note();
}

bool Slot::HasBlock() const {
    Chip* chip = GetChip();
    return Get(Layer::Block) || (chip && chip->IsBlock());
}

void Slot::SetChip(Chip* chip) {
    if (!slotForChip) {
        engine::Log::Error("I cant have a chip!!! P.S. My name is {0}", Object().Name());
        return;
    }
    slotForChip->SetChip(chip);
}

// --- hits

void Slot::ProcessMatch(Interact::MatchInfo match, SameStep sameStep) {
    if (sameStep == SameStep::Ignore && _lastMatchFrame == engine::Time::Step()) {
        return;
    }
    _lastMatchFrame = engine::Time::Step();
    Immovable* block = Get(Layer::Block);
    if (block && block->ProcessMatchIn(match)) {
        return;
    }
    if (Chip* chip = GetChip()) {
        // Both are read before OnMatch, so the neighbours hear of the id and the lock as they
        // stood before the hit, whatever the hit does to the piece.
        int id = chip->id;
        bool tellsNeighbours = !chip->Has(LockMatchNear);
        if (chip->OnMatch(match) && tellsNeighbours) {
            ProcessMatchNear(id);
        }
    }
    // Reached with or without a piece, but not when the block took the match.
    OnMatch(match);
}

void Slot::ProcessMatchNear(int nearId) {
    std::int64_t now = engine::Time::Step();
    for (int i = 0; i < 4; ++i) {
        // Found by coordinates and not through the links, so a link cut by a wall doesn't keep the
        // neighbour from hearing of the match.
        Cell place = GetCell() + straightSidesOffsets[i];
        Slot* neighbour = GetBoard().GetSlot(place.x, place.y);
        // A neighbour that was matched itself in this step, or was told by another cell, is left
        // out. So a cell between two matched ones hears of it once.
        if (!neighbour || neighbour->_lastMatchFrame == now ||
            neighbour->_lastMatchNearFrame == now) {
            continue;
        }
        neighbour->_lastMatchNearFrame = now;
        Immovable* block = neighbour->Get(Layer::Block);
        if (block && block->ProcessMatchNear(nearId)) {
            continue;
        }
        // The side as the neighbour sees it: for i = 0 it lies to the right, so the match is on
        // its left, (0 + 2) % 4 = 2; for i = 1 it lies below and gets 3, above. Set before
        // OnMatchNear, so that whatever reacts there can read it.
        neighbour->matchSide = (i + 2) % 4;
        neighbour->OnMatchNear(nearId);
    }
}

void Slot::ProcessExplode(Interact::ExplosionInfo explosion) {
    if (!OnExplode(explosion)) {
        if (Immovable* block = Get(Layer::Block)) {
            block->ProcessExplodeIn(explosion);
        }
    }
}

// The type is not looked at: each booster hits the cell as a physical explosion, in the order of
// ProcessExplode, but with an answer whether anything took it.
bool Slot::ProcessBooster(core::BoosterType) {
    Interact::ExplosionInfo blow{Interact::Explosion::Physical};
    if (OnExplode(blow)) {
        return true;
    }
    Immovable* block = Get(Layer::Block);
    return block && block->ProcessExplodeIn(blow);
}

bool Slot::DoExplode(Interact::ExplosionInfo explosion) {
    // Nothing that lies with a block is hit here. When this false comes back through OnExplode,
    // ProcessExplode and ProcessBooster turn to the block itself.
    if (Get(Layer::Block)) {
        return false;
    }
    // Steel is hit along with the piece and its answer is dropped, while jelly is hit here only
    // where no piece lies.
    if (Immovable* steel = Get(Layer::SteelPlate)) {
        steel->ProcessExplodeIn(explosion);
    }
    if (Chip* chip = GetChip()) {
        return chip->OnExplode(explosion);
    }
    Immovable* jelly = Get(Layer::Jelly);
    return jelly && jelly->ProcessExplodeIn(explosion);
}

bool Slot::DoMatchNear(int nearId) {
    Chip* chip = GetChip();
    // Only a friable piece is asked; in all other cases the answer is true.
    return !chip || !chip->friable || chip->OnMatchNear(nearId);
}

// --- touches

void Slot::OnPointerClick(IHandlerVisitor& visitor) {
    if (Immovable* block = Get(Layer::Block)) {
        visitor.OnClick(*block);
    } else {
        OnClick(visitor);
    }
}

void Slot::OnPointerSwap(IHandlerVisitor& visitor, Side side) {
    if (Immovable* block = Get(Layer::Block)) {
        visitor.OnSwap(*block, side);
    } else {
        OnSwap(visitor, side);
    }
}

bool Slot::DoClick(IHandlerVisitor& visitor) {
    if (Chip* chip = GetChip()) {
        chip->OnClick(visitor);
    } else {
        visitor.OnClick(*this);
    }
    return true;
}

bool Slot::DoSwap(IHandlerVisitor& visitor, Side side) {
    if (Chip* chip = GetChip()) {
        chip->OnSwap(visitor, side);
    } else {
        visitor.OnSwap(*this, side);
    }
    return true;
}

// --- looks

static engine::SpriteRenderer* HighlightOf(const engine::SceneObject& slot) {
    engine::SceneObject* light = slot.Child("art/light");
    return light ? light->Get<engine::SpriteRenderer>() : nullptr;
}

void Slot::ShowSelection(float seconds, float delay) {
    if (engine::SpriteRenderer* light = HighlightOf(Object())) {
        light->Object().SetActive(true);
        engine::Tween::Fade(light, 1, seconds).From(0).SetDelay(delay);
    }
}

void Slot::HideSelection(float seconds, float delay) {
    if (engine::SpriteRenderer* light = HighlightOf(Object())) {
        // The fade starts from full, whatever the highlight showed before. The light is switched
        // off only at the end, or the fade would not be seen.
        engine::Tween::Fade(light, 0, seconds).From(1).SetDelay(delay).OnComplete(light, [light] {
            light->Object().SetActive(false);
        });
    }
}

int Slot::GetInstanceLayer() const {
    Chip* chip = GetChip();
    return chip ? chip->GetLayer() : EmptySlotLayer;
}

void Slot::SetInstanceLayer(int) {
    throw std::logic_error("a cell has no layer of its own");
}

AbilityRoot* Slot::GetRoot() const {
    throw std::logic_error("a cell lies on nothing");
}

void Slot::SetRoot(AbilityRoot*) {
    throw std::logic_error("a cell lies on nothing");
}

}  // namespace match3
