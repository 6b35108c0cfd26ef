/*
 * Lays one box over a square of cells, closes its windows as their colours are matched nearby, and
 * blows up the board when none is left. Place() puts the same box as an ability on a dummy in each
 * cell, then Initialize() sets up the windows. OnMatchNear() empties activeSectors, and the last
 * colour hands ExplosionRoutine() to AfterMove. _slots is shared by all of this: its first cell is
 * the centre of the explosion, and the whole list is banned as a target at the start and released
 * in WhenDestroyed().
 */
#include "match3/pieces/ExplodingBox.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/DummyChip.h"
#include "match3/pieces/ExplodingBoxSector.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/powerups/Blast.h"

namespace match3 {

FIELDS(ExplodingBox)

static const KnownPiece explodingBox({.inCells = {ChipType::ExplodingBox},
                                      .place = ExplodingBox::Place});
static const PieceLetter explodingBoxLetter("Ex", "ExplodingBox",
                                            "exploding box over four cells, the upper left one",
                                            [](CellData& cell) {
                                                cell.id = static_cast<int>(ChipType::ExplodingBox);
                                                cell.explodingBoxColors.values = {0, 1, 2, 3};
                                            });

constexpr int Size = 2;  // cells across and down
constexpr int SmallestForm = 4, LargestForm = 6;

// --- on a new board

void ExplodingBox::Place(Slot& corner, const CellData& cell) {
    // A cell with no hits left asks for no box, so its four cells stay as they are.
    auto* made =
        cell.hp > 0 ? ContentAssistant::GetItem<ExplodingBox>(Constants::EXPLODING_BOX) : nullptr;
    if (!made) {
        return;
    }
    const std::vector<Slot*> area = FieldAssistant::Main().GetArea(corner, Size, Size);
    if (area.size() < Size * Size) {
        engine::Log::Error("The exploding box at {0} {1} has too little room", corner.x, corner.y);
    }
    // Each cell goes in at the front, which turns the order of GetArea() round: its last cell ends
    // up as _slots[0], where the explosion starts.
    for (Slot* there : area) {
        DummyChip::Place(*there, *made, DummyChip::Solid::Yes);
        made->_slots.insert(made->_slots.begin(), there);
    }
    made->Initialize(cell.explodingBoxColors.values);
}

void ExplodingBox::Initialize(const std::vector<int>& colours) {
    constexpr float HalfCell = Board::slotOffset / 2;
    Object().SetPosition(engine::Vec2(HalfCell, -HalfCell));
    // The form picks the art by the length of the list, repeats included: two colours still use
    // form 4, seven use form 6.
    form = std::clamp(static_cast<int>(colours.size()), SmallestForm, LargestForm);
    BoardArt::SetVisible(*this, true, engine::Format("art/form{0}", form));
    for (int colour : colours) {
        // A repeated colour gets no second window, so one match closes exactly one. {0, 1, 1, 2}
        // gives the windows 0, 1 and 2 at the indices 0, 1 and 2.
        if (!engine::FindIn(activeSectors, colour, &Window::colour)) {
            const int index = static_cast<int>(activeSectors.size());
            activeSectors.push_back({colour, index});
            if (ExplodingBoxSector* sector = SectorOf(index)) {
                sector->Initialize(colour);
            }
        }
    }
    // The ban needs the level's logic, so without it the call waits for the start of the session.
    if (SessionAssistant::Logic()) {  // it comes into a level that is played
        OnSessionStart();
    } else {
        SessionAssistant::OnSessionStart.Add(this, &ExplodingBox::OnSessionStart);
    }
}

ExplodingBoxSector* ExplodingBox::SectorOf(int index) const {
    const engine::SceneObject* art =
        Object().Child(engine::Format("art/form{0}/sector{1}", form, index));
    return art ? art->Get<ExplodingBoxSector>() : nullptr;
}

// Nobody aims at its cells.
void ExplodingBox::OnSessionStart() {
    auto* blacklist = SessionAssistant::Logic()->GetMatch3MiniLogic<BlacklistModule>();
    // _banned keeps a second call from banning the cells twice, and tells WhenDestroyed() that
    // there is a ban to lift.
    if (blacklist && !_banned) {
        _banned = true;
        std::ranges::for_each(_slots, [&](const auto& slot) { blacklist->Ban(slot); });
    }
}

// --- matches beside it

bool ExplodingBox::OnMatchNear(int nearId) {
    // A colour without an open window changes nothing. This also covers matches after the last
    // window has closed, so the explosion isn't ordered a second time.
    const Window* window = engine::FindIn(activeSectors, nearId, &Window::colour);
    if (!window) {
        return true;
    }
    if (ExplodingBoxSector* sector = SectorOf(window->index)) {
        sector->DisableSector();
    }
    Show::Sound(Constants::GENERATOR_TILES_SOUND);
    Show::Clip(*this, "attack");
    // Erasing moves the later windows forward, which is why each keeps its own index. With {0, 1,
    // 2, 3}, after a match of 2 the window of 3 stands third but still finds sector 3. The pointer
    // found above is stale from here on.
    std::erase_if(activeSectors, [nearId](const Window& one) { return one.colour == nearId; });
    if (activeSectors.empty()) {
        AfterMove::Once(*this, &ExplodingBox::ExplosionRoutine);
    }
    return true;
}

// --- its end

engine::Routine ExplodingBox::ExplosionRoutine() {
    constexpr double SecondsBefore = 0.4, SecondsToSwell = 0.37, SecondsOfRest = 0.3;
    constexpr int CellsAtOnce = 11;
    SessionAssistant::RaiseEventCount();
    co_await engine::Seconds(SecondsBefore);
    Show::Clip(*this, "ExplodingBoxDestroy");
    co_await engine::Seconds(SecondsToSwell);
    Show::Sound(Constants::BombCrushSounds[3]);
    Show::Effect(Constants::BombCrushEffects[3], Object().WorldPosition());
    BoardArt::SetVisible(*this, false);
    // This comes before the hits because each of them names _slots[0] as the cell it spreads from.
    CheckPlaid();
    int hit = 0;
    for (engine::Ref<Slot>& slot : Blast::NearestFirst(_slots[0]->GetCell())) {
        slot->ProcessExplode({});
        Blast::TellActivation(_slots[0], slot);
        // The hits are spread over steps: after the 11th, 22nd and so on the routine waits for the
        // next one, so the blast runs outward and the work isn't done at one go.
        if (++hit % CellsAtOnce == 0) {
            co_await engine::NextStep();
        }
    }
    co_await engine::NextStep();
    co_await engine::Seconds(SecondsOfRest);
    RemoveBox();
}

// A blanket under any of its cells runs on from there.
void ExplodingBox::CheckPlaid() const {
    for (const engine::Ref<Slot>& slot : _slots) {
        // The first cell is looked at anew for each slot, so the calls stop as soon as it has a
        // blanket itself.
        if (!_slots[0]->Get(Layer::Plaid) && slot->Get(Layer::Plaid)) {
            Blast::TellActivation(slot, _slots[0]);
        }
    }
}

void ExplodingBox::RemoveBox() {
    for (const engine::Ref<Slot>& slot : _slots) {
        // The listeners are told of each cell before Vanish() frees them.
        EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, slot);
        EventManager::Notify(&IJellyEventHandler::OnChipDestroy, slot);
    }
    Vanish();
}

void ExplodingBox::WhenDestroyed() {
    LevelLogic* level = SessionAssistant::Logic();
    auto* blacklist = level ? level->GetMatch3MiniLogic<BlacklistModule>() : nullptr;
    // Without a level there is no blacklist left to clean up, and a box that was never banned has
    // nothing to take back.
    if (blacklist && _banned) {
        std::ranges::for_each(_slots, [&](const auto& slot) { blacklist->Unban(slot); });
    }
    Cover::WhenDestroyed();
}

}  // namespace match3
