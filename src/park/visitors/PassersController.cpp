#include "park/visitors/PassersController.h"

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "game/GameSteps.h"
#include "park/characters/Characters.h"
#include "story/graph/ActionManager.h"

namespace park {

FIELDS(PassersController, dataBaseName)

static const game::StartStep invite(game::GameStart::InvitePassers, [](game::Start) {
    for (PassersController* each : engine::World::Current().All<PassersController>()) {
        each->Init();
    }
});

void PassersController::Init() {
    if (dataBase) {
        return;  // whoever had to go has made room for the next one
    }
    dataBase = PassersDataBase::Find(dataBaseName);
    if (dataBase) {
        SpawnCharacterWithDelay(static_cast<int>(dataBase->countOnScene.min));
    }
}

void PassersController::SpawnCharacterWithDelay(int count) {
    float seconds = 0;
    for (int i = 0; i < count; ++i) {
        seconds += engine::Random::Decoration().Range(dataBase->delay.min, dataBase->delay.max);
        core::InvokeHelper::Invoke(engine::IfAlive(this, &PassersController::SpawnCharacter),
                                   seconds);
    }
}

void PassersController::SpawnCharacter() {
    if (!TakesPart() || story::ActionManager::Plays()) {
        return SpawnCharacterWithDelay();
    }
    if (Count() >= static_cast<int>(dataBase->countOnScene.max)) {
        return;
    }
    PassersData& passer = dataBase->GetRandomPasserData();
    if (!Characters::FindCharacter(passer.characterName) &&
        !_characters.contains(passer.characterName) && passer.IsAvailable()) {
        LetIn(passer);
    } else {
        SpawnCharacterWithDelay();
    }
}

void PassersController::LetIn(PassersData& data) {
    if (BaseCharacter* character = data.TrySpawnCharacter()) {
        character->OnRemoveCharacter.Add(this, &PassersController::OnRemoveCharacter);
        data.Instruct(*character);
        _characters[data.characterName] = character;
    }
}

void PassersController::OnRemoveCharacter(BaseCharacter* character) {
    _characters.erase(character->characterName);
    if (!isDestroy) {
        SpawnCharacterWithDelay();
    }
}

void PassersController::WhenDestroyed() {
    isDestroy = true;
    for (auto& [name, character] : std::exchange(_characters, {})) {
        if (character) {
            Characters::RemoveCharacter(*character);
            character->Object().Destroy();
        }
    }
}

}  // namespace park
