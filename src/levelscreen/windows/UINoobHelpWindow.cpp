#include "levelscreen/windows/UINoobHelpWindow.h"

#include <algorithm>

#include "engine/base/Preferences.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/LevelLines.h"
#include "game/settings/BoostersSettings.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/windows/UITryLevelAgainWindow.h"
#include "match3/events/Handlers.h"
#include "match3/levels/BoosterUse.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

FIELDS(UINoobHelpWindow, buyButton, useButton, amount, source)
METHODS(UINoobHelpWindow, BuyBooster)

void UINoobHelpWindow::OfferAfterDefeat() {
    game::LevelLines* lines = game::LevelLines::Instance();
    int streak = lines ? lines->GetLosingStreakValue() : 0;
    if (streak != 0 && Init() && streak % loosingCount == 0) {
        boosterWindow->OpenPopup();
    }
}

// False when there is nothing to offer.
bool UINoobHelpWindow::Init() {
    game::Boosters& boosters = *game::Boosters::Instance();
    boosterWindow = Object().Get<UIBuyBoosterWindow>();
    tryAgainWindow = ui::Window<UITryLevelAgainWindow>();
    const auto* level =
        boosters.LevelBoosterSettings
            ? boosters.LevelBoosterSettings->GetElement(match3::LevelLoadController::LevelKey,
                                                        match3::LevelLoadController::CurrentLevel)
            : nullptr;
    if (!level || !tryAgainWindow || !boosterWindow) {
        return false;
    }
    constexpr int UsualCount = 4;
    int first = level->failsCount.empty() ? 0 : level->failsCount[0];
    loosingCount = first > 0 ? first : UsualCount;
    boosterType = level->GetBoosterType();
    boosterCount = level->boosterCount;
    if (boosters.IsBoosterLocked(boosterType)) {
        return false;
    }
    price = StagePrice(*level);
    boosterWindow->SetData(boosterType, price);
    const int owned = boosters.GetBoosterCount(boosterType);
    amount->SetText(std::to_string(owned > 0 ? owned : boosterCount));
    buyButton->SetActive(owned == 0);
    useButton->SetActive(owned > 0);
    return true;
}

int UINoobHelpWindow::StagePrice(
    const game::LevelBoostersSettingsPack::LevelBoosterSettings& level) const {
    game::Boosters& boosters = *game::Boosters::Instance();
    int stage = level.Length() - 1;
    while (stage > 0 &&
           level.failsCount[stage] > game::LevelLines::Instance()->GetLosingStreakValue()) {
        --stage;
    }
    const game::BoosterItem* item = boosters.BoostersSettings->GetBoosterItem(boosterType);
    return item ? item->Price(std::max(stage, 0))
                : boosters.BoostersSettings->GetBoosterPrice(boosterType);
}

void UINoobHelpWindow::BuyBooster() {
    game::Boosters* boosters = game::Boosters::Instance();
    if (!boosters || !boosterWindow || boosters->IsBoosterLocked(boosterType)) {
        return;
    }
    bool hasOne = boosters->GetBoosterCount(boosterType) > 0 || TryBuy();
    engine::Preferences::SetWhole(BoughtPreference, hasOne);
    if (!hasOne) {
        return ShowBankPopup();
    }
    match3::EventManager::Notify(&match3::INoobHelpHandler::NoobHelpBoosterUsed, boosterType, 1);
    boosterWindow->ClosePopupAccepted();
    SelectForNextTry();
}

// For the price that is shown.
bool UINoobHelpWindow::TryBuy() {
    if (!match3::TryBuy3Boosters(boosterType, boosterCount, source.buySourceTypeId.key, price)) {
        return false;
    }
    match3::EventManager::Notify(&match3::IBoosterHandler::BuyBooster, boosterType, 1);
    return true;
}

void UINoobHelpWindow::SelectForNextTry() {
    if (tryAgainWindow && !game::Boosters::Instance()->IsBoosterSelected(boosterType)) {
        tryAgainWindow->OnBoosterButtonClick(boosterType);
    }
}

void UINoobHelpWindow::ShowBankPopup() {
    HUDController::HideAlice(false);
    shop::Bank::Visit(source, engine::NameOf(boosterType), [] { HUDController::ShowAlice(false); });
}

}  // namespace levelscreen
