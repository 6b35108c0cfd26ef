#pragma once

#include <vector>

#include "core/types/BaseData.h"
#include "core/util/MonoSingleton.h"
#include "core/util/ValueStorage.h"
#include "story/graph/CompareType.h"

namespace story {

// What the player has decided in the story, as the save keeps it.
class DialogData : public core::BaseData {
    REFLECTED(core::BaseData)
    std::vector<core::IntValue> iv;

    void Update() override;
    void Apply() override;
};

// The variables of the stories. DialoguesValues.asset lists them.
class DialogueUserStorage {
public:
    explicit DialogueUserStorage(const core::ValueStorage& begin);

    const std::vector<core::IntValue>& Values() const { return _intValues; }
    void SetIntValue(const core::IntValue& value);  // an unknown one changes nothing
    // An unknown one doesn't hold, however it is compared.
    bool CompareValue(const core::IntValue& compareValue, CompareType type) const;
    // Takes in what was saved, also what the list doesn't know any more.
    void SetAndConnectValues(const DialogData& saved);

private:
    std::vector<core::IntValue> _intValues;
};

class DialogueSystem : public core::MonoSingleton<DialogueSystem> {
    REFLECTED(core::MonoSingleton<DialogueSystem>)

    void Init() override;
    void InitStorage(const core::ValueStorage& begin) { _userStorage = DialogueUserStorage(begin); }
    DialogueUserStorage& Storage() { return _userStorage; }

    // For files that use a variable: nothing when it is in the list.
    static std::string FaultOf(const core::IntValue& value);

private:
    DialogueUserStorage _userStorage{core::ValueStorage()};
};

}  // namespace story
