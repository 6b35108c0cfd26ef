#pragma once

#include <memory>

#include "core/graph/Node.h"
#include "levelscreen/lessons/FUECondition.h"
#include "levelscreen/lessons/FUEStep.h"

namespace levelscreen {

// A step of a tutorial: something that is shown on the board or beside it, and perhaps done. A kind
// says what it waits for, shows it, and says when it can't be done any more:
//
//     class FUETaskPanelAction : public FUEAction {
//         REFLECTED(FUEAction)
//         int id = 0;
//         void PlayAction(FUEStep& step) override;
//
// Whatever it takes from the player it takes through the step, which gives it back.
class FUEAction : public core::Node {
    REFLECTED(core::Node)

    FUEBaseStepData data;
    std::unique_ptr<FUECondition> condition;  // ends it

    FUEAction() : FUEAction(std::make_unique<FUEWaitUntilClickCondition>()) {}
    explicit FUEAction(std::unique_ptr<FUECondition> condition) : condition(std::move(condition)) {}

    // Before it plays: what the player may do until then.
    virtual void SetSceneBeforAction(FUEStep&) {}
    // Asked in each step until it is there or can't come.
    enum class Chance { Waits, Ready, Lost };
    virtual Chance Look(FUEStep& step);
    virtual void PlayAction(FUEStep& step) = 0;
    // While it lasts: the player couldn't do it any more.
    virtual bool IsLost(const FUEStep&) const { return false; }
    virtual void SetSceneDefault(FUEStep&) {}
    // What it takes place in has ended: the level.
    virtual bool IsOver() const;

protected:
    // On a calm board, with moves left.
    static bool IsCalm();
};

// About one cell that it has to find.
class FUEPowerupAction : public FUEAction {
    REFLECTED(FUEAction)
    using FUEAction::FUEAction;

    bool IsLost(const FUEStep& step) const override { return !step.centerSlot; }
};

}  // namespace levelscreen
