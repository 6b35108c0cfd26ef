#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "core/util/IWeightObject.h"
#include "core/util/MinMaxValue.h"
#include "core/util/WeightedCollection.h"
#include "park/characters/BaseCharacter.h"

namespace park {

// Somebody who comes to the park for a while, or an animal that is there anyway: how often, from
// where, and what he does.
class PassersData : public core::Node, public core::IWeightObject {
    REFLECTED(core::Node)

    struct IdleActionData {
        REFLECTED()
        std::string name;  // an idle graph
        float weight = 1;
        float Weight() const { return weight; }
    };
    struct SpawnData {
        REFLECTED()
        std::string name;  // a point of his paths
        float weight = 1;
        float Weight() const { return weight; }
    };

    std::vector<std::unique_ptr<core::ConditionNode>> conditions;  // all must hold
    std::string characterName;
    float weight = 1;
    core::WeightedCollection<IdleActionData> logicCollection;
    core::WeightedCollection<SpawnData> spawnCollection;

    float Weight() const override { return weight; }
    bool IsAvailable() const;
    std::string GetRandomAction();  // "" for one who does what his own graphs say
    std::string GetRandomSpawnPosition();

    // Null when there is nobody of that name.
    virtual BaseCharacter* TrySpawnCharacter();

    void Instruct(BaseCharacter& character);  // what he does here

protected:
    BaseCharacter* Spawn(const std::string& name);
};

// Two who come together. What the second one does is up to the first.
class MultyPassersData : public PassersData {
    REFLECTED(PassersData)

    std::string additionalCharacterName;

    BaseCharacter* TrySpawnCharacter() override;
};

// All who may come.
class PassersDataBase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    core::WeightedCollection<std::unique_ptr<PassersData>> data;
    core::MinMaxValue countOnScene;  // so many are invited, and never more let in
    core::MinMaxValue delay;         // seconds before each

    PassersData& GetRandomPasserData();

    static PassersDataBase* Find(const std::string& name);  // null when there is none
};

}  // namespace park
