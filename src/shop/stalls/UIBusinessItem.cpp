/*
 * Shows one stall as a card and turns its buttons into actions on the stall. UpdateInfo() sets
 * what depends on the stall's state, and EachStep() keeps up what changes with time: whether the
 * action is ready, and the progress. The handlers act on the stall itself or close the journal and
 * hand over to BuildManager for building, upgrading and moving. UpdateInfo() and the handlers
 * expect a stall to be set; only EachStep() does without one.
 */
#include "shop/stalls/UIBusinessItem.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/UIConstants.h"
#include "engine/base/IfAlive.h"
#include "game/Purse.h"
#include "park/stalls/BuildManager.h"
#include "park/stalls/BusinessConstants.h"
#include "park/stalls/CoinFlight.h"
#include "ui/toolkit/ButtonColour.h"
#include "ui/windows/UIMainControllerExtention.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

using core::UIConstants;
using park::BuildManager;
using park::BusinessItem;
using State = BusinessItem::State;

FIELDS(UIBusinessItem, source, avatarIcon, titleText, lockedButton, buyButton, buildButton,
       storeIcon, storeText, actionButton, actionProgress, upgradeRoot, playButton,
       upgradeProgressText, upgradeButton, descriptionRoot, descriptionText, levelRoot, levelText,
       removeButton, flights)
METHODS(UIBusinessItem, OnActionButtonClick, OnBuyButtonClick, OnUpradeButtonClick,
        OnRebuildButtonClick, OnPlayButtonClick, OnMoveButtonClick, OnInfoButtonClick)

static std::string Text(const std::string& key) {
    return core::Language::Get(key, park::BusinessConstants::SHEET_BUSINESS);
}

static void CloseJournal() {
    ui::UIMainControllerExtention::CloseIfMade(UIConstants::WINDOW_JOURNAL);
}

// --- what it shows

void UIBusinessItem::UpdateInfo() {
    const BusinessItem& item = *Origin();
    const bool isLocked = item.CurrentState == State::Locked;
    const bool isBuilt = item.IsBuilt();
    const bool isPaid = item.CurrentState == State::Available && item.price > 0;
    // Whatever is neither built, for sale nor locked can be placed at once. An available stall at
    // a price of 0 is such a case, while one at 500 shows the buy button.
    const bool isFree = !isBuilt && !isPaid && !isLocked;

    titleText->SetText(Text(item.id + ".Title"));
    descriptionText->SetText(Text(item.id + ".Description"));
    // Each refresh folds the description up again, even if the player has just opened it.
    descriptionRoot->SetActive(false);
    avatarIcon->picture = item.Avatar();
    avatarIcon->colour = engine::Colour().WithAlpha(isLocked ? 0.45f : 1.f);

    lockedButton->SetActive(isLocked);
    // A price of -1 stands for nothing to pay.
    buyButton->Refresh({item.currencyType, isPaid ? item.price : -1});
    buyButton->button->interactable = Bank::MayPay(item.price);
    buildButton->SetActive(isFree);

    actionButton->Object().SetActive(isBuilt);
    ui::SetButtonColour(actionButton->Object(), item.Income() ? "green" : "blue");
    storeIcon->picture = item.storeIcon;
    storeText->SetText(item.GetStoreText());
    actionProgress->Object().SetActive(isBuilt);
    removeButton->SetActive(isBuilt);

    levelRoot->SetActive(item.IsBought() && item.maxLvl > 1);
    // Levels count from 0 but are shown from 1.
    levelText->SetText(
        engine::Format(core::Language::Get("Level", "Business"), item.CurrentLevel + 1));
    ShowUpgrade();
}

