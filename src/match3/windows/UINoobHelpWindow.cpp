/*
 * Offers a booster to a player who keeps losing the same level. OfferAfterDefeat checks the losing
 * streak and has Init read the level's settings, which sets the kind, count, price and buttons
 * that the other methods rely on. BuyBooster then uses an owned booster or buys some, closes the
 * popup and selects the booster for the next try; if the purchase fails, it leads to the bank.
 */
#include "match3/windows/UINoobHelpWindow.h"

#include <algorithm>

#include "core/util/UIConstants.h"
#include "engine/base/Preferences.h"
#include "engine/data/FieldText.h"
#include "game/GameController.h"
#include "match3/events/Handlers.h"
#include "match3/hud/HUDController.h"
#include "match3/levels/LevelLoadController.h"
#include "ui/windows/UIMainController.h"

namespace match3 {

using game::GameController;

FIELDS(UINoobHelpWindow, buyButton, useButton, source)
METHODS(UINoobHelpWindow, BuyBooster)

void UINoobHelpWindow::OfferAfterDefeat() {
    GameController* game = GameController::Instance();
    int streak = game ? game->GetLosingStreakValue() : 0;
    // Init must run before the division, since it sets loosingCount. With 4 the offer comes after
    // 4, 8, 12 defeats in a row; a streak of 0 is ruled out first because it would divide evenly
    // too.
    if (streak != 0 && Init() && streak % loosingCount == 0) {
        boosterWindow->OpenPopup();
    }
}

// False when there is nothing to offer.
bool UINoobHelpWindow::Init() {
    GameController& game = *GameController::Instance();
    boosterWindow = Object().Get<UIBuyBoosterWindow>();
    tryAgainWindow = ui::UIMainController::FindWindow<UITryLevelAgainWindow>(
        core::UIConstants::WINDOW_TRY_LEVEL_AGAIN);
    const auto* level = game.LevelBoosterSettings
                            ? game.LevelBoosterSettings->GetElement(
                                  LevelLoadController::LevelKey, LevelLoadController::CurrentLevel)
                            : nullptr;
    if (!level || !tryAgainWindow || !boosterWindow) {
        return false;
    }
    constexpr int UsualCount = 4;
    int first = level->failsCount.empty() ? 0 : level->failsCount[0];
    // Anything not above zero gives way to 4, which also keeps the division in OfferAfterDefeat
    // from dividing by zero.
    loosingCount = first > 0 ? first : UsualCount;
    boosterType = level->GetBoosterType();
    boosterCount = level->boosterCount;
    if (game.IsBoosterLocked(boosterType)) {
        return false;
    }
    // StagePrice reads boosterType, so the kind has to be set before this.
    price = StagePrice(*level);
    boosterWindow->SetData(boosterType, price);
    // Just one of the two buttons is shown: use for a player who has the booster, buy for one who
    // has none.
    bool isOwned = game.GetBoosterCount(boosterType) > 0;
    buyButton->SetActive(!isOwned);
    useButton->SetActive(isOwned);
    return true;
}

int UINoobHelpWindow::StagePrice(
    const settings::LevelBoostersSettingsPack::LevelBoosterSettings& level) const {
    GameController& game = *GameController::Instance();
    // Goes down from the last stage to the highest one whose failsCount the streak has reached.
    // With counts 3, 6, 9 and a streak of 7, stage 2 is too high and stage 1 sets the price. Stage
    // 0 applies even below its count, and a Length of 0 ends up there as well.
    int stage = level.Length() - 1;
    while (stage > 0 && level.failsCount[stage] > game.GetLosingStreakValue()) {
        --stage;
    }
    const settings::BoosterItem* item = game.BoostersSettings->GetBoosterItem(boosterType);
    return item ? item->Price(std::max(stage, 0))
                : game.BoostersSettings->GetBoosterPrice(boosterType);
}

void UINoobHelpWindow::BuyBooster() {
    GameController* game = GameController::Instance();
    if (!game || !boosterWindow || game->IsBoosterLocked(boosterType)) {
        return;
    }
    // TryBuy runs only when none is owned, so an owned booster costs nothing.
    bool hasOne = game->GetBoosterCount(boosterType) > 0 || TryBuy();
    engine::Preferences::SetWhole(BoughtPreference, hasOne);
    if (!hasOne) {
        return ShowBankPopup();
    }
    EventManager::Notify(&INoobHelpHandler::NoobHelpBoosterUsed, boosterType, 1);
    boosterWindow->ClosePopupAccepted();
    SelectForNextTry();
}

// For the price that is shown.
bool UINoobHelpWindow::TryBuy() {
    if (!GameController::Instance()->TryBuy3Boosters(boosterType, boosterCount,
                                                     source.buySourceTypeId.key, price)) {
        return false;
    }
    EventManager::Notify(&IBoosterHandler::BuyBooster, boosterType, 1);
    return true;
}

void UINoobHelpWindow::SelectForNextTry() {
    // A booster that is already selected is not clicked again.
    if (tryAgainWindow && !GameController::Instance()->IsBoosterSelected(boosterType)) {
        tryAgainWindow->OnBoosterButtonClick(boosterType);
    }
}

void UINoobHelpWindow::ShowBankPopup() {
    HUDController::HideAlice(false);
    // The callback captures nothing of this window, so it works even if the window is gone by
    // then.
    shop::Bank::Visit(source, engine::NameOf(boosterType), [] { HUDController::ShowAlice(false); });
}

}  // namespace match3
