/*
 * Tells the player how many of a currency are missing and starts a level chosen by that currency.
 * The currency and the missing number must be set before OpenWindow, which turns them into texts
 * and a picture; the continue button reads the currency again to choose the kind of level.
 */
#include "mainscreen/UINotEnoughKeysWindow.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "mainscreen/CurrencyTexts.h"
#include "ui/screen/IGameScreen.h"

namespace mainscreen {

using core::Match3Type;
using core::SoftCurrencyType;

FIELDS(UINotEnoughKeysWindow, currencyType, title, description, icon, count)
METHODS(UINotEnoughKeysWindow, ButtonContinueAction)

void UINotEnoughKeysWindow::OpenWindow() {
    // Filled before the base opens the window, so it doesn't appear with the texts of an earlier
    // currency.
    title->SetText(TextOf("NotEnoughKeysWindow.Title.{0}", currencyType));
    description->SetText(TextOf("NotEnoughKeysWindow.Description.{0}", currencyType));
    icon->picture = PictureOf(currencyType);
    count->SetText(engine::Format(core::Language::Get("NotEnoughKeysWindow.Missing"), missing));
    UIPopupWindow::OpenWindow();
}

// The journal, whose place it took, had hidden the buttons of the park.
void UINotEnoughKeysWindow::CloseWindow() {
    UIPopupWindow::CloseWindow();
    if (auto* screen = ui::IGameScreen::Find()) {
        screen->ShowDefaultPanel();
    }
}

void UINotEnoughKeysWindow::ButtonContinueAction() {
    // Closing comes first, because CloseWindow calls up the default panel and that shouldn't
    // happen after the level has been asked for.
    CloseWindow();
    ui::IGameScreen& screen = *ui::IGameScreen::Find();
    if (currencyType == SoftCurrencyType::Stars) {
        screen.StartLevelOf(Match3Type::Default, "");
    } else {
        // Food, for example, starts an Additional level under its own name. What is neither Stars,
        // Materials nor Food counts as an event's currency, so a new one ends up there unless it
        // is added here.
        const bool isAdditional =
            currencyType == SoftCurrencyType::Materials || currencyType == SoftCurrencyType::Food;
        screen.StartLevelOf(isAdditional ? Match3Type::Additional : Match3Type::Event,
                            engine::NameOf(currencyType));
    }
}

}  // namespace mainscreen
