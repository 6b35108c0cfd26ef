/*
 * Turns a level's data into the list of goals a player has, and says when one of them can't be
 * reached. Of asks one kind of setting after another and adds a LevelTask for what is there; the
 * order of those steps is the order of the list, and the coins look at what was added before them.
 * Coins are counted in the given part alone, while plaid and the marks of roads are counted over
 * all the parts that follow as well.
 */
#include "match3/levels/files/LevelTasks.h"

#include <algorithm>
#include <functional>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "match3/board/ChipType.h"
#include "match3/board/Constants.h"
#include "match3/goals/TaskDataBase.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

namespace {

// constexpr, since its results serve as case labels below.
constexpr int Number(ChipType type) {
    return static_cast<int>(type);
}

std::string TextKey(int id) {
    const auto* goals = core::Settings::Find<TaskDataBase>();
    return goals ? goals->GetLocalizationKeyByID(id) : "";
}

class TaskList {
public:
    // A name stands for one goal: the first that comes keeps it, and a later one is logged and
    // dropped, even with another id.
    void Add(std::string name, int id, int count) {
        if (std::ranges::count(tasks, name, &LevelTask::name) > 0) {
            engine::Log::Error("The level has two goals called \"{0}\"", name);
            return;
        }
        tasks.push_back({std::move(name), id, count});
    }
    void Add(std::string_view name, ChipType type, int count) {
        Add(std::string(name), Number(type), count);
    }
    void Add(int id, int count) { Add(TextKey(id), id, count); }

    std::vector<LevelTask> tasks;
};

// `action` is copied for each line, so what it counts has to be outside of it, held by reference.
template <class Action>
void EachCell(const FieldData& data, Action action) {
    for (const LineData& line : data.lines) {
        std::ranges::for_each(line.cells, action);
    }
}

// A part that comes round again in Parts is counted again: one fitting cell in a level that leads
// back to itself makes 100.
int CountInAllParts(const FieldData& data, const std::function<bool(const CellData&)>& test) {
    int count = 0;
    for (const FieldData* part : data.Parts()) {
        EachCell(*part, [&](const CellData& cell) { count += test(cell) ? 1 : 0; });
    }
    return count;
}

}  // namespace

// 0 means a jam that is no goal, for which Of adds nothing.
int LevelTasks::JuiceGoal(const Jam& jam) {
    constexpr int Juice = Number(ChipType::Strawberry);  // levels call it so
    if (jam.jamId == Number(ChipType::HeartDrop) || jam.jamId == Number(ChipType::IceMushroom)) {
        return jam.jamId;
    }
    return jam.jamId == Juice ? Number(ChipType::Jam) : 0;
}

int LevelTasks::CountCoins(const FieldData& data) {
    int coins = 0;
    EachCell(data, [&](const CellData& cell) {
        // The longer name contains the shorter, so both are true for it and two has to be asked
        // first: "DOUBLE_DIAMONDS" with 3 in `coins` makes 5.
        bool two = cell.oldMud.find("DOUBLE_DIAMONDS") != std::string::npos;
        bool one = cell.oldMud.find("DIAMONDS") != std::string::npos;
        coins += (two ? 2 : one ? 1 : 0) + std::max(cell.coins, 0);
    });
    return coins;
}

// Something stands there that never goes.
static bool IsTakenForEver(const CellData& cell) {
    // `id` goes before `fruit`, which counts only where no special piece is set. A number without
    // a known piece takes nothing for ever.
    const PieceOrigin* piece = KnownPiece::InCells(cell.id != -1 ? cell.id : cell.fruit);
    return cell.isFruitBox || cell.isChipsFountainWell || (piece && piece->staysForEver);
}

bool LevelTasks::IsPlaidSuitable(const CellData& cell) {
    // 0 is a direction as well; -1 means no road.
    bool isRoad = cell.MoveDirection >= 0 || cell.KangarooMoveDirection >= 0;
    return cell.exists && !cell.water && cell.streamNum == 0 && !IsTakenForEver(cell) && !isRoad &&
           cell.plaidAbility == 0;
}

