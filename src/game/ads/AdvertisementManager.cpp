#include "game/ads/AdvertisementManager.h"

#include "audio/AudioManager.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/ads/AdvertisementData.h"
#include "game/ads/AdvertisementSettings.h"
#include "game/ads/AdvertisingUserStatusLoader.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "net/gameserver/GameServer.h"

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
    const std::int64_t last = Saved<AdvertisementData>().GetTime(placement);
    return unit && unit->IsAvailable() && DateTimeUtils::GetCurrentTime() >= last + unit->interval;
}

bool AdvertisementManager::IsReady(const std::string& placement) const {
    return net::GameServer::CheckReachability() && net::GameServer::Instance().IsOnline() &&
           Settings().GetProviderWithHighestPrior(placement) && IsUnitReady(placement);
}

void AdvertisementManager::Show(const std::string& placement) {
    if (IsUnitReady(placement)) {
        ForceShow(placement);
    }
}

void AdvertisementManager::ForceShow(const std::string& placement) {
    if (AdvertisementProvider* provider = Settings().GetProviderWithHighestPrior(placement)) {
        engine::Log::Info("Ads provider is {0}", provider->id);
        provider->Show(placement);
    }
}

// --- what became of it

static void Silence(bool on) {
    if (auto* audio = audio::AudioManager::Instance()) {
        on ? audio->OnVideoStarted() : audio->OnVideoEnded();
    }
}

void AdvertisementManager::VideoStarted(AdvertisementProvider& provider,
                                        const std::string& placement) {
    Silence(true);
    if (AdsUnit* unit = Settings().GetUnit(placement)) {
        unit->OnVideoStarted(provider);
    }
    OnVideoStarted(placement);
}

void AdvertisementManager::VideoCompleted(AdvertisementProvider& provider,
                                          const std::string& placement) {
    Silence(false);
    SaveAdvertisement(placement);
    if (AdsUnit* unit = Settings().GetUnit(placement)) {
        unit->OnVideoCompleted(provider);
    }
    OnVideoCompleted(placement);
    // Awaits TrackerData: AddAds(), here and when one has failed.
    StorageController::Instance()->SaveAll(FromMatch3::Yes);
}

void AdvertisementManager::VideoSkipped(AdvertisementProvider&, const std::string& placement) {
    Silence(false);
    OnVideoSkipped(placement);
}

void AdvertisementManager::VideoFailed(AdvertisementProvider&, const std::string& placement) {
    Silence(false);
    if (AdsUnit* unit = Settings().GetUnit(placement)) {
        unit->OnVideoFailed();
    }
    OnVideoFailed(placement);
}

void AdvertisementManager::SaveAdvertisement(const std::string& placement) {
    Saved<AdvertisementData>().SetTime(placement, DateTimeUtils::GetCurrentTime());
    for (const auto& provider : Settings().adsProviders) {
        provider->Cache(placement);
    }
}

}  // namespace game
