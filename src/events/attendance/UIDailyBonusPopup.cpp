#include "events/attendance/UIDailyBonusPopup.h"

#include <utility>

#include "analytics/AnalyticsController.h"
#include "analytics/DTODailyBonus.h"
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/attendance/DailyBonusController.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/products/ProductsConstants.h"
#include "game/products/ProductsPackStorage.h"
#include "game/save/StorageController.h"
#include "rewards/ProductViews.h"
#include "social/RequestsManager.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace events {

using core::Language;
using game::WeightedProductsPack;

FIELDS(UIDailyBonusPopup, gifts, said, button)
METHODS(UIDailyBonusPopup, ApplyReward, ShowTooltip)

// --- what is shown

void UIDailyBonusPopup::OpenWindow() {
    if (IsWindowVisible()) {
        return;
    }
    UIPopupWindow::OpenWindow();
    if (DailyBonusController::HasInstance()) {
        Init();
    }
}

void UIDailyBonusPopup::Init() {
    if (!DailyBonusController::HasInstance()) {
        return;  // the game hasn't begun
    }
    DailyBonusController& bonus = *DailyBonusController::Instance();
    if (!bonus.IsDue() && !bonus.RefreshBonusSystem() && bonus.Days >= 1) {
        ShowCheckConnectionTooltip();
    }
    const int received = static_cast<int>(bonus.index.size());
    rewardDay = bonus.IsDue() ? bonus.day : 0;
    for (int i = 0; i < static_cast<int>(gifts.size()); ++i) {
        WeightedProductsPack* pack = PackOf(i + 1);
        if (i < received) {
            gifts[i]->ShowReceived();
        } else if (i + 1 == rewardDay && pack) {
            gifts[i]->ShowToday(*GetOrigin());
        } else if (pack) {
            gifts[i]->ShowAhead(*pack);
        }
    }
    isTaking = false;
    button->SetActive(bonus.IsDue());
    Say(bonus.IsDue() ? "Attendance.Line" : "Attendance.Win");
}

void UIDailyBonusPopup::Say(const char* what) {
    said->SetText(Language::Get(what, "Events"));
}

WeightedProductsPack* UIDailyBonusPopup::PackOf(int day) {
    return game::GameController::ProductPackStorage()->GetPack<WeightedProductsPack>(
        engine::Format(game::ProductsConstants::PACK_DAILY_BONUS, day));
}

game::Product* UIDailyBonusPopup::GetOrigin() {
    return PackOf(rewardDay)->WeightedProducts().GetRandomWeightedItem(engine::Random::Rules(),
                                                                       &index);
}

// --- what is given

UIDailyProduct* UIDailyBonusPopup::Today() {
    const auto* bonus = DailyBonusController::Instance();
    const bool isDue = bonus && bonus->IsDue();
    return isDue && rewardDay > 0 && rewardDay <= static_cast<int>(gifts.size())
               ? gifts[rewardDay - 1].Get()
               : nullptr;
}

void UIDailyBonusPopup::ApplyReward() {
    if (IsWindowCompletelyOpen() && Today() && !std::exchange(isTaking, true)) {
        TakeGift().Start();
    }
}

engine::Routine UIDailyBonusPopup::TakeGift() {
    UIDailyProduct& gift = *Today();
    Say("Attendance.Win");
    co_await gift.OpenGift();
    gift.sticker->SetActive(true);
    co_await gift.SendGiftStart();
    co_await engine::Seconds(0.5);
    ClosePopupAccepted();
}

void UIDailyBonusPopup::CloseWindow() {
    UIDailyProduct* gift = IsWindowVisible() ? Today() : nullptr;
    if (gift) {
        analytics::AnalyticsController::Call(
            &analytics::IEnterHandler::DailyBonus,
            {.day = rewardDay, .levelId = game::LevelLines::Instance()->GetMatch3Level()});
        DailyBonusController::Instance()->ApplyReward(index);
        ApplyGift(*gift);
        game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    }
    UIPopupWindow::CloseWindow();
}

void UIDailyBonusPopup::ApplyGift(UIDailyProduct& gift) {
    if (social::RequestsManager::Keep(*gift.Origin)) {
        return;
    }
    if (!gift.Gift()) {
        gift.Spawn();
    }
    rewards::ProductViews::Give(*gift.Origin, gift.Gift());
}

// --- what is explained

static void Explain(const char* text, const char* button, const char* picture) {
    if (auto* popup = ui::Window<ui::UIServicePopup>()) {
        popup->OpenPopup(nullptr, Language::Get("Attendance.Title", "Events"),
                         Language::Get(button, "Common"), "", Language::Get(text, "Common"),
                         picture);
    }
}

void UIDailyBonusPopup::ShowTooltip() {
    Explain(TOOLTIP, TOOLTIP_BUTTON, "events:attendance-gift");
}

void UIDailyBonusPopup::ShowCheckConnectionTooltip() {
    Explain(CHECK_CONNECTION, CHECK_CONNECTION_BUTTON, "shared:ui/no-connection");
}

}  // namespace events
