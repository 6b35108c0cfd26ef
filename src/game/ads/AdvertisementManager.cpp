/*
 * Runs the ad videos from the request to the reward. Init prepares the providers, Show or
 * ForceShow picks one, and what becomes of the video comes back through VideoStarted and then
 * VideoCompleted, VideoSkipped or VideoFailed. VideoStarted hands out a number that the later call
 * must bring along: it leads to the callback in `whoAsked` and tells the running video from one
 * given up. The placement's AdsUnit handles the reward, and the save keeps the time of the last
 * watched video.
 */
#include "game/ads/AdvertisementManager.h"

#include <utility>

#include "account/ConnectionUtility.h"
#include "audio/AudioManager.h"
#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/ads/AdvertisementData.h"
#include "game/ads/AdvertisementSettings.h"
#include "game/ads/AdvertisingUserStatusLoader.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "game/save/TrackerData.h"
#include "ui/windows/UIHintPopup.h"

namespace game {

using core::DateTimeUtils;

FIELDS(AdvertisementManager)

static const StartStep createAdvertisements(GameStart::CreateAdvertisements, [](Start) {
    AdvertisementManager::CreateInstance(true);
});

static AdvertisementSettings& Settings() {
    return core::Settings::Get<AdvertisementSettings>();
}

void AdvertisementManager::Init() {
    for (const auto& provider : Settings().adsProviders) {
        provider->Init();
        for (const auto& unit : Settings().adsUnits) {
            provider->Cache(unit->placement);
        }
    }
    AdvertisingUserStatusLoader::Load();
}

bool AdvertisementManager::IsUnitReady(const std::string& placement) const {
    const AdsUnit* unit = Settings().GetUnit(placement);
    // With an interval of 300, 299 seconds since the last video are too few and 300 are enough.
    return unit && unit->IsAvailable() &&
           Saved<AdvertisementData>().SecondsSince(placement) >= unit->interval;
}

bool AdvertisementManager::IsReady(const std::string& placement) const {
    return account::ConnectionUtility::IsConnected() &&
           Settings().GetProviderWithHighestPrior(placement) && IsUnitReady(placement);
}

void AdvertisementManager::Show(const std::string& placement, std::function<void()> watched) {
    // Only the conditions and the interval are checked here; a missing provider is left to
    // ForceShow, which tells the player.
    if (IsUnitReady(placement)) {
        ForceShow(placement, std::move(watched));
    }
}

void AdvertisementManager::ForceShow(const std::string& placement, std::function<void()> watched) {
    // Not 0 while a video runs: a second request is dropped together with its callback.
    if (showing) {
        return;
    }
    if (AdvertisementProvider* provider = Settings().GetProviderWithHighestPrior(placement)) {
        engine::Log::Info("Ads provider is {0}", provider->id);
        // VideoStarted raises `latest` by one, so this is the number the coming video will get:
        // with `latest` at 4 the callback waits under 5. It must be in place before the provider's
        // Show, which may start the video at once.
        whoAsked[latest + 1] = std::move(watched);
        provider->Show(placement);
    } else {  // there was one when the button came
        ui::UIHintPopup::Say(
            core::Language::Get("Video.None", core::Constants::LOCALIZATION_SHEET_COMMON));
    }
}

// --- what became of it

int AdvertisementManager::VideoStarted(AdvertisementProvider& provider,
                                       const std::string& placement) {
    const int video = showing = ++latest;
    if (auto* audio = audio::AudioManager::Instance()) {
        audio->OnVideoStarted();
    }
    if (AdsUnit* unit = Settings().GetUnit(placement)) {
        unit->OnVideoStarted(provider);
    }
    OnVideoStarted(placement);
    return video;
}

void AdvertisementManager::End(int video) {
    // A late end of video 4 while 5 runs must leave `showing` and the sound alone.
    if (video != showing) {
        return;  // it was given up
    }
    showing = 0;
    if (auto* audio = audio::AudioManager::Instance()) {
        audio->OnVideoEnded();
    }
}

void AdvertisementManager::VideoCompleted(AdvertisementProvider& provider,
                                          const std::string& placement, int video) {
    // Comes first, so that `showing` is already 0 when `watched` runs and perhaps asks for another
    // video.
    End(video);
    SaveAdvertisement(placement);
    if (AdsUnit* unit = Settings().GetUnit(placement)) {
        unit->OnVideoCompleted(provider);
    }
    // Taken out of `whoAsked` before it is called, so one video can't call it twice.
    if (std::function<void()> watched = std::exchange(whoAsked[video], nullptr)) {
        engine::Try("Nothing came of a watched video", watched);
    }
    OnVideoCompleted(placement);
    Saved<TrackerData>().AddAds();
    // Comes last, so that the time, the reward and the ad count go into the same save.
    StorageController::Instance()->SaveAll(FromMatch3::Yes);
}

void AdvertisementManager::VideoSkipped(AdvertisementProvider&, const std::string& placement,
                                        int video) {
    // The unit isn't told and no time is set, so a skipped video pays nothing and doesn't start
    // the interval anew.
    End(video);
    OnVideoSkipped(placement);
}

void AdvertisementManager::VideoFailed(AdvertisementProvider&, const std::string& placement,
                                       int video) {
    End(video);
    if (AdsUnit* unit = Settings().GetUnit(placement)) {
        unit->OnVideoFailed();
    }
    OnVideoFailed(placement);
    // A failed video is counted here like a completed one, though it sets no time and so doesn't
    // make the player wait.
    Saved<TrackerData>().AddAds();
}

void AdvertisementManager::SaveAdvertisement(const std::string& placement) {
    Saved<AdvertisementData>().SetTime(placement, DateTimeUtils::GetCurrentTime());
    for (const auto& provider : Settings().adsProviders) {
        provider->Cache(placement);
    }
}

}  // namespace game
