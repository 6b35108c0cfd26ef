#include "story/graph/ActionNode.h"

namespace story {

// Calls whatever its file has wired to it.
class SceneEventNode : public InstantNode {
    REFLECTED(InstantNode)

    engine::Event<> action;

    void Apply() override { action(); }
};

FIELDS(SceneEventNode, action)

}  // namespace story
