/*
 * Brings lizards onto the board, lifts them after each move and lets those at the top fly away.
 * Two routines run after every move: Rise() notes who is already at the top and moves the others
 * up, then ComeAndGo() bears new ones and reads that note to see who leaves. The time of the next
 * birth is kept as a number of moves left, movesToBorn, which has to follow each change of the
 * move counter. While _failed is set both routines leave the board as it is, until
 * MoveLizardsDown() or ResetAll() clears it.
 */
#include "match3/levels/mechanics/LizardMiniLogic.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/motion/Tween.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/LizardHole.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/BallonChip.h"

namespace match3 {

FIELDS(LizardMiniLogic)
METHODS(LizardMiniLogic, ForceFailLevel)

static const KnownMechanic lizards(
    {.name = "Lizards",
     .type = LizardMiniLogic::StaticType,
     .isWanted = [](const FieldData& level) { return level.lizardSettings.maxOnField > 0; },
     .place = 6});

// Leaves out lizards that are being destroyed or have no cell, so callers may use GetSlot()
// without a check. The list is a copy and stays whole while pieces are hidden or moved.
static std::vector<BallonChip*> Lizards() {
    std::vector<BallonChip*> all = FieldAssistant::Main().GetCachedItems<BallonChip>();
    std::erase_if(all, [](const BallonChip* one) { return one->IsDestroing() || !one->GetSlot(); });
    return all;
}

static int CountLizards() {
    return static_cast<int>(Lizards().size());
}

void LizardMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    _complete = true;  // their goal decides
    settings = data.lizardSettings;
    bornCount = countAfterBirth = CountLizards();
    ScheduleBirth(settings.bornMovesCount);
    // Has to come after ScheduleBirth(), which clears the flag.
    wasBornOnLastMoves = bornCount > 0;  // the next one waits as after any other birth
    SessionAssistant::OnMovesCountWasChanged.Add(this, &LizardMiniLogic::MovesChanged);
    AfterMove::Always(*this, Turn::Lizards, Moves::Each, &LizardMiniLogic::Rise);
    AfterMove::Always(*this, Turn::Spawners, Moves::Each, &LizardMiniLogic::ComeAndGo);
}

void LizardMiniLogic::ResetAll() {
    LevelMiniLogic::ResetAll();
    // The base has just cleared it, and lizards must not hold up the win.
    _complete = true;
    bornCount = countAfterBirth = 0;
    ScheduleBirth(settings.bornMovesCount);
}

void LizardMiniLogic::ScheduleBirth(int moves) {
    wasBornOnLastMoves = false;
    // With 20 moves left and a wait of 3 this gives 17: the birth is due once 17 or fewer are
    // left.
    movesToBorn = SessionAssistant::MovesCount() - moves;
}

// More moves don't make the next one come later.
void LizardMiniLogic::MovesChanged(int before, int now) {
    // An ordinary move lowers the counter by one and brings the birth nearer. Any other change
    // shifts the birth with it: 10 left and due at 7, then 5 moves are added, so it is due at 12
    // and still three moves away.
    if (now != before - 1) {
        movesToBorn += now - before;
    }
}

// --- they rise

namespace {

struct Climb {
    engine::Ref<Chip> lizard;
    engine::Ref<Slot> goal;
    engine::Ref<Chip> sinks;  // null: the cell is empty
};

bool MayLeave(const Slot& slot, const Chip& chip) {
    return !SessionAssistant::IsSlotLocked(slot) && !slot.Has(LockGravity) &&
           !chip.Has(LockGravity) && !chip.IsDestroing();
}

// Below another lizard it waits.
bool GivesWay(const Slot& above) {
    const Chip* chip = above.GetChip();
    return !SessionAssistant::IsSlotLocked(above, Belts::Avoided) && !above.Has(LockGravity) &&
           (!chip || (MayLeave(above, *chip) && !dynamic_cast<const BallonChip*>(chip)));
}

// Finds all climbs before anything moves. Of two lizards in a column only the upper one may climb,
// since GivesWay() refuses a cell with a lizard in it, so no climb aims at a cell that another
// lizard is just leaving.
std::vector<Climb> FindClimbs() {
    std::vector<Climb> climbs;
    for (BallonChip* lizard : Lizards()) {
        const Slot& slot = *lizard->GetSlot();
        Slot* above = slot.GetNearSlot(Side::Top);
        const bool isHeld = lizard->Has(LockSwap) || slot.Has(LockSwap) || !MayLeave(slot, *lizard);
        if (above && !isHeld && GivesWay(*above)) {
            climbs.push_back({lizard, above, above->GetChip()});
        }
    }
    return climbs;
}

}  // namespace

