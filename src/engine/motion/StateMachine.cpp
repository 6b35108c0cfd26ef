/*
 * Registers the fields that state machine data is read into and, once an asset has been read,
 * reports each change that leads to or from an unknown state.
 */
#include "engine/motion/StateMachine.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/data/Outline.h"

namespace engine {

FIELDS(StateBehaviour)
FIELDS(AnimatorState, name, clip, speed, speedParameter, tag, group, behaviours)
FIELDS(StateGroup, name, behaviours)
FIELDS(StateChange, from, to, when, atEnd, fade)
FIELDS(AnimatorParameter, name, value)
FIELDS(StateMachine, states, groups, changes, parameters)

void StateMachine::WhenRead() {
    for (const StateChange& change : changes) {
        auto isFrom = [&](auto& state) {
            return state.name == change.from || state.group == change.from;
        };
        // The goal has to be a state, but the start may also be a group. A group counts only if
        // some state names it as its own; an entry in groups isn't enough. An empty start, meaning
        // any state, is not looked up.
        bool knowsTo = std::ranges::find(states, change.to, &AnimatorState::name) != states.end();
        if (!knowsTo || (!change.from.empty() && std::ranges::none_of(states, isFrom))) {
            ReportData(
                AssetName() + ".asset", 1,
                Format("no state for the change from \"{0}\" to \"{1}\"", change.from, change.to));
        }
    }
}

}  // namespace engine