void UIBusinessItem::ShowUpgrade() {
    const park::UpgradableItemWithConditions* step =
        Origin()->IsBuilt() ? Origin()->GetCurrentUpgradeItem() : nullptr;
    // With a maxLvl of 3, levels 0 and 1 can still rise and 2 is the last. A missing step is
    // tested first, as the other conditions read from it.
    upgradeRoot->SetActive(step && Origin()->CurrentLevel < Origin()->maxLvl - 1 &&
                           step->IsReady());
    if (step) {
        upgradeProgressText->SetText(
            engine::Format("{0}/{1}", step->upgrade.currentProgress, step->upgrade.progress));
        // The two buttons take turns: playing fills the progress, and once it is complete the
        // upgrade takes its place.
        playButton->SetActive(!step->upgrade.IsComplete());
        upgradeButton->SetActive(step->upgrade.IsComplete());
    }
}

void UIBusinessItem::EachStep() {
    BusinessItem* item = Origin();
    if (!item || !item->IsBuilt()) {
        return;
    }
    actionButton->interactable = item->Ready();
    if (auto* timed = dynamic_cast<park::TimedBusinessItem*>(item)) {
        ShowTime(*timed);
    }
}

void UIBusinessItem::ShowTime(park::TimedBusinessItem& timed) {
    const int whole = timed.GetTime();
    // The time left may have run below zero, which would push the progress past its end.
    const int left = static_cast<int>(std::max<std::int64_t>(timed.GetLeftTime(), 0));
    // Of 600 with 150 left, 450 are shown as done.
    actionProgress->ShowAt(whole, whole - left, left == 0);
    actionProgress->infoText->SetText(
        left > 0 ? core::DateTimeUtils::GetFormattedString("{0:D2}:{1:D2}:{2:D2}", left)
                 : Text(timed.Ready() ? park::BusinessConstants::KEY_READY
                                      : park::BusinessConstants::KEY_NOT_READY));
}

// --- its buttons

void UIBusinessItem::OnActionButtonClick() {
    // Tested here although the button is off while the stall isn't ready, because
    // OnUpradeButtonClick() calls this too.
    if (Origin()->Ready()) {
        // Asked before Action() runs, so the coins that fly match what the stall held at the
        // click.
        if (const auto income = Origin()->Income()) {
            park::CoinFlight::Send(*storeIcon, *income, *flights);
        }
        Origin()->Action();
        UpdateInfo();
    }
}

void UIBusinessItem::OnBuyButtonClick() {
    BusinessItem& item = *Origin();
    if (game::Purse::Instance()->HasCurrencyAmount(item.price, item.currencyType)) {
        OnRebuildButtonClick();
    } else {
        // The player comes back from the bank with another balance, so the card is refreshed then.
        // The callback is tied to the card, which may be gone by that time.
        Bank::Visit(source, item.id, engine::IfAlive(this, &UIBusinessItem::UpdateInfo));
    }
}

void UIBusinessItem::OnRebuildButtonClick() {
    CloseJournal();
    BuildManager::Instance()->StartBuild(*Origin());
}

// What it has earned is taken first. The new level comes when the player has said where it stands.
void UIBusinessItem::OnUpradeButtonClick() {
    // Does nothing when there is nothing to collect, and the upgrade goes on all the same.
    OnActionButtonClick();
    CloseJournal();
    BuildManager::Instance()->StartUpgrade(*Origin());
}

void UIBusinessItem::OnPlayButtonClick() {
    Origin()->IncreaseProgressByPlay();
}

void UIBusinessItem::OnMoveButtonClick() {
    auto* popup =
        ui::UIMainController::FindWindow<ui::UIPopupWindow>(UIConstants::POPUP_ASK_MOVE_BUSINESS);
    if (popup) {
        // Holds the stall and not the card, because the answer comes later and needs only the
        // stall. If that is gone too, nothing is moved.
        popup->OpenPopup([item = engine::Ref(Origin())](const core::PopupCallbackParameters& said) {
            if (item && said.CallbackType == core::PopupCallbackType::Accepted) {
                CloseJournal();
                BuildManager::Instance()->StartMove(*item);
            }
        });
    }
}

void UIBusinessItem::OnInfoButtonClick() {
    descriptionRoot->SetActive(!descriptionRoot->IsOn());
}

}  // namespace shop
