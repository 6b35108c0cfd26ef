#include "account/UISavesResolver.h"

#include <chrono>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOUnsync.h"
#include "core/localization/Language.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/EventHelper.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ParkMeasure.h"
#include "game/save/ProgressData.h"

namespace account {

FIELDS(UIAskForSavesResolvePopup, selectButton, SavePanelServer, SavePanelLocal, localLevelText,
       localCoinsText, serverLevelText, serverCoinsText)
FIELDS(UISavesResolver, currentLevelText, currentCoinsText, currentQuestsText, currentTimeText,
       serverLevelText, serverCoinsText, serverQuestsText, serverTimeText, data,
       askForSavesResolvePopup)
METHODS(UISavesResolver, SelectCurrentGame, SelectServerSaves)

// --- is the player sure?

void UIAskForSavesResolvePopup::ActivateSavePanelLocal(bool shown, const std::string& coins,
                                                       const std::string& level) {
    SavePanelLocal->SetActive(shown);
    localCoinsText->SetText(coins);
    localLevelText->SetText(level);
}

void UIAskForSavesResolvePopup::ActivateSavePanelServer(bool shown, const std::string& coins,
                                                        const std::string& level) {
    SavePanelServer->SetActive(shown);
    serverCoinsText->SetText(coins);
    serverLevelText->SetText(level);
}

void UIAskForSavesResolvePopup::CloseWindow() {
    UIPopupWindow::CloseWindow();
    selectButton->clicked.Clear();
    ActivateSavePanelLocal(false, "", "");
    ActivateSavePanelServer(false, "", "");
}

// --- the choice

// "Today, 14:05", on the player's own clock.
static std::string TimeText(std::int64_t unixTime) {
    namespace chrono = std::chrono;
    using core::DateTimeUtils;
    const core::DateTime now = DateTimeUtils::GetLocalDateTime();
    const core::DateTime time = now - chrono::seconds(engine::Clock::Now() - unixTime);
    const auto day = chrono::floor<chrono::days>(time);
    const chrono::hh_mm_ss clock(chrono::floor<chrono::minutes>(time - day));
    const std::string hours =
        engine::Format("{0}:{1:00}", clock.hours().count(), clock.minutes().count());
    const auto daysAgo = (chrono::floor<chrono::days>(now) - day).count();
    if (daysAgo == 0 || daysAgo == 1) {
        return engine::Format(
            core::Language::Get(daysAgo ? "SavesResolver.Yesterday" : "SavesResolver.Today"),
            hours);
    }
    const chrono::year_month_day date(day);
    return engine::Format("{0}-{1:00}-{2:00}, {3}", static_cast<int>(date.year()),
                          static_cast<unsigned>(date.month()), static_cast<unsigned>(date.day()),
                          hours);
}

// Quests as well: whoever has fewer levels may be further in the story.
void UISavesResolver::SetSaves(game::SaveUserData& current, game::SaveUserData& server) {
    auto questsOf = [](game::SaveUserData& save) {
        return std::to_string(game::ParkMeasure::Of("quests", save));
    };
    currentLevelText->SetText(std::to_string(current.progressData.Match3Level));
    currentCoinsText->SetText(std::to_string(current.progressData.SavedCoins()));
    currentQuestsText->SetText(questsOf(current));
    currentTimeText->SetText(TimeText(current.progressData.SaveTime));
    serverLevelText->SetText(std::to_string(server.progressData.Match3Level));
    serverCoinsText->SetText(std::to_string(server.progressData.SavedCoins()));
    serverQuestsText->SetText(questsOf(server));
    serverTimeText->SetText(TimeText(server.progressData.SaveTime));
}

// Also before the game has read it: the question may come with the first login.
static game::SaveUserData& PlayedSave() {
    return *game::DeviceSaves().GetNewLocalSaves();
}

void UISavesResolver::OpenWindow() {
    UIPopupWindow::OpenWindow();
    data->SetActive(true);
    levelIdOld = PlayedSave().progressData.Match3Level;
    currencyOld = PlayedSave().progressData.SavedCoins();
}

// By then the chosen save is the one that is played.
void UISavesResolver::CloseWindow() {
    UIPopupWindow::CloseWindow();
    game::SaveUserData& save = PlayedSave();
    analytics::AnalyticsController::Call(
        &analytics::IEnterHandler::Unsync,
        {.levelIdOld = levelIdOld,
         .levelIdNew = save.progressData.Match3Level,
         .coinsOld = currencyOld,
         .coinsNew = save.progressData.SavedCoins(),
         .isDepositor = save.Get<game::IAPData>().history.IsDepositor()});
    core::EventHelper::SafeCall(std::exchange(closedUnanswered, nullptr));
}

void UISavesResolver::Ask(bool current) {
    if (!data->IsOn()) {
        return;  // of two fingers the first has chosen
    }
    if (current) {
        askForSavesResolvePopup->ActivateSavePanelLocal(true, currentCoinsText->text,
                                                        currentLevelText->text);
    } else {
        askForSavesResolvePopup->ActivateSavePanelServer(true, serverCoinsText->text,
                                                         serverLevelText->text);
    }
    askForSavesResolvePopup->selectButton->clicked.Add(this, [this, current] {
        closedUnanswered = nullptr;
        SelectCallBack(current);
        askForSavesResolvePopup->CloseWindow();
        CloseWindow();
    });
    askForSavesResolvePopup->OpenPopup();
    askForSavesResolvePopup->OnWindowClosed.RemoveAll(this);
    askForSavesResolvePopup->OnWindowClosed.Add(this, [this] { data->SetActive(true); });
    data->SetActive(false);
}

}  // namespace account
