#include <algorithm>
#include <stdexcept>

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/BerriesBush.h"
#include "match3/covers/Flowerbed.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/PlaidAbility.h"
#include "match3/covers/Stone.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/BallonChip.h"
#include "match3/pieces/ColorBox.h"
#include "match3/pieces/ColorReactingChip.h"
#include "match3/pieces/ColoredUmbrella.h"
#include "match3/pieces/HiddenAnimalBlockChip.h"
#include "match3/pieces/PlateFruits.h"
#include "match3/pieces/WalkingAnimal.h"
#include "match3/pieces/WaterNomadChip.h"
#include "tools/autoplayer/Bot.h"

// What a move would do for the goals. The board is looked at as it is now; nothing is tried out.

namespace tools {

using match3::BerriesBush;
using match3::Block;
using match3::Board;
using match3::Cell;
using match3::FieldAssistant;
using match3::Flowerbed;
using match3::HiddenAnimalBlockChip;
using match3::Move;
using match3::PlateFruits;
using match3::Slot;
using match3::Solution;
using match3::Stone;

constexpr int NutGoal = 6;
constexpr int JuiceGoal = 8;
constexpr int BombId = -1;  // of a power-up's solution

template <class Kind>
static bool HasBlockOf(const Slot& slot) {
    return dynamic_cast<const Kind*>(slot.Get(match3::Layer::Block)) != nullptr;
}

static void ValueBlanket(Bot::Moves& candidates, int cost);

// A stump or a plate: a match beside it takes something off.
static bool HasSomethingInside(const Slot& slot) {
    const match3::Chip* chip = slot.GetChip();
    return chip &&
           (dynamic_cast<const HiddenAnimalBlockChip*>(chip) || chip->GetAbility<PlateFruits>());
}

static bool HasHoney(const Slot& slot) {
    return slot.GetAbility<match3::HoneyAbility>() != nullptr;
}

// Where one of its kinds lies on the board, whatever the goals are, it adds to what moves are
// worth.
struct Sight {
    bool (*isThere)(const Board& board);
    int Bot::* cost;
    void (*value)(Bot::Moves& candidates, int cost);
};

template <class... Kinds>
static bool HasAny(const Board& board) {
    return (board.HasCachedItems<Kinds>() || ...);
}

// Broken by a match on or beside it, and by power-ups.
template <class Kind>
static void ValueBlocks(Bot::Moves& candidates, int cost) {
    Bot::CalcMovesPotencialForSimpleBlockDestroy(candidates, HasBlockOf<Kind>, cost);
}

// Not by a match on it.
template <bool (*isIt)(const Slot&)>
static void ValueBeside(Bot::Moves& candidates, int cost) {
    auto never = [](const Slot&) { return false; };
    Bot::CalcMovesPotencialForBlockDestroy(candidates, never, isIt, isIt, cost);
}

static constexpr Sight Sights[]{
    {HasAny<Block>, &Bot::BlockCost, ValueBlocks<Block>},
    {HasAny<Stone>, &Bot::StoneCost, Bot::CalcMovesPotencialForStoneDestroy},
    {HasAny<Flowerbed, match3::SmallWell>, &Bot::FlowerbedCost, ValueBlocks<Flowerbed>},
    {HasAny<BerriesBush, match3::Bottle>, &Bot::BottleCost, ValueBlocks<BerriesBush>},
    {HasAny<match3::PlaidAbility>, &Bot::ChipCost, ValueBlanket},
    {HasAny<match3::HoneyAbility>, &Bot::HoneyCost, ValueBeside<HasHoney>},
    {HasAny<HiddenAnimalBlockChip, match3::HiddenAnimalNYBlockChip, PlateFruits>, &Bot::BlockCost,
     ValueBeside<HasSomethingInside>},
    {HasAny<match3::Panther, match3::Kangaroo>, &Bot::AnimalCost,
     Bot::CalcMovesPotencialForAnimals},
    {HasAny<match3::BallonChip>, &Bot::LizardFallCost, Bot::CalcMovesPotencialForLizardFalling},
    {HasAny<match3::WaterNomadChip>, &Bot::AnimalCost, Bot::CalcMovesPotencialForWhales},
};

Bot::Moves Bot::FindCandidates() const {
    Moves moves = match3::SessionAssistant::FindMoves();
    std::erase_if(moves, [](const Move& move) { return move.solution.count == 0; });
    for (Move& move : moves) {
        move.potencial += BombCost * std::max(0, move.solution.count - 3);
    }
    std::ranges::move(FindBombMoves(), std::back_inserter(moves));
    std::ranges::move(FindRainbowMoves(), std::back_inserter(moves));

    for (const engine::Ref<match3::CollectingTask>& goal : collectLogic->TaskList()) {
        if (!goal->CompleteProcces()) {
            CalcMovesPotencialForChipsCollect(moves, goal->TargetId, ChipCost);
            CalcMovesPotencialForFriable(moves, goal->TargetId, ChipCost);
            CalcMovesPotencialForHidden(moves, goal->TargetId, ChipCost);
        }
    }
    CalcMovesPotencialForHelpers(moves, HelperCost);
    for (const Sight& sight : Sights) {
        if (sight.isThere(FieldAssistant::Main())) {
            sight.value(moves, this->*sight.cost);
        }
    }
    return moves;
}

// The first of the best.
const Move& Bot::FindBestMove(const Moves& candidates) {
    if (candidates.empty()) {
        throw std::invalid_argument("there is no move to choose from");
    }
    return *std::ranges::max_element(candidates, {}, &Move::potencial);
}

// --- the cells of a match

static std::vector<Cell> CellsAcross(const Solution& match) {
    std::vector<Cell> cells;
    for (int x = match.x - match.negH; match.h && x <= match.x + match.posH; ++x) {
        if (x != match.x) {
            cells.push_back({x, match.y});
        }
    }
    return cells;
}

static std::vector<Cell> CellsUpright(const Solution& match) {
    std::vector<Cell> cells;
    for (int y = match.y - match.negV; match.v && y <= match.y + match.posV; ++y) {
        if (y != match.y) {
            cells.push_back({match.x, y});
        }
    }
    return cells;
}

// One that is beside two of the match is there twice.
static std::vector<Cell> CellsAround(const Solution& match) {
    std::vector<Cell> cells;
    for (Cell cell : CellsAcross(match)) {
        cells.insert(cells.end(), {cell + Cell{0, 1}, cell + Cell{0, -1}});
    }
    cells.insert(cells.end(),
                 {{match.x - match.negH - 1, match.y}, {match.x + match.posH + 1, match.y}});
    for (Cell cell : CellsUpright(match)) {
        cells.insert(cells.end(), {cell + Cell{1, 0}, cell + Cell{-1, 0}});
    }
    cells.insert(cells.end(),
                 {{match.x, match.y - match.negV - 1}, {match.x, match.y + match.posV + 1}});
    return cells;
}

static int CountCells(const std::vector<Cell>& cells, const Bot::SlotTest& test) {
    return static_cast<int>(std::ranges::count_if(cells, [&](Cell cell) {
        const Slot* slot = FieldAssistant::Main().GetSlot(cell);
        return slot && test(*slot);
    }));
}

static int CountSlots(const std::vector<Slot*>& slots, const Bot::SlotTest& test) {
    return static_cast<int>(
        std::ranges::count_if(slots, [&](const Slot* slot) { return test(*slot); }));
}

// A match that touches the blanket spreads it over its other cells.
static void ValueBlanket(Bot::Moves& candidates, int cost) {
    auto hasBlanket = [](const Slot& slot) { return slot.Get<match3::PlaidAbility>() != nullptr; };
    for (Move& move : candidates) {
        std::vector<Cell> cells = CellsAcross(move.solution);
        std::ranges::copy(CellsUpright(move.solution), std::back_inserter(cells));
        cells.push_back({move.solution.x, move.solution.y});
        if (const int covered = CountCells(cells, hasBlanket); covered > 0) {
            move.potencial += (static_cast<int>(cells.size()) - covered) * cost;
        }
    }
}

// --- goals

void Bot::AddChipIn(Chips& chips, int x, int y, int id) {
    const match3::Chip* chip = FieldAssistant::Main().GetChip(x, y);
    if (chip && chip->id == id && std::ranges::count(chips, chip) == 0) {
        chips.push_back(chip);
    }
}

void Bot::AddChipsNear(Chips& chips, int x, int y, int id) {
    for (Cell way : {Cell{-1, 0}, Cell{1, 0}, Cell{0, -1}, Cell{0, 1}}) {
        AddChipIn(chips, x + way.x, y + way.y, id);
    }
}

// Nuts crack when something beside them matches. Each counts once.
static int CountNuts(const Move& move) {
    const match3::BombSolution& solution = move.solution;
    Bot::Chips nuts;
    if (move.powerup && solution.id != BombId) {
        for (const Slot* slot : solution.slots) {
            Bot::AddChipsNear(nuts, slot->x, slot->y, NutGoal);
        }
    } else {
        Bot::AddChipIn(nuts, solution.x, solution.y, NutGoal);
        Bot::AddChipsNear(nuts, solution.x, solution.y, NutGoal);
        for (const auto& cells : {CellsAcross(solution), CellsUpright(solution)}) {
            for (Cell cell : cells) {
                Bot::AddChipsNear(nuts, cell.x, cell.y, NutGoal);
            }
        }
    }
    return static_cast<int>(nuts.size());
}

void Bot::CalcMovesPotencialForChipsCollect(Moves& candidates, int goal, int cost) {
    if (goal < 0 || goal == JuiceGoal) {
        return;
    }
    auto isWanted = [&](const Slot& slot) { return slot.GetChip() && slot.GetChip()->id == goal; };
    for (Move& move : candidates) {
        const bool bringsThem = move.solution.id == goal;
        if (goal == NutGoal && !(move.powerup && bringsThem)) {
            move.potencial += CountNuts(move) * cost;
        } else if (bringsThem) {
            move.potencial += move.solution.count * (cost - 1);
        } else if (move.powerup && move.solution.id == BombId) {
            move.potencial += CountSlots(move.solution.slots, isWanted) * (cost - 1);
        }
    }
}

// Some only care for matches of their own colour.
static bool ReactsTo(const match3::Chip& chip, int colour) {
    if (auto* box = dynamic_cast<const match3::ColorBox*>(&chip)) {
        return box->TargetColor() == colour;
    }
    if (auto* umbrella = dynamic_cast<const match3::ColoredUmbrella*>(&chip)) {
        return umbrella->Colour() == colour;
    }
    auto* coloured = dynamic_cast<const match3::ColorReactingChip*>(&chip);
    return !coloured || coloured->targetReactionColor == colour;
}

// Boxes and toys want a match beside them.
void Bot::CalcMovesPotencialForFriable(Moves& candidates, int goal, int cost) {
    if (goal == NutGoal) {
        return;
    }
    auto isWanted = [goal](const Slot& slot) {
        return slot.GetChip() && slot.GetChip()->friable && slot.GetChip()->id == goal;
    };
    if (std::ranges::none_of(FieldAssistant::Main().allSlots,
                             [&](const Slot* slot) { return isWanted(*slot); })) {
        return;
    }
    for (Move& move : candidates) {
        auto reacts = [&](const Slot& slot) {
            return isWanted(slot) && ReactsTo(*slot.GetChip(), move.solution.id);
        };
        if (!move.powerup) {
            move.potencial += CountCells(CellsAround(move.solution), reacts) * cost;
        }
    }
}

// --- what lies on cells

void Bot::CalcMovesPotencialForBlockDestroy(Moves& candidates, const SlotTest& inLine,
                                            const SlotTest& around, const SlotTest& hit, int cost) {
    for (Move& move : candidates) {
        const match3::BombSolution& solution = move.solution;
        if (move.powerup && hit) {
            move.potencial += CountSlots(solution.slots, hit) * cost;
            continue;
        }
        int count = CountCells({{solution.x, solution.y}}, inLine) +
                    CountCells(CellsAcross(solution), inLine) +
                    CountCells(CellsUpright(solution), inLine) +
                    CountCells(CellsAround(solution), around);
        move.potencial += count * cost;
    }
}

void Bot::CalcMovesPotencialForSimpleBlockDestroy(Moves& candidates, const SlotTest& test,
                                                  int cost) {
    CalcMovesPotencialForBlockDestroy(candidates, test, test, test, cost);
}

void Bot::CalcMovesPotencialForStoneDestroy(Moves& candidates, int cost) {
    auto isStone = [](const Slot& slot) {
        return dynamic_cast<const Stone*>(slot.Get<Block>()) != nullptr;
    };
    auto breaksBesideMatch = [&](const Slot& slot) {
        return isStone(slot) && slot.Get<Block>()->level == 1;
    };
    CalcMovesPotencialForBlockDestroy(candidates, breaksBesideMatch, breaksBesideMatch, isStone,
                                      cost);
}

// A match right before an animal lets it go on.
void Bot::CalcMovesPotencialForAnimals(Moves& candidates, int cost) {
    std::vector<const Slot*> ahead;
    for (const match3::Chip* chip : FieldAssistant::Main().allChips) {
        if (auto* animal = dynamic_cast<const match3::WalkingAnimal*>(chip)) {
            ahead.push_back(animal->SlotAhead());
        }
    }
    auto isAhead = [&](const Slot& slot) { return std::ranges::count(ahead, &slot) > 0; };
    auto never = [](const Slot&) { return false; };
    CalcMovesPotencialForBlockDestroy(candidates, isAhead, never, isAhead, cost);
}

// A whale wants a match of its colour beside it.
void Bot::CalcMovesPotencialForWhales(Moves& candidates, int cost) {
    for (Move& move : candidates) {
        auto isWanted = [&](const Slot& slot) {
            auto* whale = dynamic_cast<const match3::WaterNomadChip*>(slot.GetChip());
            return whale && whale->GetStage() > 0 && whale->GetColor() == move.solution.id;
        };
        if (!move.powerup) {
            move.potencial += CountCells(CellsAround(move.solution), isWanted) * cost;
        }
    }
}

// A balloon falls when something below it goes.
void Bot::CalcMovesPotencialForLizardFalling(Moves& candidates, int cost) {
    std::vector<Cell> balloons;
    for (const match3::BallonChip* balloon :
         FieldAssistant::Main().GetCachedItems<match3::BallonChip>()) {
        if (const Slot* slot = balloon->GetSlot()) {
            balloons.push_back(slot->GetCell());
        }
    }
    auto isBelowOne = [&](const Slot& slot) {
        return std::ranges::any_of(
            balloons, [&](Cell balloon) { return balloon.x == slot.x && balloon.y > slot.y; });
    };
    for (Move& move : candidates) {
        int count = move.powerup ? CountSlots(move.solution.slots, isBelowOne)
                                 : CountCells(CellsAcross(move.solution), isBelowOne) +
                                       CountCells(CellsUpright(move.solution), isBelowOne);
        move.potencial += count * cost;
    }
}

}  // namespace tools
