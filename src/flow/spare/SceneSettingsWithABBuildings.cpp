#include "core/util/Settings.h"
#include "flow/SceneSettings.h"
#include "game/settings/ABTestController.h"

namespace flow {

// One of the park's scenes whose buildings are others for some players.
class SceneSettingsWithABBuildings : public SceneSettings {
    REFLECTED(SceneSettings)
    std::string scenarioID;
    engine::Ref<park::BuildingsSettings> buildingsSettingsVariant;  // for its variant 1

    park::BuildingsSettings* BuildingsSettings() const override {
        auto* tests = core::Settings::Find<game::ABTestController>();
        return tests && tests->GetVariant(scenarioID) == 1 ? buildingsSettingsVariant.Get()
                                                           : SceneSettings::BuildingsSettings();
    }
};

FIELDS(SceneSettingsWithABBuildings, scenarioID, buildingsSettingsVariant)

}  // namespace flow
