#pragma once

#include <string>

#include "core/graph/Node.h"

namespace story {

class ActionStage;
class IActionOwner;
class QuestTraces;

// Something that happens in a scene: somebody walks, the camera moves, a gate becomes new. Its
// stage starts it, then calls Update() in each step until it has finished. A kind overrides what it
// needs and calls the base first. Most are an InstantNode, a TimedNode or a WaitNode.
//
// Nodes belong to their file: the stages of two readers hold the very same ones.
class ActionNode : public core::Node {
    REFLECTED(core::Node)

    enum class State { Waiting, Running, RunningDetached, Completed };

    bool DoNotWaitForFinish = false;  // what follows begins at once

    State CurrentState = State::Waiting;
    engine::Ref<ActionStage> ParentStage;  // in whose queue it stands

    virtual void Start();
    virtual void Update() {}
    virtual void Finish();  // also when the stage ends while it runs
    // The scene is skipped: what it does is done at once. It may not have begun, or be over.
    virtual void ForceFinish();

    // Whether it puts others behind all that wait in its stage.
    virtual bool Branches() const { return false; }

    // Whether the player has to decide something: nobody does so for them by skipping.
    virtual bool StopsSkipping() const { return false; }

    // What it changes in the park for good, for the repair of saves.
    virtual void LeaveTraces(QuestTraces&) const {}

    bool IsRunning() const { return CurrentState == State::Running; }
    bool IsRunningAtAll() const { return IsRunning() || CurrentState == State::RunningDetached; }
    bool IsCompleted() const { return CurrentState == State::Completed; }

    IActionOwner* ParentQuest() const;  // on whose behalf it happens, or null

protected:
    // An empty name stands for the one on whose behalf the stage plays.
    std::string Whose(std::string name) const;
};

// Done as soon as it begins. Most are done, too, when the scene is skipped before they had their
// turn; `WhenSkipped` says otherwise.
class InstantNode : public ActionNode {
    REFLECTED(ActionNode)

    virtual void Apply() {}

    void Start() override;
    void ForceFinish() override;

protected:
    InstantNode() = default;  // no step by itself

    enum class Skipped { Applies, Passes };
    virtual Skipped WhenSkipped() const { return Skipped::Applies; }
};

// Goes on until something is so.
class WaitNode : public ActionNode {
    REFLECTED(ActionNode)

    virtual bool IsOver() = 0;

    void Update() override;
};

}  // namespace story
