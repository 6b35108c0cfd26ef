#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "engine/draw/PictureName.h"
#include "engine/scene/Template.h"
#include "park/shop/Status.h"
#include "park/stalls/UpgradableItem.h"

namespace game {
class ProductsPack;
}

namespace journal {

enum class CutsceneState { NotOpen, Finished };
enum class AnimalType { tigers, lions, panthers, zebras, giraffes, rhinos, other };

// Something that an animal of the park can learn, level by level. When it knows how, there is a
// scene, and a present.
class TrainingItem : public core::Node {
    REFLECTED(core::Node)

    std::string key;  // also of its texts
    std::string animalName;
    AnimalType animalType = AnimalType::other;
    park::Status status = park::Status::locked;  // in which it begins
    engine::PictureName notificationIcon;
    engine::Ref<engine::Template> iconPrefab;  // on its card
    std::string cutsceneObject;
    park::UpgradableItemWithPrice upgrade;
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;
    std::string rewards;  // the key of a pack, or none

    park::Status currentStatus = park::Status::locked;
    CutsceneState cutsceneState = CutsceneState::NotOpen;

    bool Available() const { return status != park::Status::locked && !Finished(); }
    bool Finished() const { return cutsceneState == CutsceneState::Finished; }
    const settings::Price* GetCurrentPrice() const;  // null when the next step can't be bought
    game::ProductsPack* GetRewards() const;          // null when there are none

    void PlayAction();  // the next level
    void BuyAction();
    // The first time. While another scene plays these do nothing.
    void PlayCutSceneAction();
    void PlayForceCutSceneAction();  // once more, without a present
    void GiveOutRewards();

private:
    bool BringScene() const;
};

}  // namespace journal
