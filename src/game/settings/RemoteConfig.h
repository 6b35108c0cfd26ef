#pragma once

#include <string>

#include "core/util/MonoSingleton.h"
#include "engine/base/Json.h"
#include "engine/scene/Routine.h"

namespace game {

// Values that can be changed without a new build: an object in JSON at the address remoteConfigUrl
// of the general settings. They are fetched at the start and take effect with Apply(), never in the
// middle of a game.
class RemoteConfig : public core::MonoSingleton<RemoteConfig> {
    REFLECTED(core::MonoSingleton<RemoteConfig>)

    static constexpr const char* SPEND_PREDICTION = "SpendPrediction";  // will the player pay?

    void Apply();

    bool GetBool(const std::string& key) const { return values[key].Bool(); }
    std::string GetString(const std::string& key) const { return values[key].Text(); }

    void Init() override { Fetch().Start(); }

private:
    engine::Routine Fetch();

    engine::Json values = engine::Json::Object({{SPEND_PREDICTION, false}});
    engine::Json fetched;
    bool _isNewConfigFetched = false;
};

}  // namespace game
