#pragma once

#include "core/util/Settings.h"
#include "engine/canvas/Image.h"
#include "park/buildings/Building.h"
#include "ui/widgets/CloudManager.h"

namespace park {

// Which signs hang over buildings while they are in a state.
class LocationBuildingsCloudSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:LocationBuildingCloudSettings";

    struct LocationItem {
        REFLECTED()
        std::string buildingKey;
        Building::State state = Building::State::Default;
        engine::PictureName icon;
        engine::Vec3 offset;
    };
    std::vector<LocationItem> items;
};

// A sign over a building. A tap on it is one on the building.
class UILocationCloud : public ui::UICloud {
    REFLECTED(ui::UICloud)

    engine::Ref<engine::Image> Icon;

    void Init(const LocationBuildingsCloudSettings::LocationItem& item);

    void UpdateCloud() override;
    void Action() override;

private:
    std::string buildingKey;
    Building::State state = Building::State::Default;
    engine::Vec3 offset;
};

class UILocationCloudManager : public ui::CloudManager<UILocationCloud> {
    REFLECTED(ui::CloudManager<UILocationCloud>)

    void UpdateClouds() override;

private:
    bool isInit = false;
};

}  // namespace park
