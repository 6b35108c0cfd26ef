#include "park/visitors/PassersData.h"

#include "core/graph/Holds.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"

namespace park {

using engine::Random;

FIELDS(PassersData::IdleActionData, name, weight)
FIELDS(PassersData::SpawnData, name, weight)
FIELDS(PassersData, conditions, characterName, weight, logicCollection, spawnCollection)
FIELDS(MultyPassersData, additionalCharacterName)
FIELDS(PassersDataBase, data, countOnScene, delay)

bool PassersData::IsAvailable() const {
    bool holds = true;
    for (const std::unique_ptr<core::ConditionNode>& condition : conditions) {
        holds = core::Holds(*condition) && holds;
    }
    return holds;
}

std::string PassersData::GetRandomAction() {
    return logicCollection.empty()
               ? ""
               : logicCollection.GetRandomWeightedItem(Random::Decoration()).name;
}

std::string PassersData::GetRandomSpawnPosition() {
    return spawnCollection.GetRandomWeightedItem(Random::Decoration()).name;
}

BaseCharacter* PassersData::TrySpawnCharacter() {
    return Spawn(characterName);
}

BaseCharacter* PassersData::Spawn(const std::string& name) {
    return Characters::CreateCharacterInScene(
        name, Characters::FindPoint(name, GetRandomSpawnPosition()), 0, Characters::Idle::On);
}

void PassersData::Instruct(BaseCharacter& character) {
    character.CharacterAI->DrawIdleActions = [self = engine::Ref(this)] {
        return self ? self->GetRandomAction() : "";
    };
}

BaseCharacter* MultyPassersData::TrySpawnCharacter() {
    if (BaseCharacter* companion = Spawn(additionalCharacterName)) {
        companion->CharacterAI->Enable(false);
    }
    return PassersData::TrySpawnCharacter();
}

PassersData& PassersDataBase::GetRandomPasserData() {
    return *data.GetRandomWeightedItem(Random::Decoration());
}

PassersDataBase* PassersDataBase::Find(const std::string& name) {
    std::string file = "settings:PassersData/" + name;
    return engine::Assets::Has(file) ? engine::Assets::Get<PassersDataBase>(file) : nullptr;
}

}  // namespace park
