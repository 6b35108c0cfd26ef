#include "engine/base/Log.h"
#include "story/graph/ActionNode.h"

namespace story {

// Says in the log that a scene has come this far.
class DebugNode : public InstantNode {
    REFLECTED(InstantNode)

    std::string text = "DebugText";

    void Apply() override { engine::Log::Info("{0}", text); }
    Skipped WhenSkipped() const override { return Skipped::Passes; }
};

FIELDS(DebugNode, text)

}  // namespace story
