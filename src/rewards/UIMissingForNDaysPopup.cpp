#include "rewards/UIMissingForNDaysPopup.h"

#include <algorithm>

#include "account/ReliableTimeUtility.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "game/products/ProductsConstants.h"
#include "game/products/ProductsPackStorage.h"
#include "game/save/ProgressData.h"
#include "game/save/StorageController.h"
#include "settings/DailyBonusSettings.h"
#include "settings/GameSettings.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

using game::GameController;

FIELDS(UIMissingForNDaysPopup)

void UIMissingForNDaysPopup::CheckForReturnBonus() {
    const auto& settings = core::Settings::Get<settings::GameSettings>();
    if (!settings.IsTest() && !account::ReliableTimeUtility::CheckRelevantTime(
                                  settings.serverRelevantTimeForRewardDays)) {
        return;
    }
    std::int64_t& away = GameController::GetProgress().MST;
    if (away == 0) {
        away = game::StorageController::Instance()->GetLastSessionTime();
    }
    const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    const double days = static_cast<double>(now - away) / engine::Clock::Day;
    auto earned =
        std::ranges::find_if(settings.rewardDays, [days](int each) { return days > each; });
    if (earned == settings.rewardDays.end()) {
        away = now;
    } else {
        AddReturnBonus(*earned, days);
    }
    GameController::Instance()->ResetAbsenceTime();
}

// Off while a live event welcomes them: nobody is welcomed twice.
static const game::ParkShownStep giveReturnBonus(game::ParkShown::GiveReturnBonus, [] {
    if (core::Settings::Get<settings::DailyBonusSettings>().oldDailyBonus) {
        UIMissingForNDaysPopup::CheckForReturnBonus();
    }
});

void UIMissingForNDaysPopup::AddReturnBonus(int rewardDay, double absenceTotalDays) {
    if (auto* popup = ui::Window<UIMissingForNDaysPopup>()) {
        popup->Init(rewardDay);
        popup->absenceTotalDays = absenceTotalDays;
        popup->OpenWindowInQueue();
    }
}

void UIMissingForNDaysPopup::Init(int day) {
    rewardDay = day;
    game::ProductsPackStorage* packs = GameController::ProductPackStorage();
    SetGiftsPack(packs ? packs->GetPack<game::ProductsPack>(PackName()) : nullptr);
}

std::string UIMissingForNDaysPopup::PackName() const {
    return engine::Format(game::ProductsConstants::PACK_MISSING_FOR_N_DAYS, rewardDay);
}

// The next absence counts from here. The present may be saved from now on, and so must this be:
// else who closes the game here gets it again.
void UIMissingForNDaysPopup::OpenWindow() {
    if (GameController::IsProgressLoaded()) {
        GameController::GetProgress().MST = core::DateTimeUtils::GetCurrentTime();
    }
    UIRewardPopupNew::OpenWindow();
}

}  // namespace rewards
