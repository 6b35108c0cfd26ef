/*
 * Builds one toggle row per language in the filter list and switches the game's language when a
 * row is clicked. The outcome comes back through one of two events, heard from OpenWindow until
 * CloseWindow: success saves and closes, abort puts the earlier row back on. A row's place in the
 * filter list is the key for the button map, the two remembered indices and the switch itself, so
 * that list must keep its order while the rows exist.
 */
#include "mainscreen/UILanguageWindow.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/InstantiateExtension.h"
#include "engine/data/FieldText.h"
#include "game/save/StorageController.h"

namespace mainscreen {

using core::Language;

FIELDS(UILanguageButton, text, toggle)
FIELDS(UILanguageWindow, languageBtnTmplate)

void UILanguageWindow::CreateWindow() {
    UIPopupWindow::CreateWindow();
    CreateButtons();
}

void UILanguageWindow::CreateButtons() {
    const std::vector<core::LanguageCode>& languages = Language::languageFilter();
    for (int i = 0; i < std::ssize(languages); ++i) {
        UILanguageButton& row = core::InstantiateExtension::InstantiateClone(
            *languageBtnTmplate, core::Sibling::SetAsLastSibling);
        row.Object().SetName(engine::NameOf(languages[i]));
        row.text->SetText(Language::Get("Lang." + engine::NameOf(languages[i]),
                                        core::Constants::LOCALIZATION_SHEET_COMMON));
        // The lambda copies i, so a row keeps its own index after the loop has moved on.
        row.toggle->clicked.Add(this, [this, i] { SwitchLanguage(i); });
        languageButtons[i] = &row;
    }
    languageBtnTmplate->Object().SetActive(false);
}

// Another save may have brought another one since.
void UILanguageWindow::MarkCurrent() {
    const std::vector<core::LanguageCode>& languages = Language::languageFilter();
    // A current language that isn't in the list leaves the index and the toggles as they were. The
    // rows must exist by now, since operator[] would add an empty entry for a missing index.
    const auto current = std::ranges::find(languages, Language::CurrentLanguage());
    if (current != languages.end()) {
        currentIndex = static_cast<int>(current - languages.begin());
        languageButtons[currentIndex]->toggle->SetOn(true);
    }
}

void UILanguageWindow::OpenWindow() {
    UIPopupWindow::OpenWindow();
    MarkCurrent();
    Language::OnAbortSwitch().Add(this, &UILanguageWindow::OnAbortSwitchLanguage);
    Language::OnSuccessSwitch().Add(this, &UILanguageWindow::OnSuccessSwitchLanguage);
}

void UILanguageWindow::CloseWindow() {
    UIPopupWindow::CloseWindow();
    Language::OnAbortSwitch().RemoveAll(this);
    Language::OnSuccessSwitch().RemoveAll(this);
}

// Remembers both places before it asks for the switch, because an abort goes back by lastIndex.
// With row 0 current, a click on row 2 gives lastIndex 0 and currentIndex 2, and an abort then
// makes currentIndex 0 again.
void UILanguageWindow::SwitchLanguage(int languageIndex) {
    lastIndex = std::exchange(currentIndex, languageIndex);
    Language::SwitchLanguage(Language::languageFilter()[languageIndex]);
}

// Some languages have to be loaded first, and the save tells the one that is spoken.
void UILanguageWindow::OnSuccessSwitchLanguage() {
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    CloseWindow();
}

void UILanguageWindow::OnAbortSwitchLanguage() {
    currentIndex = lastIndex;
    languageButtons[lastIndex]->toggle->SetOn(true);
}

}  // namespace mainscreen
