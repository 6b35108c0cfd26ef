#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "engine/base/Event.h"

namespace game {

// Where the player was looking, and what they have typed and chosen.
class UserData : public core::BaseData {
    REFLECTED(core::BaseData)

    // "name" is what the player is called.
    struct UserInput {
        REFLECTED()
        std::string key;
        std::string name;
    };

    engine::Vec3 cameraPosition;        // in the park, and its size behind that; 0, 0, 0 is none
    std::string langCode;               // "en"
    std::string lastSaveTime;           // unused
    int trd = 0;                        // the day of trs, in seconds since 1970
    float trs = 0;                      // seconds played today, where the law limits them
    bool rt = false;                    // ... for adults too
    std::vector<UserInput> userInputs;  // see GameController::GetUserInput()

    // The park's camera tells where it looks, and is told.
    static inline engine::Event<UserData&> OnUpdate;
    static inline engine::Event<const UserData&> OnApply;
    // For whoever shows the player's name or picture: another one was chosen, or another save.
    static inline engine::Event<> OnInputsChanged;

    void Update() override;
    void Apply() override;
};

}  // namespace game
