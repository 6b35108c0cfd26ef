#pragma once

#include "engine/scene/Component.h"
#include "flow/location/LocationBundlesController.h"

namespace flow {

// Fills the park with its pictures and opens the view on it.
// Awaits LocationController: it does this then.
class ParkLoader : public engine::Component {
    REFLECTED(engine::Component)

    static ParkLoader* Instance() { return instance; }
    LocationBundlesController& Locations() { return locations; }

    void WhenCreated() override;

private:
    void LoadPictures();
    void OnSceneChanged(std::string previous, std::string next);
    static void CloseLoadingScreen();

    static inline engine::Ref<ParkLoader> instance;
    LocationBundlesController locations;
};

}  // namespace flow
