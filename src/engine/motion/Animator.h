#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Spring.h"
#include "engine/motion/StateMachine.h"

namespace engine {

// Plays the clips of its object's player as a state machine says. Code sets parameters; by the end
// of the step the state has changed.
class Animator : public Component {
    REFLECTED(Component)

    Ref<StateMachine> machine;
    float speed = 1;

    // With the name of the state or the group.
    Event<std::string> entered;
    Event<std::string> left;

    void SetBool(std::string_view name, bool value) { SetFloat(name, value); }
    void SetInt(std::string_view name, int value) { SetFloat(name, static_cast<float>(value)); }
    // Softly, if it is given time.
    void SetFloat(std::string_view name, float value, float seconds = 0);
    void SetTrigger(const std::string& name);  // on until a change uses it
    void ResetTrigger(const std::string& name) { SetFloat(name, 0); }

    bool GetBool(std::string_view name) const { return GetFloat(name) != 0; }
    int GetInt(std::string_view name) const { return static_cast<int>(GetFloat(name)); }
    float GetFloat(std::string_view name) const;

    // At once, whatever the changes say. Returns how long the state takes, in seconds.
    float Enter(const std::string& state, float fade = 0);

    std::string StateName() const { return state ? state->name : ""; }
    std::string StateTag() const { return state ? state->tag : ""; }
    float StateLength() const;  // in seconds at a speed of 1
    float StateSpeed() const;

    void WhenEnabled() override;
    void WhenStarted() override;
    void EachLateStep() override;

private:
    struct Parameter {
        std::string name;
        Spring<float> now;
        float target = 0;
        bool isTrigger = false;
    };
    struct Condition {
        std::size_t parameter;
        char comparison;
        float value;
    };

    struct Change {
        const StateChange* told;
        std::vector<Condition> conditions;
    };
    using Behaviours = std::vector<std::unique_ptr<StateBehaviour>>;

    void Prepare();
    void Begin();
    void Switch(AnimatorState& next, float fade);
    void Tell(Event<std::string>& event, const std::string& name, Behaviours& behaviours,
              void (StateBehaviour::*hook)(Animator&));
    Behaviours& GroupBehaviours();
    const std::string& ClipName() const;

    std::size_t Number(std::string_view parameter);
    Condition ParseCondition(std::string_view text);
    bool IsTrue(const Condition& condition) const;
    bool MayMake(const Change& change) const;

    std::vector<Parameter> parameters;
    StateMachine own;  // a copy, since behaviours remember things
    std::vector<Change> changes;
    Ref<ClipPlayer> player;
    AnimatorState* state = nullptr;
    double played = 0;  // steps of the state's clip
};

}  // namespace engine
