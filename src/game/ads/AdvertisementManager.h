#pragma once

#include <string>

#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"

namespace game {

class AdvertisementProvider;

// Videos that the player may watch for something. Each place that offers one has a name, its
// placement, with a unit in AdvertisementSettings:
//
//     if (ads->IsReady("Customization_2")) ads->Show("Customization_2");
//
// What becomes of it the events tell: ask whether it was your placement.
class AdvertisementManager : public core::MonoSingleton<AdvertisementManager> {
    REFLECTED(core::MonoSingleton<AdvertisementManager>)

    using VideoEvent = engine::Event<std::string>;  // the placement
    VideoEvent OnVideoStarted;
    VideoEvent OnVideoCompleted;
    VideoEvent OnVideoSkipped;
    VideoEvent OnVideoFailed;

    void Init() override;

    bool IsReady(const std::string& placement) const;      // one can be offered now
    bool IsUnitReady(const std::string& placement) const;  // the last one was long enough ago
    void Show(const std::string& placement);
    void ForceShow(const std::string& placement);  // whatever the unit says

    // --- called by the providers
    void VideoStarted(AdvertisementProvider& provider, const std::string& placement);
    void VideoCompleted(AdvertisementProvider& provider, const std::string& placement);
    void VideoSkipped(AdvertisementProvider& provider, const std::string& placement);
    void VideoFailed(AdvertisementProvider& provider, const std::string& placement);

private:
    void SaveAdvertisement(const std::string& placement);
};

}  // namespace game
