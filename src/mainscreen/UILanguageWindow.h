/*
 * Declares the language window and the row it clones for a language, with the indices and the map
 * that tie a row to its place in the language filter.
 */
#pragma once

#include <map>

#include "engine/canvas/Label.h"
#include "engine/canvas/Toggle.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// A language that can be chosen.
class UILanguageButton : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> text;
    engine::Ref<engine::Toggle> toggle;
};

// All languages that the game speaks.
class UILanguageWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "LanguageWindow";

    engine::Ref<UILanguageButton> languageBtnTmplate;

    using UIPopupWindow::OpenPopup;
    void OpenWindow() override;
    void CloseWindow() override;
    void SwitchLanguage(int languageIndex);

protected:
    void CreateWindow() override;

private:
    void CreateButtons();
    void MarkCurrent();
    void OnAbortSwitchLanguage();
    void OnSuccessSwitchLanguage();

    // Where an aborted switch returns to; written when a row is clicked.
    int lastIndex = 0;
    int currentIndex = 0;
    // Keyed by place in the filter list, not by language code.
    std::map<int, engine::Ref<UILanguageButton>> languageButtons;
};

}  // namespace mainscreen
