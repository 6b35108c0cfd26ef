#pragma once

#include <memory>

#include "engine/data/DataAsset.h"

namespace core {

// An element of a graph: something to do, to test or to pay.
class Node : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // Another of the same kind with the same fields.
    virtual std::unique_ptr<Node> Clone() const;
};

}  // namespace core
