#pragma once

#include <string>

#include "core/util/MonoSingleton.h"
#include "core/util/OrderedMap.h"

namespace story {
class AnimalAreaPack;
class QuestSystem;
}  // namespace story

namespace journal {

// An area of animals while it is played.
class AnimalAreaData : public engine::Referable {
public:
    std::string key;  // the id of its quests
    int currentCoins = 0;
    story::AnimalAreaPack* questPack = nullptr;  // as long as the quests aren't read anew

    bool TrySubstractCoins(int amount);  // false when it hasn't so many
};

// All areas that have quests.
class AnimalAreaController : public core::MonoSingleton<AnimalAreaController> {
    REFLECTED(core::MonoSingleton<AnimalAreaController>)

    engine::Ref<AnimalAreaData> activeData;  // the one that the player has chosen last, or null
    core::OrderedMap<std::string, AnimalAreaData> animalAreas;

    void LoadFromQuestSystem(story::QuestSystem& quests);

    AnimalAreaData* GetData(const std::string& key) { return animalAreas.Find(key); }
    bool TryGetData(const std::string& key, engine::Ref<AnimalAreaData>& data);

    // Throws when the amount is negative or the area isn't there.
    bool TrySubstractStarsFromArea(int amount, const std::string& areaKey);
};

}  // namespace journal
