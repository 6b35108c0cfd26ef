/*
 * Connects a button to a level line: enabling it writes the number and listens for clicks,
 * disabling it stops listening. A click starts the level through the game screen and then tells
 * OnClick. The derived button takes its level from SetButton instead of from the line's progress.
 */
#include "levelscreen/windows/UIAdditionalMatch3Button.h"

#include "core/util/Settings.h"
#include "game/LevelLines.h"
#include "settings/GameSettings.h"
#include "ui/screen/IGameScreen.h"

namespace levelscreen {

FIELDS(UIAdditionalMatch3Button, type, key, disableWhenReachMaxLevel, button, numberText,
       numberFormat, OnClick)
FIELDS(UIAdditionalWithCustomLevelMatch3Button, level, overrideLevel)

void UIAdditionalMatch3Button::WhenEnabled() {
    game::LevelLines* lines = game::LevelLines::Instance();
    int level = lines ? lines->GetMatch3Level(key, type) : 0;
    const bool isOver =
        core::Settings::Get<settings::GameSettings>().IsBeyondLast(type, key, level);
    // Returns before Offer, so a button that hides itself neither gets a text nor listens.
    if (disableWhenReachMaxLevel && isOver) {
        Object().SetActive(false);
        return;
    }
    Offer(level);
    // There is no such level: whoever clicks is told what else there is to play.
    if (isOver && numberText && numberFormat.ToString().find("{0}") != std::string::npos) {
        numberText->SetText(core::Language::Get("StartScreen.Play", "Common"));
    }
}

void UIAdditionalMatch3Button::Offer(int level) {
    if (numberText) {
        // Without a key there is no text to put the number into, so level 12 shows just "12".
        numberText->SetText(numberFormat.key.empty()
                                ? std::to_string(level)
                                : engine::Format(numberFormat.ToString(), level));
    }
    if (button) {
        // OnClickButton is virtual, so the derived button's own version answers the click.
        button->clicked.Add(this, &UIAdditionalMatch3Button::OnClickButton);
    }
}

void UIAdditionalMatch3Button::WhenDisabled() {
    if (button) {
        button->clicked.Remove(this, &UIAdditionalMatch3Button::OnClickButton);
    }
}

void UIAdditionalMatch3Button::OnClickButton() {
    if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
        park->StartLevelOf(type, key);
    }
    // OnClick is told even when there is no game screen and nothing was started.
    InvokeOnClick();
}

// Only stores the values. The text is written on enabling, so set them before that, or the old
// number stays visible.
void UIAdditionalWithCustomLevelMatch3Button::SetButton(int newLevel, int newOverrideLevel) {
    level = newLevel;
    overrideLevel = newOverrideLevel;
}

void UIAdditionalWithCustomLevelMatch3Button::SetButton(int newLevel, int newOverrideLevel,
                                                        core::Match3Type newType,
                                                        std::string newKey) {
    SetButton(newLevel, newOverrideLevel);
    type = newType;
    key = std::move(newKey);
}

void UIAdditionalWithCustomLevelMatch3Button::OnClickButton() {
    if (ui::IGameScreen* park = ui::IGameScreen::Find()) {
        // Passes the chosen level along, where the base class names only the line.
        park->StartLevel(type, key, level, overrideLevel);
    }
    InvokeOnClick();
}

}  // namespace levelscreen
