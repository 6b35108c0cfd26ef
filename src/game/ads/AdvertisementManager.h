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

    // --- called by the providers. Each video has a number: one that kept silent and was given up
    // may still be watched to its end while another one is shown.
    int VideoStarted(AdvertisementProvider& provider, const std::string& placement);
    void VideoCompleted(AdvertisementProvider& provider, const std::string& placement, int video);
    void VideoSkipped(AdvertisementProvider& provider, const std::string& placement, int video);
    void VideoFailed(AdvertisementProvider& provider, const std::string& placement, int video);

private:
    void SaveAdvertisement(const std::string& placement);
    void End(int video);

    int latest = 0;
    int showing = 0;                                // 0: none
    std::map<int, std::function<void()>> whoAsked;  // for which video
};

}  // namespace game
