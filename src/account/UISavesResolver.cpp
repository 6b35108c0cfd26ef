#include "account/UISavesResolver.h"

#include <chrono>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOUnsync.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/GlobalStorageController.h"

namespace account {

FIELDS(UIAskForSavesResolvePopup, selectButton, SavePanelServer, SavePanelLocal, localLevelText,
       localCoinsText, serverLevelText, serverCoinsText)
FIELDS(UISavesResolver, currentLevelText, currentCoinsText, currentTimeText, serverLevelText,
       serverCoinsText, serverTimeText, data, askForSavesResolvePopup)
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

static std::string TimeText(std::int64_t unixTime) {
    namespace chrono = std::chrono;
    core::DateTime time = core::DateTimeUtils::UnixTimeToDateTime(unixTime);
    auto day = chrono::floor<chrono::days>(time);
    chrono::year_month_day date(day);
    chrono::hh_mm_ss clock(chrono::floor<chrono::seconds>(time - day));
    return engine::Format("{0:00}/{1:00}/{2} {3:00}:{4:00}:{5:00}",
                          static_cast<unsigned>(date.month()), static_cast<unsigned>(date.day()),
                          static_cast<int>(date.year()), clock.hours().count(),
                          clock.minutes().count(), clock.seconds().count());
}

void UISavesResolver::SetSaves(const game::ProgressData& current,
                               const game::ProgressData& server) {
    currentLevelText->SetText(std::to_string(current.Match3Level));
    currentCoinsText->SetText(std::to_string(current.SavedCoins()));
    currentTimeText->SetText(TimeText(current.SaveTime));
    serverLevelText->SetText(std::to_string(server.Match3Level));
    serverCoinsText->SetText(std::to_string(server.SavedCoins()));
    serverTimeText->SetText(TimeText(server.SaveTime));
}

static const game::ProgressData& PlayedSave() {
    return game::DeviceSaves().GetNewLocalSaves()->progressData;
}

void UISavesResolver::OpenWindow() {
    UIPopupWindow::OpenWindow();
    data->SetActive(true);
    levelIdOld = PlayedSave().Match3Level;
    currencyOld = PlayedSave().SavedCoins();
}

// By then the chosen save is the one that is played.
void UISavesResolver::CloseWindow() {
    UIPopupWindow::CloseWindow();
    analytics::AnalyticsController::Call(&analytics::IEnterHandler::Unsync,
                                         {.levelIdOld = levelIdOld,
                                          .levelIdNew = PlayedSave().Match3Level,
                                          .coinsOld = currencyOld,
                                          .coinsNew = PlayedSave().SavedCoins(),
                                          .isDepositor = game::IAPHistory::Saved().IsDepositor()});
}

void UISavesResolver::SelectCurrentGame() {
    askForSavesResolvePopup->ActivateSavePanelLocal(true, currentCoinsText->text,
                                                    currentLevelText->text);
    Ask(true);
}

void UISavesResolver::SelectServerSaves() {
    askForSavesResolvePopup->ActivateSavePanelServer(true, serverCoinsText->text,
                                                     serverLevelText->text);
    Ask(false);
}

void UISavesResolver::Ask(bool current) {
    askForSavesResolvePopup->selectButton->clicked.Add(this, [this, current] {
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
