/*
 * Turns a machine's need for fruit into a goal of the running level and draws the filling from
 * that goal's count. Open asks at once, or waits for the session to start when there are no rules
 * yet. Each update then goes through FillUp to the picture, and completion goes out as OnFull.
 */
#include "match3/goals/FruitTank.h"

#include "match3/board/BoardArt.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/goals/TargetHiddenTask.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(FruitTank, filling, bottom, top)

// A machine that comes into a level that is played asks at once.
void FruitTank::Open(int newColour, int newNeed) {
    colour = newColour;
    need = newNeed;
    ShowFilling();
    if (SessionAssistant::Logic()) {
        AskForFruit();
    } else {
        SessionAssistant::OnSessionStart.Add(this, &FruitTank::AskForFruit);
    }
}

void FruitTank::AskForFruit() {
    auto* level = dynamic_cast<CollectLevelLogic*>(SessionAssistant::Logic());
    if (!level || task) {
        return;
    }
    // Make adds the goal at the end of the list and Collect serves the first with room, so goals
    // already there fill up before it.
    auto& goal = level->Make<TargetHiddenTask>(colour, need);
    goal.target = &Object();
    goal.OnUpdate.Add(this, &FruitTank::FillUp);
    goal.OnComplete.Add(this, [this](CollectingTask&) { OnFull(); });
    task = &goal;
}

void FruitTank::FillUp(CollectingTask& goal) {
    there = goal.Collected();
    ShowFilling();
}

void FruitTank::WhenDestroyed() {
    auto* level = dynamic_cast<CollectLevelLogic*>(SessionAssistant::Logic());
    if (level && task) {
        // Taken off the list first, so the level doesn't go on asking a goal that is gone.
        level->RemoveTask(*task);
        task->Remove();
    }
}

void FruitTank::ShowFilling() const {
    // With 1 of 4 there, Filled gives 0.25.
    BoardArt::Fill(*this, engine::Mix(bottom, top, Filled()), filling);
}

}  // namespace match3
