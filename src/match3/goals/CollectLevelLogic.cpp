/*
 * Keeps a level's goals in one ordered list and hands each collected item to the first matching
 * goal that can take it. Initialize makes the goals from the level's data, sorts them and only
 * then gives the main ones their panel slots. During play Collect starts the flight; the goal's
 * OnUpdate then refreshes the panel and its OnComplete leads to CheckComplete. The same counts
 * decide when a seamless level moves on to its next part.
 */
#include "match3/goals/CollectLevelLogic.h"

#include <algorithm>
#include <ranges>

#include "engine/base/FindIn.h"
#include "engine/base/Random.h"
#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/goals/PanelCollectingTask.h"
#include "match3/levels/LevelPanel.h"
#include "match3/levels/chipsets/Analyzer.h"
#include "match3/levels/files/LevelTasks.h"
#include "match3/levels/mechanics/HiddenElemMiniLogic.h"
#include "match3/levels/mechanics/PieceSpawner.h"
#include "match3/levels/mechanics/SeamlessMatch3MiniLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(CollectLevelLogic)

using TaskRef = engine::Ref<CollectingTask>;

CollectLevelLogic* CollectLevelLogic::Played() {
    return dynamic_cast<CollectLevelLogic*>(SessionAssistant::Logic());
}

// --- the list

std::vector<TaskRef> CollectLevelLogic::GetMainTaskList() const {
    std::vector<TaskRef> main;
    std::ranges::copy_if(_taskList, std::back_inserter(main),
                         [](const TaskRef& task) { return task->Main(); });
    return main;
}

CollectingTask* CollectLevelLogic::GetTask(int targetId) const {
    const TaskRef* found =
        engine::FindIn(_taskList, targetId, [](const TaskRef& task) { return task->TargetId; });
    return found ? found->Get() : nullptr;
}

void CollectLevelLogic::AddTask(CollectingTask& task) {
    // Only main goals are listened to, so a hidden one neither touches the panel nor calls for
    // CheckComplete when it is reached. Make sets need and priority before this, so those updates
    // don't reach the panel yet.
    if (task.Main()) {
        task.OnUpdate.Add(this, &CollectLevelLogic::OnTaskUpdate);
        task.OnComplete.Add(this, &CollectLevelLogic::OnTaskComplete);
    }
    _taskList.emplace_back(&task);
}

void CollectLevelLogic::RemoveTask(CollectingTask& task) {
    Forget(task);
    std::erase(_taskList, &task);
}

void CollectLevelLogic::Forget(CollectingTask& task) {
    task.OnUpdate.Remove(this, &CollectLevelLogic::OnTaskUpdate);
    task.OnComplete.Remove(this, &CollectLevelLogic::OnTaskComplete);
}

void CollectLevelLogic::SortTasksByPriority() {
    // Stable, so goals of equal priority keep the order in which they were made. Those with 0,
    // which the level's order doesn't name, come ahead of the named ones.
    std::ranges::stable_sort(_taskList, {}, [](const TaskRef& task) { return task->Priority(); });
}

int CollectLevelLogic::GetPriority(const std::vector<PieceNumber>& order, int id) {
    // With the order {7, 3, 9}, id 3 is found at index 1 and gets 2. Counting from 1 leaves 0 free
    // for ids that aren't listed.
    auto found = std::ranges::find(order, id);
    return found == order.end() ? 0 : static_cast<int>(found - order.begin()) + 1;
}

static void ShowOnPanel(const CollectingTask& task) {
    LevelPanel::SetCollectPanelSlotData(task.TargetId, task.Collected(), task.Need());
}

void CollectLevelLogic::UpdateCollectingDataInHUD() {
    for (const TaskRef& task : _taskList) {
        ShowOnPanel(*task);
    }
}

// --- the goals of a level

void CollectLevelLogic::Initialize(FieldData& data, bool again) {
    LevelLogic::Initialize(data, again);
    // ReInitialize comes this way with an emptied list, and the new goals are added from outside.
    // Making them here too would double them.
    if (again) {
        return;
    }
    MakeGoals(data);
    miniLogics.Add(Object().Add<Analyzer>());
    SortTasksByPriority();
    for (const TaskRef& task : GetMainTaskList()) {
        LevelPanel::AddSlotToCollectPanel(task->TargetId, task->Need());
    }
}

void CollectLevelLogic::ReInitialize(FieldData& data) {
    _taskList.clear();
    LevelPanel::ResetProgress();
    Initialize(data, true);
}

void CollectLevelLogic::MakeGoals(const FieldData& data) {
    const std::vector<PieceNumber>& order = data.goalPriority.goals.values;
    auto make = [&](int id, int need) {
        Make<PanelCollectingTask>(id, need, GetPriority(order, id));
    };
    for (const CollectibleItem& item : data.collectibleItems) {
        if (item.collectible) {
            make(item.id, item.total);
        }
        auto& spawner = Object().Add<CollectibleMiniLogic>();
        spawner.Initialize(item);
        miniLogics.Add(spawner);
    }
    if (data.jam.max != 0 || data.jam.chance != 0 || data.jam.total != 0) {
        // An id of 0 means that there is no goal to make, even though one of the jam's numbers is
        // set.
        if (int id = LevelTasks::JuiceGoal(data.jam); id != 0) {
            make(id, data.jam.total);
        }
    }
    if (data.nextLevelSettings.seamlessGoal != 0) {
        // With a need of 0 this goal is complete from the start: Collect passes it over and it
        // doesn't hold up the win, unless SetNeed raises it later.
        make(data.nextLevelSettings.seamlessGoal, 0);
    }
    for (const Goal& goal : LevelTasks::Wanted(data) | std::views::reverse) {
        make(goal.colorId, goal.count);
    }
    constexpr int Coins = static_cast<int>(ChipType::Coin);
    // Has to follow the steps above, since one of them may already have made a goal for coins;
    // that one then stands alone.
    if (int coins = LevelTasks::CountCoins(data); coins > 0 && !GetTask(Coins)) {
        make(Coins, coins);
    }
    if (const auto* photo = GetMatch3MiniLogic<HiddenElemMiniLogic>()) {
        constexpr int Id = static_cast<int>(ChipType::PhotoPart);
        Make<PhotopartPanelCollectingTask>(Id, photo->NeedCollectCount(), GetPriority(order, Id));
    }
    if (data.lizardSettings.maxOnField > 0) {
        make(static_cast<int>(ChipType::Lizard), data.lizardSettings.lizardLevelTarget);
    }
}

