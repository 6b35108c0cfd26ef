/*
 * Sells packs of the helper named by HelperType, which has to be set before the window opens.
 * OpenWindow clears the space around it and fills in pictures and prices, or closes again with an
 * error if that type isn't sold. BuyButtonAction takes the coins, hands over the pack, reports it
 * and closes; with too few coins it goes to the bank, and the way back leads through OpenWindow
 * again. The free first helper skips coins and reports, and leaves a mark in the event's saved
 * preferences.
 */
#include "events/pets/PetsShopPopup.h"

#include <utility>

#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Log.h"
#include "engine/data/FieldText.h"
#include "events/pets/Match3LogicConsumableHelperPart.h"
#include "events/save/EventData.h"
#include "game/GameController.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "levelscreen/hud/HUDController.h"

namespace events {

using levelscreen::HUDController;

FIELDS(PetsShopPopup::OptionView, CoinsText, QuantityText)
FIELDS(PetsShopPopup::HelperView, Type, picture)
FIELDS(PetsShopPopup, _helpersSettings, optionViews, HelperViews, pictures, _actualBuyButtonObject,
       _fueBuyButtonObject, source)
METHODS(PetsShopPopup, BuyButtonAction, OnFueButtonClick)

const HelperShopItem* PetsShopPopup::Item() const {
    return _helpersSettings ? _helpersSettings->GetItem(HelperType) : nullptr;
}

// It is remembered from one time that the event runs to the next.
constexpr const char* FirstHelper = "FirstHelper";

bool PetsShopPopup::IsFue() {
    // Before progress is loaded a missing mark would prove nothing, so there is no present yet.
    return game::GameController::IsProgressLoaded() &&
           !game::Saved<EventData>().GetPrefs().HasString(FirstHelper);
}

// --- what it shows

void PetsShopPopup::OpenWindow() {
    UIPopupWindow::OpenWindow();
    MakeRoom();
    if (const HelperShopItem* item = Item()) {
        SetView(*item);
    } else {
        engine::Log::Error("HelperShopItemSetting for {0} is null.", engine::NameOf(HelperType));
        ClosePopupAccepted();
    }
}

// Over a lost level, where counters and a sad keeper stand around the other windows.
void PetsShopPopup::MakeRoom() {
    const HUDController* hud = HUDController::Instance();
    if (hud && hud->inventory) {
        HUDController::HideInventory();
        HUDController::HideAlice(false);
        // Remembers that this window did the hiding, so that CloseWindow brings back only what was
        // hidden here.
        hasMadeRoom = true;
    }
}

void PetsShopPopup::CloseWindow() {
    UIPopupWindow::CloseWindow();
    // Reading and clearing in one step keeps a second close from showing the inventory again.
    if (std::exchange(hasMadeRoom, false)) {
        HUDController::ShowInventory();
        HUDController::ShowAlice(false);
    }
}

void PetsShopPopup::SetView(const HelperShopItem& item) {
    const auto* looks = engine::FindIn(HelperViews, HelperType, &HelperView::Type);
    for (engine::Image* picture : pictures) {
        // Without an entry for this type the pictures get an empty name, so they don't keep the
        // previous helper.
        picture->picture = looks ? looks->picture : engine::PictureName();
    }
    // Goes up to the shorter list: with 3 views and 2 packs, two views are filled.
    for (std::size_t i = 0; i < std::min(optionViews.size(), item.Options.size()); ++i) {
        optionViews[i].CoinsText->SetText(std::to_string(item.Options[i].CoinPrice));
        optionViews[i].QuantityText->SetText(engine::Format("x{0}", item.Options[i].Quantity));
    }
    // Either the present or the packs can be tapped, never both.
    _fueBuyButtonObject->SetActive(IsFue());
    _actualBuyButtonObject->SetActive(!IsFue());
}

// --- buying. A second tap finds the window closing.

void PetsShopPopup::BuyButtonAction(int number) {
    if (!IsWindowVisible()) {
        return;
    }
    // The number is an index from 0 in the order of Options, the same as SetView uses for the
    // views. at() throws for one beyond the end.
    const HelperShopItemOption& option = Item()->Options.at(number);
    if (!game::Purse::Instance()->TrySpendCoins(option.CoinPrice)) {
        return GoToBank();
    }
    // Comes only after the coins are taken, and before the report, which reads the new total: 2
    // owned and a pack of 3 are told as 5.
    Receive(option);
    Report(option);
    ClosePopupAccepted();
}

void PetsShopPopup::OnFueButtonClick() {
    if (IsWindowVisible() && IsFue()) {
        // The mark is set before Receive, whose SaveAll then covers mark and present together. It
        // also makes IsFue() false, so another tap gives nothing.
        game::Saved<EventData>().GetPrefs().SetString(FirstHelper, engine::NameOf(HelperType));
        // The present is as large as the first pack in the settings.
        Receive(Item()->Options.front());
        ClosePopupAccepted();
    }
}

// It may be open over a lost level, too.
void PetsShopPopup::Receive(const HelperShopItemOption& option) {
    game::Purse::Instance()->AddCurrency(option.Quantity, HelperType);
    game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
}

void PetsShopPopup::Report(const HelperShopItemOption& option) const {
    const std::string name = Match3LogicConsumableHelperPart::NameOf(HelperType);
    const int owned = game::Purse::Instance()->GetCurrency(HelperType);
    game::DTOProduct::Of({static_cast<int>(HelperType), "pet"}, option.Quantity, owned)
        .For(name, "buy")
        .Costing(option.CoinPrice)
        .Report(game::Moved::Bought);
    // A purchase is told twice, once as helpers gained and once as coins spent.
    game::DTOProduct::Coins(option.CoinPrice).For(name, "pet").Report(game::Moved::Spent);
}

// The room that was made stays free for the bank.
void PetsShopPopup::GoToBank() {
    // The flag is taken out first, because a CloseWindow on the way to the bank would otherwise
    // bring the inventory back.
    const bool hadMadeRoom = std::exchange(hasMadeRoom, false);
    StepAside();
    shop::Bank::Visit(source, engine::NameOf(HelperType), [self = engine::Ref(this), hadMadeRoom] {
        if (self) {
            // Handed back before reopening, so that the final close still restores what was hidden
            // on the first visit.
            self->hasMadeRoom = hadMadeRoom;
            self->OpenWindow();
        }
    });
}

}  // namespace events
