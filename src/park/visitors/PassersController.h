#pragma once

#include <map>

#include "park/visitors/PassersData.h"

namespace park {

// Lets people and animals come to the park and leave again: each after a while, never while a scene
// plays. For everybody who leaves somebody else is invited.
class PassersController : public engine::Component {
    REFLECTED(engine::Component)

    std::string dataBaseName;

    void Init();  // the game is ready

    int Count() const { return static_cast<int>(_characters.size()); }

    void WhenDestroyed() override;

private:
    void SpawnCharacterWithDelay(int count);
    void SpawnCharacterWithDelay() { SpawnCharacterWithDelay(1); }
    void SpawnCharacter();
    void LetIn(PassersData& data);
    void OnRemoveCharacter(BaseCharacter* character);

    engine::Ref<PassersDataBase> dataBase;
    std::map<std::string, engine::Ref<BaseCharacter>> _characters;
    bool isDestroy = false;
};

}  // namespace park
