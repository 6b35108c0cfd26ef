/*
 * Runs a private copy of a state machine and has the clip player show the current state. Code
 * writes parameters; once a step EachLateStep moves them towards their targets, calls the
 * behaviours and makes the first change whose conditions hold. Begin, Enter and the changes all
 * end in Switch, which tells the old state, starts the clip and tells the new one. Conditions
 * refer to parameters by index, so parameters are added but never removed.
 */
#include "engine/motion/Animator.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/base/Text.h"
#include "engine/data/CopyFields.h"
#include "engine/scene/World.h"

namespace engine {

FIELDS(Animator, machine, speed, entered, left)
METHODS(Animator, SetTrigger, ResetTrigger)

// --- parameters

std::size_t Animator::Number(std::string_view name) {
    auto found = std::ranges::find(parameters, name, &Parameter::name);
    // Taken before push_back, which makes the iterator invalid. For a new name it is the old size
    // and so the place of the new entry.
    std::size_t number = found - parameters.begin();
    if (found == parameters.end()) {
        parameters.push_back({std::string(name)});
    }
    return number;
}

// With time, only the target changes here and EachLateStep brings the value there; without, the
// value jumps and stands still.
void Animator::SetFloat(std::string_view name, float value, float seconds) {
    Parameter& parameter = parameters[Number(name)];
    parameter.target = value;
    parameter.now.seconds = seconds;
    if (seconds <= 0) {
        parameter.now.value = value;
        parameter.now.speed = 0;
    }
}

void Animator::SetTrigger(const std::string& name) {
    SetFloat(name, 1);
    parameters[Number(name)].isTrigger = true;
}

float Animator::GetFloat(std::string_view name) const {
    auto* found = FindIn(parameters, name, &Parameter::name);
    return found ? found->now.value : 0;
}

// "!open" is true at 0 and "open" at anything else. "speed>0.5" splits at place 5 into the name,
// '>' and 0.5; a number that can't be read counts as 0.
Animator::Condition Animator::ParseCondition(std::string_view text) {
    if (text.starts_with('!')) {
        return {Number(text.substr(1)), '!', 0};
    }
    std::size_t place = text.find_first_of("<>=");
    if (place == std::string_view::npos) {
        return {Number(text), '?', 0};
    }
    float value = ParseNumber<float>(text.substr(place + 1)).value_or(0);
    return {Number(text.substr(0, place)), text[place], value};
}

bool Animator::IsTrue(const Condition& condition) const {
    float value = parameters[condition.parameter].now.value;
    switch (condition.comparison) {
        case '<':
            return value < condition.value;
        case '>':
            return value > condition.value;
        case '=':
            return value == condition.value;
        case '!':
            return value == 0;
        default:
            return value != 0;
    }
}

// --- states

// Switched off and on again it begins anew.
void Animator::WhenEnabled() {
    state = nullptr;
    Begin();
}

void Animator::WhenStarted() {
    if (!state) {  // whoever made it has told it the machine since
        Begin();
    }
}

void Animator::Begin() {
    Prepare();
    if (!own.states.empty()) {
        Switch(own.states.front(), 0);
    }
}

// Does its work once: a player that is set marks it as done. Without a machine it changes nothing,
// so it can be called again when there is one.
void Animator::Prepare() {
    if (!machine || player) {
        return;
    }
    player = &Object().GetOrAdd<ClipPlayer>();
    CopyFields(StateMachine::StaticType(), machine.Get(), &own);
    for (const AnimatorParameter& given : own.parameters) {
        // What code has set before this counts more than the value in the machine.
        if (!FindIn(parameters, given.name, &Parameter::name)) {
            SetFloat(given.name, given.value);
        }
    }
    for (const StateChange& told : own.changes) {
        // The pointer leads into own.changes, which must not grow or move from here on.
        Change& change = changes.emplace_back(&told);
        for (const std::string& text : told.when) {
            change.conditions.push_back(ParseCondition(text));
        }
    }
}

float Animator::Enter(const std::string& name, float fade) {
    Prepare();
    auto* next = FindIn(own.states, name, &AnimatorState::name);
    if (!next) {
        return 0;
    }
    Switch(*next, fade);
    // A clip of 2 seconds at speed 0.5 takes 4. The lower limit keeps a speed of 0 from dividing
    // by zero.
    return StateLength() / std::max(StateSpeed(), 0.001f);
}

// Goes from the inside out and back in: old state, old group, new group, new state. Between two
// states of one group, the group hears nothing.
void Animator::Switch(AnimatorState& next, float fade) {
    bool newGroup = !state || state->group != next.group;
    if (state) {
        Tell(left, state->name, state->behaviours, &StateBehaviour::WhenLeft);
    }
    // Must come before state changes, as GroupBehaviours looks up the group of the current state.
    if (state && newGroup) {
        Tell(left, state->group, GroupBehaviours(), &StateBehaviour::WhenLeft);
    }
    state = &next;
    played = 0;
    if (player->Has(ClipName())) {
        player->FadeTo(ClipName(), fade);
    } else {
        player->Stop();
    }
    if (newGroup) {
        Tell(entered, next.group, GroupBehaviours(), &StateBehaviour::WhenEntered);
    }
    Tell(entered, next.name, next.behaviours, &StateBehaviour::WhenEntered);
}

void Animator::Tell(Event<std::string>& event, const std::string& name, Behaviours& behaviours,
                    void (StateBehaviour::*hook)(Animator&)) {
    if (name.empty()) {  // no group
        return;
    }
    for (auto& behaviour : behaviours) {
        Guard(*this, name, [&] { ((*behaviour).*hook)(*this); });
    }
    event(name);
}

Animator::Behaviours& Animator::GroupBehaviours() {
    static Behaviours none;
    auto* group = FindIn(own.groups, state->group, &StateGroup::name);
    return group ? group->behaviours : none;
}

const std::string& Animator::ClipName() const {
    return state->clip.empty() ? state->name : state->clip;
}

float Animator::StateLength() const {
    return state ? player->Length(ClipName()) : 0;
}

float Animator::StateSpeed() const {
    if (!state) {
        return 0;
    }
    return speed * state->speed *
           (state->speedParameter.empty() ? 1 : GetFloat(state->speedParameter));
}

// --- each step

void Animator::EachLateStep() {
    for (Parameter& parameter : parameters) {
        if (parameter.now.value != parameter.target) {
            parameter.now.Follow(parameter.target);
        }
    }
    if (!state) {
        return;
    }
    if (Time::Delta() > 0) {
        played += StateSpeed();
        // Both lists are fixed before the first call, so a behaviour that enters another state
        // doesn't alter whose turn comes next.
        for (Behaviours* some : {&state->behaviours, &GroupBehaviours()}) {
            for (auto& behaviour : *some) {
                Guard(*this, "EachStep", [&] { behaviour->EachStep(*this); });
            }
        }
    }
    auto change = std::ranges::find_if(changes, [this](auto& one) { return MayMake(one); });
    if (change != changes.end()) {
        for (const Condition& condition : change->conditions) {
            if (parameters[condition.parameter].isTrigger) {
                // Before Enter, so that a trigger set again by a behaviour on the way isn't lost.
                ResetTrigger(parameters[condition.parameter].name);
            }
        }
        Enter(change->told->to, change->told->fade);
    }
    player->speed = StateSpeed();
}

bool Animator::MayMake(const Change& change) const {
    const StateChange& told = *change.told;
    if (!told.from.empty() && told.from != state->name && told.from != state->group) {
        return false;
    }
    // Lengths go through float seconds and back, so the sum of steps may miss the end by a trace.
    // With 60 steps a second, a clip of 0.5 seconds is over from 29.999. In a loop, played goes on
    // growing and the end stays reached.
    constexpr double Hair = 1e-3;
    if (told.atEnd && played < StateLength() * Time::StepsPerSecond - Hair) {
        return false;
    }
    // Only a trigger leads from a state to itself; what stays true would do so in every step.
    bool pulled = std::ranges::any_of(change.conditions, [this](const Condition& condition) {
        return parameters[condition.parameter].isTrigger;
    });
    return (told.to != state->name || told.atEnd || pulled) &&
           std::ranges::all_of(change.conditions,
                               [this](const Condition& condition) { return IsTrue(condition); });
}

}  // namespace engine
