/*
 * Explains one currency and leads on to where it is earned. OpenWindow fills icons and texts from
 * the chosen currency, scales in the listed elements and hides the HUD, and CloseWindow brings the
 * default panel back. The continue button closes the popup, then picks a level or a notice by the
 * same currency.
 */
#include "mainscreen/UIReceiveCurrencyPopup.h"

#include "engine/data/FieldText.h"
#include "engine/motion/Tween.h"
#include "journal/areas/JournalController.h"
#include "levelscreen/windows/UIMaxMatch3LevelPopup.h"
#include "shop/CurrencyTexts.h"
#include "shop/UINotEnoughKeysWindow.h"
#include "ui/screen/IGameScreen.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

using core::SoftCurrencyType;

FIELDS(UIReceiveCurrencyPopup, currencyType, currencyIcons, currencyReceiveTexts,
       currencyCompleteTasksTexts, toTween)
METHODS(UIReceiveCurrencyPopup, OnContinueButtonClick)

void UIReceiveCurrencyPopup::OpenWindow() {
    for (engine::Image* icon : currencyIcons) {
        icon->picture = shop::PictureOf(currencyType);
    }
    for (engine::Label* text : currencyReceiveTexts) {
        text->SetText(shop::TextOf("ReceiveCurrencyPopup.Receive.{0}", currencyType));
    }
    for (engine::Label* text : currencyCompleteTasksTexts) {
        text->SetText(shop::TextOf("ReceiveCurrencyPopup.CompleteTasks.{0}", currencyType));
    }
    // Runs before the base opens the window, so the elements are already shrunk when it appears.
    SetTween();
    UIPopupWindow::OpenWindow();
    if (auto* screen = ui::IGameScreen::Find()) {
        screen->HideHUD();
    }
}

void UIReceiveCurrencyPopup::SetTween() const {
    // Four elements get 0.25 seconds each and start at 0, 0.25, 0.5 and 0.75. An empty list counts
    // as 1, which avoids a division by zero.
    const float duration = 1 / static_cast<float>(std::max<std::size_t>(toTween.size(), 1));
    float delay = 0;
    for (engine::SceneObject* element : toTween) {
        // Shrunk at once, since a delayed tween would leave the later elements at full size until
        // their turn.
        element->SetScale({0, 0, 1});
        engine::Tween::Scale(element, 1, duration).SetDelay(delay).SetEase(engine::Ease::OutBack);
        delay += duration;
    }
}

void UIReceiveCurrencyPopup::CloseWindow() {
    UIPopupWindow::CloseWindow();
    if (auto* screen = ui::IGameScreen::Find()) {
        screen->ShowDefaultPanel();
    }
}

void UIReceiveCurrencyPopup::OnContinueButtonClick() {
    ClosePopupAccepted();
    switch (currencyType) {
        case SoftCurrencyType::DiceTickets:
            // Dice tickets also close the parent window, if there is one, then start the same kind
            // of level as Stars.
            if (ParentWindow) {
                ParentWindow->CloseWindow();
            }
            [[fallthrough]];
        case SoftCurrencyType::Stars:
            return ui::IGameScreen::Find()->StartLevelOf(core::Match3Type::Default, "");
        case SoftCurrencyType::Materials:
            // When this yields nothing, a notice opens instead of a level; otherwise Materials go
            // on like the default case.
            if (!journal::JournalController::Instance()->UnlockAnyAnimalArea()) {
                return ui::Window<levelscreen::UIMaxMatch3LevelPopup>()->OpenWindow(
                    "UnlockMaterialMatch3");
            }
            [[fallthrough]];
        default:
            // The choice of level is left to the window for missing keys, so its rule isn't
            // repeated here.
            return shop::UINotEnoughKeysWindow::StartLevelThatBrings(currencyType);
    }
}

}  // namespace mainscreen
