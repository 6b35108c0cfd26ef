/*
 * Finds the matches that lie on the board and carries them out. FindingSolutionsRoutine waits
 * until the board is calm, lets FindSolutions collect what matches, and passes the one worth most
 * to MatchSolution. From there a square goes to MatchSquare, while a line is gathered afresh from
 * the board by LineGroup. Either the pieces then fly together into a bomb or they are hit where
 * they lie.
 */
#include <algorithm>
#include <functional>

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/events/Handlers.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/MaskChipMarker.h"
#include "match3/moves/MatchMap.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

// Matches that form on their own, and what becomes of a match.

namespace match3 {

std::vector<Solution> SessionAssistant::FindSolutions() {
    std::vector<Solution> solutions;
    MatchMap map(FieldAssistant::Main());
    if (!map.HasMatch()) {
        return solutions;
    }
    for (const Slot* slot : FieldAssistant::Main().allSlots) {
        // A match turns up once for each of its pieces: three in a row give three solutions.
        Solution solution = map.Analyse(slot->x, slot->y);
        if (solution.count > 0) {
            solutions.push_back(solution);
        }
    }
    return solutions;
}

// One match at a time, the best first. The next search waits again, so that cascades can be
// followed. A match of which nothing comes is passed over until something has changed.
engine::Routine SessionAssistant::FindingSolutionsRoutine() {
    constexpr float Calm = 0.1f;
    LastLook nothingToDo;
    LastSearch noMatch;
    LastLook lastMatch;
    std::size_t refused = 0;
    while (true) {
        if (!isPlaying || !IsFieldShown()) {
            co_await engine::NextStep();
            continue;
        }
        co_await Utils::WaitFor(&CanISeachSolutions, Calm);
        std::vector<Solution> solutions;
        if (!nothingToDo.IsStillTrue() && !noMatch.IsStillTrue()) {
            solutions = FindSolutions();
            // This is the place in the sorted list to try next. With three solutions it goes
            // through 0, 1 and 2 while nothing changes, and at 3 the routine gives up until
            // something does.
            refused = lastMatch.IsStillTrue() ? refused + 1 : 0;
            if (solutions.empty()) {
                noMatch.Remember();
            }
        }
        // This also holds when no search was made, as the list is empty then.
        if (refused >= solutions.size()) {
            nothingToDo.Remember();
            refused = 0;
            co_await engine::NextStep();
            continue;
        }
        // Equal ones keep their order, so that the place in refused means the same in the next
        // search. In an angle of five pieces worth 1 each, the corner sees both lines and is worth
        // 5, the ends 3: the corner comes first.
        std::ranges::stable_sort(solutions, std::greater(), &Solution::potencial);
        // Remembered before the match, so that whatever the match changes counts as a change.
        lastMatch.Remember();
        MatchSolution(solutions[refused]);
    }
}

// True if at least one piece is without LockCollapse. None may be null.
bool SessionAssistant::Collapsed(const std::vector<Chip*>& chips) {
    return std::ranges::any_of(chips, [](const Chip* chip) { return !chip->Has(LockCollapse); });
}

static void MatchInPlace(const std::vector<Chip*>& chips) {
    for (Chip* chip : chips) {
        if (Slot* slot = chip ? chip->GetSlot() : nullptr) {
            slot->ProcessMatch({.notify = true}, Slot::SameStep::HitAgain);
        }
    }
}

static void MatchSquare(const Solution& solution) {
    std::vector<Chip*> all =
        solution.marker->GetAllChips(solution.x, solution.y, FieldAssistant::Main());
    MaskChipMarker::Collapse collapse = MaskChipMarker::GetCollapseChips(all);
    if (collapse.chips.empty()) {
        // All are locked, so nobody can fly and the match makes no bomb.
        MatchInPlace(all);
        return;
    }
    EventManager::Notify(&ICollapseGroupEventHandler::OnCollapseGroup, all);
    // A square gives radius 0, with or without a fifth piece.
    AnimationAssistant::Main().CollapseChipsToBomb(0, collapse.powerup, collapse.chips, all);
}

namespace {

// The pieces of a line match: to the right and left, up and down, the asked one last.
struct LineGroup {
    explicit LineGroup(const Solution& solution, Chip& centre) : centre(centre) {
        if (solution.h) {
            Gather(1, 0, across);
            Gather(-1, 0, across);
        }
        if (solution.v) {
            Gather(0, 1, upright);
            Gather(0, -1, upright);
        }
        // From here on the list takes in everyone who may fly: those above and below, the centre,
        // then those beside it.
        Take(centre, upright);
        upright.insert(upright.end(), across.begin(), across.end());
        // The centre is compared last and has to have moved later than all others to get the
        // power-up.
        if (centre.movementID > latest) {
            powerup = centre.GetSlot()->GetCell();
        }
    }

    void Gather(int dx, int dy, std::vector<Chip*>& destroyable) {
        const Board& field = FieldAssistant::Main();
        for (Cell cell = Cell{centre.X() + dx, centre.Y() + dy};; cell = cell + Cell{dx, dy}) {
            Chip* chip = field.GetChip(cell.x, cell.y);
            if (!chip || chip->id != centre.id || !chip->IsMatcheble()) {
                return;
            }
            Take(*chip, destroyable);
            // A locked piece counts here too, so the cell found may be one that can't take the
            // power-up. MatchSolution tests that.
            if (chip->movementID > latest) {
                latest = chip->movementID;
                powerup = cell;
            }
        }
    }

    static bool MayCollapse(const Chip& chip) {
        return !chip.Has(LockDestroy) && !chip.GetSlot()->Has(Locked);
    }

    void Take(Chip& chip, std::vector<Chip*>& destroyable) {
        all.push_back(&chip);
        if (MayCollapse(chip)) {
            destroyable.push_back(&chip);
        }
    }

    Chip& centre;
    std::vector<Chip*> all;
    std::vector<Chip*> upright;  // in the end all that may fly into a power-up
    std::vector<Chip*> across;
    Cell powerup;  // where the one that moved last lies
    int latest = -1;
};

}  // namespace

void SessionAssistant::MatchSolution(const Solution& solution) {
    RaiseEventCount();
    Board& field = FieldAssistant::Main();
    Chip* centre = field.GetChip(solution.x, solution.y);
    // The solution comes from a copy of the board, so the piece is looked up again.
    if (!centre || !centre->IsMatcheble()) {
        return;
    }
    if (solution.isSquare) {
        MatchSquare(solution);
        return;
    }
    constexpr int PiecesForPowerup = 4;
    LineGroup group(solution, *centre);
    EventManager::Notify(&ICollapseGroupEventHandler::OnCollapseGroup, group.all);
    const std::vector<Chip*>& collapse = group.upright;
    // Three pieces make no power-up, and neither does a group in which nobody may fly or all have
    // LockCollapse.
    if (solution.count < PiecesForPowerup || collapse.empty() || !Collapsed(group.all)) {
        MatchInPlace(group.all);
        return;
    }
    // The one that moved last is locked, so the first that may fly gives its cell instead.
    if (!LineGroup::MayCollapse(*field.GetChip(group.powerup.x, group.powerup.y))) {
        group.powerup = collapse[0]->GetSlot()->GetCell();
    }
    // The radius grows with the match: four pieces give 0, five 1, six 2. Locked pieces count as
    // well, though they don't fly.
    AnimationAssistant::Main().CollapseChipsToBomb(solution.count - PiecesForPowerup, group.powerup,
                                                   collapse, group.all);
}

}  // namespace match3
