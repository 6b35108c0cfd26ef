#pragma once

#include "core/graph/Node.h"
#include "core/types/BoosterType.h"

namespace levelscreen {

// What ends a step of a tutorial. It belongs to its file and is asked anew in each run.
class FUECondition : public core::Node {
    REFLECTED(core::Node)

    virtual void Start() {}
    virtual bool IsOver() = 0;
};

class FUEEmptyCondition : public FUECondition {
    REFLECTED(FUECondition)

    bool IsOver() override { return true; }
};

class FUEWaitForSecondsCondition : public FUECondition {
    REFLECTED(FUECondition)

    float time = 0;

    void Start() override;
    bool IsOver() override;

private:
    double end = 0;
};

// The player has read it. Who falls asleep over it is woken by the board.
class FUEWaitUntilClickCondition : public FUEWaitForSecondsCondition {
    REFLECTED(FUEWaitForSecondsCondition)

    FUEWaitUntilClickCondition() { time = 20; }

    void Start() override;
    bool IsOver() override { return isFinished || FUEWaitForSecondsCondition::IsOver(); }

private:
    void Finish() { isFinished = true; }

    bool isFinished = false;
};

class FUEWaitUntilMoveCondition : public FUECondition {
    REFLECTED(FUECondition)

    int movesCount = 1;

    void Start() override;
    bool IsOver() override;

private:
    int movesAtFirst = 0;
};

// One of the buttons for boosters was pressed.
class FUEWaitUntilButtonClickedStepData : public FUECondition {
    REFLECTED(FUECondition)

    void Start() override { isFinished = false; }
    void Finish() { isFinished = true; }
    bool IsOver() override { return isFinished; }

private:
    bool isFinished = false;
};

class FUEWaitUntilBoosterWasteStepData : public FUECondition {
    REFLECTED(FUECondition)

    core::BoosterType boosterType = core::BoosterType::Hammer;

    void Start() override;
    bool IsOver() override;

private:
    int Count() const;

    int countAtFirst = 0;
};

// What most steps wait for.
inline std::unique_ptr<FUECondition> AMove() {
    return std::make_unique<FUEWaitUntilMoveCondition>();
}

}  // namespace levelscreen