// --- what is collected

bool CollectLevelLogic::Collect(const CollectItemData& item) {
    for (const TaskRef& task : _taskList) {
        // Complete also counts what is still flying. A goal that needs 5, with 3 there and 2 on
        // the way, is passed over, and the item goes to the next goal of the same id or to none.
        if (task->TargetId == item.id && !task->Complete() && task->IsThere()) {
            task->CollectAction(item).Start();
            // Asked here and not just on arrival, because the next part counts items in flight and
            // so may begin before this one lands.
            CheckNextLevel();
            return true;
        }
    }
    return false;
}

bool CollectLevelLogic::CollectionItem(int id) const {
    return std::ranges::any_of(
        _taskList, [id](const TaskRef& task) { return task->Main() && task->TargetId == id; });
}

bool CollectLevelLogic::CanReplaceItem(int id) const {
    // Each goal can forbid it, hidden ones too. Without goals the answer is true.
    return std::ranges::all_of(_taskList,
                               [id](const TaskRef& task) { return task->CanReplace(id); });
}

bool CollectLevelLogic::CheckNextLevel() {
    auto* parts = GetMatch3MiniLogic<SeamlessMatch3MiniLogic>();
    if (!parts || !parts->MoveAllLevel() || !parts->NextLevelData()) {
        return false;
    }
    const std::vector<GoalInform>& wanted =
        FieldAssistant::Main().fieldData.nextLevelSettings.goalsInform;
    // If 4 of an id are wanted, a goal with 2 there and 2 on the way is enough.
    const bool areMet = std::ranges::all_of(wanted, [this](const GoalInform& goal) {
        return std::ranges::any_of(_taskList, [&goal](const TaskRef& task) {
            return task->TargetId == goal.id && task->CollectedWithoutFly() >= goal.count;
        });
    });
    // all_of is true for an empty list, so without the first test a part that names no goals would
    // be left at once.
    if (wanted.empty() || !areMet) {
        return false;
    }
    parts->MoveFieldToNextLevel();
    return true;
}

void CollectLevelLogic::OnTaskUpdate(CollectingTask& task) {
    ShowOnPanel(task);
    CheckNextLevel();
}

void CollectLevelLogic::OnTaskComplete(CollectingTask& task) {
    // Arrive has sent its OnUpdate before OnComplete, so the panel already shows the last count
    // when the goal is let go.
    Forget(task);
    CheckComplete();
}

bool CollectLevelLogic::IsComplete() const {
    // Unlike CheckNextLevel, this waits for arrivals: with 5 needed, 4 there and 1 flying, the
    // level isn't won yet.
    bool areReached = std::ranges::all_of(_taskList, [](const TaskRef& task) {
        return !task->IsNeedToComplete() || task->CompleteProcces();
    });
    return areReached && IsAllMiniLogicsComplete();
}

void CollectLevelLogic::ForceFinish() {
    if (!IsFinished()) {
        for (const TaskRef& task : _taskList) {
            // This raises OnUpdate but not OnComplete, which Arrive alone sends, so the finish
            // itself is left to LevelLogic.
            task->SetCollected(task->Need());
        }
        LevelLogic::ForceFinish();
    }
}

void CollectLevelLogic::WhenDestroyed() {
    LevelLogic::WhenDestroyed();
    for (const TaskRef& task : _taskList) {
        if (task) {
            task->Remove();
        }
    }
    _taskList.clear();
}

// --- where the bottle's rainbow goes: beside something that a goal needs, if chance has it so

bool CollectLevelLogic::CheckId(const Chip& chip) const {
    // Hidden goals count here as well, and so do those already reached, since they stay in the
    // list.
    return GetTask(chip.id) != nullptr;
}

bool CollectLevelLogic::IsTarget(const Slot& slot) const {
    return std::ranges::any_of(FieldAssistant::Main().RainbowTarget.sides, [&](Side side) {
        const Slot* neighbour = slot.GetNearSlot(side);
        return neighbour && neighbour->GetChip() && CheckId(*neighbour->GetChip());
    });
}

Slot* CollectLevelLogic::GetRandomSlotToReplaceChipByRainbow() const {
    const auto drawn = static_cast<float>(engine::Random::Rules().Range(0, 100));
    Slot* found = nullptr;
    // With a probability of 30, a draw of 30 still looks for a slot beside a goal's piece and 31
    // doesn't. If the draw fails or nothing is found, LevelLogic chooses.
    if (FieldAssistant::Main().RainbowTarget.probability >= drawn) {
        found = DrawSlotForRainbow([this](const Slot& slot) { return IsTarget(slot); });
    }
    return found ? found : LevelLogic::GetRandomSlotToReplaceChipByRainbow();
}

}  // namespace match3
