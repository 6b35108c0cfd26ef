#pragma once

#include "engine/data/Xml.h"

namespace flow {

// Something that an XML file asks before it opens the way.
class UnlockConditionBase {
public:
    virtual ~UnlockConditionBase() = default;

    virtual bool IsFullfilled() const = 0;
    virtual bool ReadXml(const engine::Xml& subtree) = 0;  // false for a faulty one
};

}  // namespace flow