bool LevelTasks::HasPlaid(const FieldData& data) {
    for (const Goal* goal : {&data.goal1, &data.goal2, &data.goal3}) {
        // Only the kind is compared, not the count. Without this, Of would add the plaid a second
        // time.
        if (goal->colorId == Number(ChipType::PlaidAbility)) {
            return false;  // the level has a goal of its own for it
        }
    }
    return CountInAllParts(data, [](const CellData& cell) { return cell.plaidAbility > 0; }) > 0;
}

// Cells that have plaid from the start are left out, so this is how many it has still to reach.
int LevelTasks::CountPlaidCells(const FieldData& data) {
    return CountInAllParts(data, IsPlaidSuitable);
}

std::vector<Goal> LevelTasks::Wanted(const FieldData& data) {
    std::vector<Goal> wanted{data.goal1, data.goal2, data.goal3};
    // Goals that a level doesn't use keep their count of 0 and fall out here; the others stay in
    // order.
    std::erase_if(wanted, [](const Goal& goal) { return goal.count <= 0; });
    return wanted;
}

std::vector<LevelTask> LevelTasks::Of(const FieldData& data) {
    TaskList list;
    if (!data.photoFragments.empty()) {
        list.Add(Constants::COLLECT_GNOME_LOC, ChipType::PhotoPart,
                 static_cast<int>(data.photoFragments.size()));
    }
    if (data.jam.total > 0) {
        switch (JuiceGoal(data.jam)) {
            case Number(ChipType::HeartDrop):
                list.Add(Constants::COLLECT_HEART_DROP, ChipType::HeartDrop, data.jam.total);
                break;
            case Number(ChipType::IceMushroom):
                list.Add(Constants::COLLECT_ICE_MUSHROOM_LOC, ChipType::IceMushroom,
                         data.jam.total);
                break;
            case Number(ChipType::Jam):
                list.Add(Constants::COLLECT_JAM_LOC, ChipType::Jam, data.jam.total);
                break;
        }
    }
    if (int goal = data.nextLevelSettings.seamlessGoal; goal != 0) {
        list.Add(goal, 0);
    }
    for (const Goal& goal : Wanted(data)) {
        list.Add(goal.colorId, goal.count);
    }
    if (data.yogurt.count > 0) {
        list.Add(Constants::CLEAR_HONEY, ChipType::Honey, data.yogurt.count);
    }
    if (data.lizardSettings.maxOnField > 0) {
        list.Add(Constants::COLLECT_LIZARD, ChipType::Lizard,
                 data.lizardSettings.lizardLevelTarget);
    }
    for (const CollectibleItem& item : data.collectibleItems) {
        if (item.collectible) {
            list.Add(item.id, item.total);
        }
    }
    constexpr int Coins = Number(ChipType::Coin);
    int coins = CountCoins(data);
    // Has to stay behind the goals and collectible items: where one of them asks for coins
    // already, its own count holds and those on the board aren't added.
    if (coins > 0 && std::ranges::count(list.tasks, Coins, &LevelTask::id) == 0) {
        list.Add(Coins, coins);
    }
    if (HasPlaid(data)) {
        list.Add(Number(ChipType::PlaidAbility), CountPlaidCells(data));
    }
    // A plain return would copy the list, as it is a member and not a local variable.
    return std::move(list.tasks);
}

// Each mark at the end of a road takes in one animal.
std::string LevelTasks::WhyNobodyWins(const FieldData& data) {
    struct Road {
        ChipType animal;
        std::string_view name;
        bool CellData::* endsHere;
    };
    constexpr Road roads[]{{ChipType::Panther, "Panther", &CellData::PantherTarget},
                           {ChipType::Kangaroo, "Kangaroo", &CellData::KangarooTarget}};
    for (const Road& road : roads) {
        for (const Goal& goal : Wanted(data)) {
            if (goal.colorId != Number(road.animal)) {
                continue;  // the parts that follow may still be on their way, and lead back here
            }
            // The member itself serves as the test. With 3 panthers wanted and 2 marks the answer
            // is "Panther 3 can't come home to 2 marks"; with 3 marks the search goes on.
            const int marks = CountInAllParts(data, std::mem_fn(road.endsHere));
            if (goal.count > marks) {
                return engine::Format("{0} {1} can't come home to {2} marks", road.name, goal.count,
                                      marks);
            }
        }
    }
    return "";
}

}  // namespace match3
