#include "core/graph/ConditionNode.h"
#include "engine/base/Preferences.h"
#include "story/graph/FieldType.h"

namespace story {

// Whether this device keeps that value. One that is missing reads as 0 or an empty text.
class PlayerPrefsCondition : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    bool equal = true;  // no: whether it keeps another one
    std::string key;
    FieldType fieldType = FieldType::Int;
    int intValue = 0;
    float floatValue = 0;
    std::string stringValue;

    bool GetState() const override { return IsSame() == equal; }

private:
    bool IsSame() const {
        switch (fieldType) {
            case FieldType::Int:
                return engine::Preferences::GetWhole(key) == intValue;
            case FieldType::Float:
                return static_cast<float>(engine::Preferences::GetReal(key)) == floatValue;
            case FieldType::String:
                return engine::Preferences::GetText(key) == stringValue;
        }
        return false;
    }
};

FIELDS(PlayerPrefsCondition, equal, key, fieldType, intValue, floatValue, stringValue)

}  // namespace story
