#include "park/ParkNames.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "park/buildings/BuildingsSettings.h"
#include "park/characters/CharacterAssetDataBase.h"

namespace park {

using engine::Meaning;

// Null while its bundle isn't there: then nobody knows better, either.
template <class T>
static T* Find(const char* file) {
    return engine::Assets::Has(file) ? engine::Assets::Get<T>(file) : nullptr;
}

static Meaning Answer(std::string_view name, bool isKnown, const char* fault) {
    return {std::string(name), isKnown ? "" : engine::Format(fault, name)};
}

Meaning FindNamed(BaseCharacter*, std::string_view name, std::string_view) {
    auto* people = Find<CharacterAssetDataBase>("park:CharacterDataBase");
    return Answer(
        name,
        !people || engine::FindIn(people->assetDatas, name, &assets::AssetBundleGameObject::name),
        "there is nobody called \"{0}\"");
}

Meaning FindNamed(WaypointData*, std::string_view name, std::string_view) {
    auto* paths = Find<WaypointsArraySO>("park:ParkPaths");
    return Answer(name,
                  !paths || std::ranges::any_of(paths->array,
                                                [&](const WaypointPathfinder* net) {
                                                    return net->HasPoint(std::string(name));
                                                }),
                  "no point of the paths is called \"{0}\"");
}

Meaning FindNamed(Building*, std::string_view name, std::string_view) {
    auto* buildings = Find<BuildingsSettings>("settings:BuildingsSettings");
    return Answer(name,
                  !buildings || engine::FindIn(buildings->building, name,
                                               &BuildingsSettings::BuildingData::name),
                  "there is no building \"{0}\"");
}

std::string FaultOfLook(const std::string& building, const std::string& look) {
    auto* buildings = Find<BuildingsSettings>("settings:BuildingsSettings");
    const bool isKnown =
        buildings && FindNamed(static_cast<Building*>(nullptr), building, "").fault.empty();
    return !isKnown || look.empty() || buildings->Find(building, look)
               ? ""
               : engine::Format("{0} has no look \"{1}\"", building, look);
}

std::string FaultOfEmotion(const std::string& name) {
    auto* people = Find<CharacterAssetDataBase>("park:CharacterDataBase");
    assets::GameObjectDataBase* signs = people ? people->emotionDataBase.Get() : nullptr;
    return !signs || name.empty() ||
                   engine::FindIn(signs->assetDatas, name, &assets::AssetBundleGameObject::name)
               ? ""
               : engine::Format("there is no sign \"{0}\"", name);
}

}  // namespace park
