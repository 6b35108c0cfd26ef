#include "levelscreen/windows/UITimeUpWindow.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/canvas/Control.h"
#include "levelscreen/windows/UIBoosterInFail.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "settings/GameSettings.h"

namespace levelscreen {

FIELDS(UIBoosterInFail, Label, Image)
FIELDS(UITimeUpWindow, BoosterPrefab, Plus, MovesInBonusCount, playButton, BombIcon, DynamiteIcon,
       WarheadsIcon, LightningIcon, HammerIcon)

// --- the offer

UITimeUpWindow& UITimeUpWindow::SetData(const MainGoals& progress, int failNumber) {
    GoalRow::Show(*TaskItemsContainer, *TaskItemTemplate, progress);
    const auto& deals = core::Settings::Get<settings::GameSettings>().failDeals;
    hasDeal = !deals.empty();
    if (hasDeal) {
        // The first loss is number 1; whoever has seen them all gets the last one again.
        const int last = static_cast<int>(deals.size()) - 1;
        _actualDeal = deals[std::clamp(failNumber - 1, 0, last)];
        ShowDeal();
    }
    RefreshPrice();
    return *this;
}

void UITimeUpWindow::ShowDeal() {
    BoostersContainer->DestroyChildren();
    Plus->SetActive(false);
    if (_actualDeal.time > 0) {
        MovesInBonusCount->SetText(
            "+" +
            engine::Format(core::Language::Get("TimeUpWindow.Time", "Match3"), _actualDeal.time));
    }
    AddBooster(_actualDeal.BombsCount, BombIcon);
    AddBooster(_actualDeal.DynamiteCount, DynamiteIcon);
    AddBooster(_actualDeal.HammerCount, HammerIcon);
    AddBooster(_actualDeal.WarheadsCount, WarheadsIcon);
    AddBooster(_actualDeal.LightningCount, LightningIcon);
    if (_actualDeal.price > 0) {
        CoinsCount->SetText(std::to_string(_actualDeal.price));
    }
}

void UITimeUpWindow::AddBooster(int count, const std::string& picture) {
    if (count > 0) {
        Plus->SetActive(true);
        auto& view = *BoosterPrefab->Make(BoostersContainer).Get<UIBoosterInFail>();
        view.Label->SetText(count < 2 ? "" : std::to_string(count));
        view.Image->picture = picture;
    }
}

void UITimeUpWindow::RefreshPrice() {
    playButton->Need<engine::Control>().interactable =
        hasDeal && shop::Bank::MayPay(_actualDeal.price);
}

// --- its two ends

std::optional<int> UITimeUpWindow::Price() const {
    const bool isOffered = hasDeal && match3::SessionAssistant::Logic();
    return isOffered ? std::optional(_actualDeal.price) : std::nullopt;
}

void UITimeUpWindow::Buy() {
    match3::ExtraBundle bundle;
    bundle.TimeAdd = _actualDeal.time;
    bundle.BombsCount = _actualDeal.BombsCount;
    bundle.DynamiteCount = _actualDeal.DynamiteCount;
    bundle.WarheadsCount = _actualDeal.WarheadsCount;
    bundle.LightningCount = _actualDeal.LightningCount;
    bundle.HammerCount = _actualDeal.HammerCount;
    match3::SessionAssistant::Logic()->ApplyGoods(bundle);
    ClosePopupAccepted();
}

// It stays open below.
void UITimeUpWindow::VisitBank() {
    shop::Bank::Visit(source, source.buySourceId.key,
                      engine::IfAlive(this, &UITimeUpWindow::RefreshPrice));
}

void UITimeUpWindow::ButtonCloseAction() {
    if (IsWindowVisible()) {
        Exit();
    }
}

void UITimeUpWindow::CloseWindow() {
    TaskItemsContainer->DestroyChildren();
    CoinsCount->SetText("0");
    UIPopupWindow::CloseWindow();
}

}  // namespace levelscreen