engine::Routine LizardMiniLogic::Rise() {
    constexpr float SwapDuration = 0.2f;
    const std::vector<Climb> climbs = FindClimbs();
    // Noted before the early return and before anyone climbs. A lizard that reaches the top now is
    // not in the list, so it stays there until the next move.
    onTop.clear();
    for (BallonChip* lizard : Lizards()) {
        if (!lizard->GetSlot()->GetNearSlot(Side::Top)) {
            onTop.emplace_back(lizard);
        }
    }
    if (_failed || climbs.empty()) {
        co_return;
    }
    Show::Sound(Constants::BALLOON_MOVE);
    std::vector<HeldLocks> sliding;  // else they would fall back meanwhile
    for (const Climb& climb : climbs) {
        sliding.emplace_back(*climb.lizard, SwappingAnim);
        if (climb.sinks) {
            sliding.emplace_back(*climb.sinks, SwappingAnim);
        }
        // Read before the lizard's tween starts, because the sinking piece has to end where the
        // lizard began.
        const engine::Vec3 from = climb.lizard->Object().Position();
        engine::Tween::Move(climb.lizard, climb.goal->Object().Position(), SwapDuration);
        engine::Tween::Move(climb.sinks, from, SwapDuration);
    }
    co_await engine::Seconds(SwapDuration);
    // So far only the objects have slid; the cells still hold their old pieces. The locks are let
    // go first, then the pieces change cells for good.
    sliding.clear();
    for (const Climb& climb : climbs) {
        if (climb.sinks) {
            AnimationAssistant::SwapTwoItemNow(climb.lizard, climb.sinks);
            climb.sinks->SettleAtOnce();
        } else {
            climb.goal->SetChip(climb.lizard);
        }
        climb.lizard->SettleAtOnce();
    }
    SessionAssistant::RaiseEventCount();
}

// --- they come

engine::Routine LizardMiniLogic::ComeAndGo() {
    if (_failed) {
        co_return;
    }
    BearIfDue();
    for (BallonChip* lizard : Lizards()) {
        const Slot& slot = *lizard->GetSlot();
        // It must have been at the top before this move's rise and still be there, with no cell
        // further up in its line.
        if (std::ranges::count(onTop, lizard, &engine::Ref<BallonChip>::Get) > 0 &&
            !slot.GetNearSlot(Side::Top) &&
            FieldAssistant::Main().GetLine(slot, Side::Top).empty()) {
            FlyAway(*lizard);
        }
    }
}

void LizardMiniLogic::BearIfDue() {
    const int there = CountLizards();
    if (bornCount >= settings.lizardLevelTarget || there >= settings.maxOnField) {
        return;
    }
    // Decided on the first call after a birth that finds room. Born with 15 left and a wait of 3:
    // at 14, if none has gone, the one move already played is taken off and 14 - 2 = 12. If one
    // has gone the full wait starts now, 14 - 3 = 11.
    if (wasBornOnLastMoves) {
        const bool oneHasGone = there < countAfterBirth;
        ScheduleBirth(settings.reBornMovesCount - (oneHasGone ? 0 : 1));
    }
    // If no hole lets one out, the flag stays false and movesToBorn stands, so the next move tries
    // again. The count keeps both limits: with 3 allowed, 1 there, a target of 5 and 4 born,
    // min(2, 1) lets one come.
    if (SessionAssistant::MovesCount() <= movesToBorn) {
        AddLizardOnField(
            std::min(settings.maxOnField - there, settings.lizardLevelTarget - bornCount));
    }
}

// A lizard in a hole keeps the extra ones closed too.
void LizardMiniLogic::AddLizardOnField(int count) {
    const Board& field = FieldAssistant::Main();
    std::vector<LizardHole*> holes = field.GetCachedItems<LizardHole>();
    const bool isTaken = std::ranges::any_of(holes, [](const LizardHole* hole) {
        return dynamic_cast<const BallonChip*>(hole->GetChip()) != nullptr;
    });
    // The extra holes get a turn only if the ordinary ones have borne nothing and none of them had
    // a lizard in it beforehand.
    if (BearFrom(holes, count) == 0 && !isTaken) {
        std::vector<LizardHole*> extra;
        std::ranges::copy(field.GetCachedItems<ExtraLizardHole>(), std::back_inserter(extra));
        BearFrom(extra, count);
    }
    countAfterBirth = CountLizards();
}

