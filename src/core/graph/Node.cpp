#include "core/graph/Node.h"

#include "engine/data/CopyFields.h"

namespace core {

FIELDS(Node)

std::unique_ptr<Node> Node::Clone() const {
    const engine::Type& type = GetType();
    void* copy = type.make();
    engine::CopyFields(type, dynamic_cast<const void*>(this), copy);
    return std::unique_ptr<Node>(static_cast<Node*>(type.asReferable(copy)));
}

}  // namespace core
