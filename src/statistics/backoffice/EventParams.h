#pragma once

#include <string>

#include "statistics/backoffice/EventKinds.h"

namespace statistics {

// An event on its way to the publisher's back office. A slot that its kind doesn't have takes
// nothing.
class EventParams : public Record {
public:
    using Record::Record;

    void SetResource(int slot, const std::string& name, const engine::Json& amount) {
        SetSlot(engine::Format(ResourceName, slot), name, engine::Format(ResourceAmount, slot),
                amount);
    }
    void SetAttribute(int slot, const std::string& name, const engine::Json& value) {
        SetSlot(engine::Format(AttributeName(slot), slot), name,
                engine::Format(AttributeValue(slot), slot), value);
    }

private:
    void SetSlot(const std::string& nameId, const std::string& name, const std::string& valueId,
                 const engine::Json& value) {
        if (json.Has(nameId)) {
            Set({{nameId, name}, {valueId, value}});
        }
    }
};

}  // namespace statistics
