/*
 * Tells the player which currency is short and by how much, then leads to a level that brings it.
 * OpenWindow() reads currencyType and missing once, so both must be set before it. The continue
 * button closes the window and then asks the game screen for a level: one kept for that currency
 * if the settings list it, else one of the default line.
 */
#include "shop/UINotEnoughKeysWindow.h"

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "settings/GameSettings.h"
#include "shop/CurrencyTexts.h"
#include "ui/screen/IGameScreen.h"

namespace shop {

using core::Match3Type;
using core::SoftCurrencyType;

FIELDS(UINotEnoughKeysWindow, currencyType, title, description, icon, count)
METHODS(UINotEnoughKeysWindow, ButtonContinueAction)

void UINotEnoughKeysWindow::OpenWindow() {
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
    // Closing comes first, so the default panel is back before a level is asked for.
    CloseWindow();
    StartLevelThatBrings(currencyType);
}

void UINotEnoughKeysWindow::StartLevelThatBrings(SoftCurrencyType currency) {
    // Materials and Food are looked up as Additional levels, every other currency as Event. Stars,
    // for example, are looked up as Event under their own name, and without such a line the
    // Default branch is taken.
    const bool isAdditional =
        currency == SoftCurrencyType::Materials || currency == SoftCurrencyType::Food;
    const Match3Type type = isAdditional ? Match3Type::Additional : Match3Type::Event;
    const std::string key = engine::NameOf(currency);
    const auto& lines = core::Settings::Get<settings::GameSettings>().MaxMatch3Levels();
    if (settings::FindLine(lines, type, key)) {
        ui::IGameScreen::Find()->StartLevelOf(type, key);
    } else {
        ui::IGameScreen::Find()->StartLevelOf(Match3Type::Default, "");
    }
}

}  // namespace shop