// Each hole has one try. Answers how many have come.
int LizardMiniLogic::BearFrom(std::vector<LizardHole*> holes, int count) {
    int born = 0;
    for (int i = 0; i < count && !holes.empty(); ++i) {
        // Drawn from the random source of the rules, and before the hole is tested, so a hole that
        // refuses uses up a draw and one of the count tries as well.
        const int drawn = engine::Random::Rules().Range(0, static_cast<int>(holes.size()));
        born += Bear(*holes[drawn]) ? 1 : 0;
        holes.erase(holes.begin() + drawn);
    }
    return born;
}

bool LizardMiniLogic::Bear(const LizardHole& hole) {
    Slot& slot = *hole.slot;
    Chip* chip = slot.GetChip();
    const LevelLogic* level = SessionAssistant::Logic();
    // All refusals come before the old piece is hidden, so a cell that may not be changed keeps
    // what it has.
    if (slot.Has(LockReplace) || SessionAssistant::IsSlotLocked(slot) ||
        (chip && (chip->Has(LockReplace) || (level && !level->CanReplaceItem(chip->id))))) {
        return false;
    }
    if (chip) {
        chip->HideChip();
    }
    const int colour =
        hole.color == LizardHole::AnyColour ? ChipSet::GetRandomSimpleChipId() : hole.color;
    Chip* lizard =
        FieldAssistant::Main().GetNew(engine::Format("{0}{1}", Constants::LIZARD, colour), slot);
    if (!lizard) {
        return false;
    }
    lizard->SettleAtOnce();
    Show::Clip(*lizard, Constants::CHIP_BORN_ANIM);
    wasBornOnLastMoves = true;
    ++bornCount;
    return true;
}

// --- they go

void LizardMiniLogic::FlyAway(BallonChip& lizard) {
    constexpr float Far = 20, Seconds = 4;
    // From here on Lizards() leaves it out, so it is no longer counted as being on the board.
    lizard.SetDestroing();
    const engine::Vec3 place = lizard.Object().WorldPosition();
    Show::Fly(engine::Format("{0}{1}", Constants::BALLOON_FLY_EFFECT_PREFIX, lizard.id), place,
              place + engine::Vec3(0, Far), Seconds);
    lizard.HideChip();
    // One that got away doesn't count towards the target: with 5 of 5 born, this makes it 4 and
    // another may come.
    --bornCount;
}

// --- they may lose the level

void LizardMiniLogic::ForceFailLevel() {
    // The flag keeps Fail() from starting twice, until MoveLizardsDown() or ResetAll() clears it.
    if (!_failed) {
        _failed = true;
        Fail().Start();
    }
}

engine::Routine LizardMiniLogic::Fail() {
    SessionAssistant::Main().PauseSession();
    co_await engine::Seconds(0.5);
    co_await EventManager::GetSequence<ICoreTaskLogic>(
        [](ICoreTaskLogic& logic) { return logic.LizzardRunAwayRoutine(); });
}

void LizardMiniLogic::MoveLizardsDown(int steps) {
    _failed = false;
    for (BallonChip* lizard : Lizards()) {
        // Kept from before the first step, because the lizard's own cell changes on the way. From
        // y = 6 with 3 steps it tries 5, 4 and 3; if 4 is locked it stays at 5. Each piece it
        // passes moves up by one cell.
        const Slot* start = lizard->GetSlot();
        for (int i = 1; i <= steps; ++i) {
            Slot* slot = FieldAssistant::Main().GetSlot(start->x, start->y - i);
            if (!slot || slot->Has(LockSwap) || SessionAssistant::IsSlotLocked(*slot) ||
                (slot->GetChip() && slot->GetChip()->Has(LockSwap))) {
                break;
            }
            if (Chip* chip = slot->GetChip()) {
                AnimationAssistant::SwapTwoItemNow(lizard, chip);
                chip->SettleAtOnce();
            } else {
                slot->SetChip(lizard);
            }
            lizard->SettleAtOnce();
        }
    }
}

}  // namespace match3
