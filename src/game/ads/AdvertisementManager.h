#pragma once

#include <functional>
#include <map>
#include <string>

#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"

namespace game {

class AdvertisementProvider;

// Videos that the player may watch for something. Each place that offers one has a name, its
// placement, with a unit in AdvertisementSettings:
//
//     if (ads->IsReady("TryAgain")) ads->Show("TryAgain", IfAlive(this, &Window::TryAgain));
//
// Whoever asked is called once it was watched to its end, however late that is, and only they. The
// events tell everybody else.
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
    // One at a time: a second tap changes nothing.
    void Show(const std::string& placement, std::function<void()> watched = nullptr);
    // Whatever the unit says.
    void ForceShow(const std::string& placement, std::function<void()> watched = nullptr);

    // --- called by the providers
    void VideoStarted(AdvertisementProvider& provider, const std::string& placement);
    void VideoCompleted(AdvertisementProvider& provider, const std::string& placement);
    void VideoSkipped(AdvertisementProvider& provider, const std::string& placement);
    void VideoFailed(AdvertisementProvider& provider, const std::string& placement);

private:
    void SaveAdvertisement(const std::string& placement);
    void End();

    bool isShowing = false;
    std::map<std::string, std::function<void()>> whoAsked;  // by placements
};

}  // namespace game
