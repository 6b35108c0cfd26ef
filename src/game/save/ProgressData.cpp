#include "game/save/ProgressData.h"

#include <algorithm>
#include <random>

#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/SavedTime.h"
#include "core/util/Settings.h"
#include "engine/base/Preferences.h"
#include "engine/data/FieldText.h"
#include "game/Place.h"
#include "game/save/SavePart.h"
#include "net/platform/AppUtils.h"
#include "sdk/account/KorvaneId.h"
#include "settings/CurrencySettings.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"
#include "settings/levels/Match3Settings.h"

namespace game {

using core::BoosterType;
using core::Match3Type;
using settings::AdditionalMatch3Data;

FIELDS(ProgressData::CurrencyData, type, value)
FIELDS(ProgressData::CupData, id, points, rank, totalPoints, rewardsReceived)
FIELDS(ProgressData::AchievementData, id, value)
FIELDS(ProgressData::DevToDev, lastSaveTime, coinsSpent)
FIELDS(ProgressData::GivenUpPark, syncValue, saveTime)
FIELDS(ProgressData::TeamData, teamId, badge, rt)
FIELDS(ProgressData, Hearts, gdpr, Match3Level, Fails, Match3LevelStarted, Match3Entered, mk, mlt,
       s, rt, additionalMatch3Levels, cups, WaitingForNextHeart, NextHeartRecoveryTime,
       InfinityLivesStartTime, InfinityLivesFinishTime, SaveTime, MST, WinningStreak, LosingStreak,
       dynamicPassrateParametr, UsedMessegesEver, InviteFriendsAttemtsCount,
       LastLevelWithInviteFriends, LastLevelWithFacebookReminder, FacebookReminderAttemtsCount,
       LevelsInRowWithOutFail, LastLevelCompleted, EverLoginToFacebook, GiveFBGift, GiveKRIDGift,
       EverFollowUs, AppIsRated, BuildNumber, MinSupportedVersion, MaxBundleVersion,
       MaxDefaultLevel, LastRateAppShowDate, NextRateAppShowDate, ScheduledFUEs, Boosters,
       BoostsUsedCounter, BoostersTime, CompletedAchievements, syncValue, Currencys, did, krid,
       kruid, givenUp, devToDev, teamData, b, wonRewards)

static const SavePart<ProgressData> progressData("progressData");

ProgressData::ProgressData()
    : Hearts(core::Settings::Get<settings::GameSettings>().maxHearts),
      Boosters(BoosterKinds),
      BoostsUsedCounter(BoosterKinds),
      BoostersTime(BoosterKinds) {
    TakeVersions();
    InitListOfCurrencys();
    AddConfiguredLines();
}

void ProgressData::TakeVersions() {
    BuildNumber = core::Settings::Get<settings::GeneralSettings>().GetBuildNumber();
    MinSupportedVersion =
        std::max(core::Settings::Get<settings::GameSettings>().minSupportedVersion, 0);
}

void ProgressData::AddConfiguredLines() {
    for (const AdditionalMatch3Data& line :
         core::Settings::Get<settings::Match3Settings>().match3List) {
        if (!settings::FindLine(additionalMatch3Levels, line.type, line.key)) {
            additionalMatch3Levels.push_back({line.type, line.key, line.level});
        }
    }
}

void ProgressData::Update() {
    KeepWhatWasLeft();
    TakeVersions();
    SaveTime = core::DateTimeUtils::GetCurrentTime();
    did = net::AppUtils::GetDeviceId();
    if (const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount()) {
        krid = std::to_string(account->Id());
        kruid = std::to_string(account->InternalUserId());
    }
    mk = Place::Level().key;
    mlt = engine::NameOf(Place::Level().type);
    TryInitCurrency();
    SaveBalances();
    AddConfiguredLines();
}

void ProgressData::Apply() {
    KeepWhatWasLeft();
    // A copy: what is set may add to the list.
    for (const CurrencyData& saved : std::vector(Currencys)) {
        SetCurrency(saved.value, saved.type);
    }
    AddConfiguredLines();
    gdpr =
        engine::Preferences::GetWhole(core::Constants::PLAYER_PREFS_IS_PRIVACY_POLICY_SHOWN) == 1;
}

void ProgressData::KeepWhatWasLeft() {
    core::SavedTime::Left(InfinityLivesFinishTime, InfinityLivesFinishTime - SaveTime);
    for (std::int64_t& end : BoostersTime) {
        core::SavedTime::Left(end, end - SaveTime);
    }
    core::SavedTime::Since(SaveTime);
}

void ProgressData::OnAfterDeserialize() {
    RepairBoosters();
    InitCurrency();
}

void ProgressData::RepairBoosters() {
    constexpr int OfEachNewKind = 3;
    auto complete = [](auto& list, int missing) {
        list.resize(std::max(list.size(), BoosterKinds), missing);
    };
    complete(Boosters, OfEachNewKind);
    complete(BoostersTime, 0);
    complete(BoostsUsedCounter, 0);
}

// --- currencies

std::map<core::SoftCurrencyType, int>& ProgressData::Currency() {
    TryInitCurrency();
    return m_Currency;
}

void ProgressData::TryInitCurrency() {
    if (m_Currency.empty()) {
        InitCurrency();
    }
}

void ProgressData::InitCurrency() {
    m_Currency.clear();
    InitListOfCurrencys();
    const auto* settings = core::Settings::Find<settings::CurrencySettings>();
    if (!settings) {
        return;
    }
    for (const CurrencyData& saved : Currencys) {
        if (settings->HasItem(saved.type)) {
            m_Currency.emplace(saved.type, saved.value);
        }
    }
    for (const auto& item : settings->AvailableCurrency()) {
        m_Currency.emplace(item.type, item.startValue);
    }
    for (auto [type, value] : m_Currency) {
        if (!HasRawCurrency(type)) {
            Currencys.push_back({type, value});
        }
    }
}

void ProgressData::InitListOfCurrencys() {
    if (Currencys.empty()) {
        Currencys = {{core::SoftCurrencyType::Stars, 0}, {core::SoftCurrencyType::Coins, 300}};
    }
}

// Also right before the save is written: boosters bought since it was asked for are in it, and so
// must be what they cost.
void ProgressData::SaveBalances() {
    for (CurrencyData& saved : Currencys) {
        auto live = m_Currency.find(saved.type);
        if (live != m_Currency.end()) {
            saved.value = live->second;
        }
    }
}

int ProgressData::GetCurrency(core::SoftCurrencyType type) {
    auto live = Currency().find(type);
    return live == m_Currency.end() ? 0 : live->second;
}

void ProgressData::SetCurrency(int value, core::SoftCurrencyType type) {
    auto live = Currency().find(type);
    if (live != m_Currency.end()) {
        live->second = value;
    }
}

void ProgressData::AddCurrency(int value, core::SoftCurrencyType type) {
    Currency().at(type) += value;
}

void ProgressData::SetHiddenCurrency(int value, core::SoftCurrencyType type) {
    TryInitCurrency();
    CurrencyData* saved = FindSaved(type);
    if (!saved) {
        saved = &Currencys.emplace_back(CurrencyData{type, value});
    }
    m_Currency[type] = saved->value;
}

int ProgressData::GetRawCurrency(core::SoftCurrencyType type) const {
    const CurrencyData* saved = engine::FindIn(Currencys, type, &CurrencyData::type);
    return saved ? saved->value : 0;
}

bool ProgressData::HasRawCurrency(core::SoftCurrencyType type) const {
    return engine::FindIn(Currencys, type, &CurrencyData::type) != nullptr;
}

void ProgressData::ResetCurrency(core::SoftCurrencyType type) {
    if (CurrencyData* saved = FindSaved(type)) {
        saved->value = 0;
    }
}

void ProgressData::RemoveCurrency(core::SoftCurrencyType type) {
    std::erase_if(Currencys, [type](const CurrencyData& saved) { return saved.type == type; });
}

// --- boosters

int ProgressData::GetBooster(BoosterType type) const {
    return Boosters.at(static_cast<std::size_t>(type));
}

int ProgressData::AddBooster(BoosterType type, int value) {
    return Boosters.at(static_cast<std::size_t>(type)) += value;
}

bool ProgressData::HasAnyBooster() const {
    return std::ranges::any_of(Boosters, [](int count) { return count > 0; });
}

bool ProgressData::IsActiveUnlimBooster(BoosterType type) const {
    return GetUnlimBoosterSecondsLeft(type) > 0;
}

void ProgressData::ActivateUnlimBooster(BoosterType type, int duration) {
    std::int64_t& end = BoostersTime.at(static_cast<std::size_t>(type));
    end = std::max(core::DateTimeUtils::GetCurrentTime(), end) + duration;
}

std::int64_t ProgressData::GetUnlimBoosterSecondsLeft(BoosterType type) const {
    return BoostersTime.at(static_cast<std::size_t>(type)) - core::DateTimeUtils::GetCurrentTime();
}

void ProgressData::ResetUnlimitedBooster(BoosterType type) {
    BoostersTime.at(static_cast<std::size_t>(type)) = 0;
}

void ProgressData::ResetAllUnlimitedBoosters() {
    std::ranges::fill(BoostersTime, 0);
}

// --- level lines and the rest

AdditionalMatch3Data* ProgressData::GetMatch3Data(std::string_view key) {
    return engine::FindIn(additionalMatch3Levels, key, &AdditionalMatch3Data::key);
}

AdditionalMatch3Data& ProgressData::GetMatch3Data(const std::string& key, Match3Type type) {
    AdditionalMatch3Data* line = settings::FindLine(additionalMatch3Levels, type, key);
    return line ? *line : AddMatch3Data(key, type);
}

AdditionalMatch3Data& ProgressData::AddMatch3Data(const std::string& key, Match3Type type) {
    return additionalMatch3Levels.emplace_back(AdditionalMatch3Data{type, key, 1});
}

void ProgressData::AddAdditionalBundle(const std::string& name) {
    if (!name.empty() && std::ranges::find(b, name) == b.end()) {
        b.push_back(name);
    }
}

// Not from the game's own chance: two games of the same seed have two saves.
void ProgressData::UpdateSyncValue() {
    syncValue = std::to_string(static_cast<int>(std::random_device()()));
}

}  // namespace game
