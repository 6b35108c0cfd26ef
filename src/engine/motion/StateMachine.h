#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace engine {

class Animator;

// Something that an animator does besides while it is in a state or a group of states. Every
// animator has its own, so they may remember things.
class StateBehaviour {
public:
    static const Type& StaticType();
    virtual const Type& GetType() const { return StaticType(); }
    virtual ~StateBehaviour() = default;

    virtual void WhenEntered(Animator&) {}
    virtual void EachStep(Animator&) {}
    virtual void WhenLeft(Animator&) {}
};

struct AnimatorState {
    REFLECTED()
    std::string name;
    std::string clip;  // the one of its own name, unless told
    float speed = 1;
    std::string speedParameter;  // multiplies it
    std::string tag;
    std::string group;
    std::vector<std::unique_ptr<StateBehaviour>> behaviours;
};

struct StateGroup {
    REFLECTED()
    std::string name;
    std::vector<std::unique_ptr<StateBehaviour>> behaviours;
};

struct StateChange {
    REFLECTED()
    std::string from;  // a state or a group; none: any
    std::string to;
    std::vector<std::string> when;  // all of: happy, !happy, speed>0.5, speed<2, side=1
    bool atEnd = false;             // only when the state's clip has been played
    float fade = 0;                 // seconds from one clip to the other
};

struct AnimatorParameter {
    REFLECTED()
    std::string name;
    float value = 0;
};

// Which clips follow each other, and why:
//
//     StateMachine
//       states
//         - name idle
//         - name walk, speedParameter pace, tag moving
//         - name greet, clip wave
//       changes
//         - from idle, to walk, when walking, fade 0.2
//         - from walk, to idle, when !walking, fade 0.2
//         - to greet, when greet
//         - from greet, to idle, atEnd
//       parameters
//         - name pace, value 1
//
// It begins with the first state. Of the changes that could be made, the first is.
class StateMachine : public DataAsset {
    REFLECTED(DataAsset)

    std::vector<AnimatorState> states;
    std::vector<StateGroup> groups;
    std::vector<StateChange> changes;
    std::vector<AnimatorParameter> parameters;

    void WhenRead() override;
};

}  // namespace engine
