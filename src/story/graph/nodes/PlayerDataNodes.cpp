/*
 * Writes small facts that conditions can read later, either words in the player's save or values
 * in the preferences of the device. Both nodes do their work in Apply(), and `remove` turns each
 * from writing to taking away.
 */
#include <algorithm>

#include "engine/base/Preferences.h"
#include "game/save/CustomData.h"
#include "game/save/SavePart.h"
#include "story/graph/ActionNode.h"
#include "story/graph/FieldType.h"

namespace story {

// Leaves a word in the save, or takes it out. SaveCustomDataCondition asks for it.
class SaveCustomDataAction : public InstantNode {
    REFLECTED(InstantNode)

    std::string id;
    bool remove = false;

    void Apply() override {
        // A reference, not a copy: the changes below go straight into the saved list.
        std::vector<std::string>& words = game::Saved<game::CustomData>().s;
        auto word = std::ranges::find(words, id);
        // Adding a word that is there, or removing one that isn't, does nothing. So the node can
        // run twice and still leave the word in the list once.
        if (remove && word != words.end()) {
            words.erase(word);
        } else if (!remove && word == words.end()) {
            words.push_back(id);
        }
    }
};

// Keeps a value on this device, or forgets it. PlayerPrefsCondition asks for it.
class PlayerPrefsAction : public InstantNode {
    REFLECTED(InstantNode)

    std::string key;
    // Picks which one of the three values is written; the other two are ignored.
    // PlayerPrefsCondition has to name the same type, since it reads each type by a call of its
    // own.
    FieldType fieldType = FieldType::Int;
    int intValue = 0;
    float floatValue = 0;
    std::string stringValue;
    bool remove = false;

    void Apply() override {
        // Comes before the switch, as forgetting needs only the key. Afterwards a condition that
        // expects a whole number of 0 holds, because a missing value reads as 0.
        if (remove) {
            return engine::Preferences::Delete(key);
        }
        switch (fieldType) {
            case FieldType::Int:
                return engine::Preferences::SetWhole(key, intValue);
            case FieldType::Float:
                return engine::Preferences::SetReal(key, floatValue);
            case FieldType::String:
                return engine::Preferences::SetText(key, stringValue);
        }
    }
};

FIELDS(SaveCustomDataAction, id, remove)
FIELDS(PlayerPrefsAction, key, fieldType, intValue, floatValue, stringValue, remove)

}  // namespace story
