/*
 * Holds the window whose button hands over to SceneLoader to start the game, and a separate label
 * for the version. Both take the version text from GeneralSettings, so they show the same.
 */
#include "core/util/Settings.h"
#include "engine/canvas/Label.h"
#include "flow/SceneLoader.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"
#include "ui/windows/UIBaseWindow.h"

namespace flow {

// Has the player press a button before the game starts.
class UIStartScreenWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    engine::Ref<engine::SceneObject> CheatButton;
    engine::Ref<engine::Label> versionTextElement;

    void OnStartButtonClick() { SceneLoader::Instance()->StartGame(); }

protected:
    void CreateWindow() override {
        UIBaseWindow::CreateWindow();
        const auto& build = core::Settings::Get<settings::GeneralSettings>();
        versionTextElement->SetText(build.GetVersionText());
        // Either condition is enough: a debug build or test mode in the game settings. Otherwise
        // the button is switched off here, whatever state it was laid out in.
        CheatButton->SetActive(build.DebugMode() ||
                               core::Settings::Get<settings::GameSettings>().IsTest());
    }
};

FIELDS(UIStartScreenWindow, CheatButton, versionTextElement)
METHODS(UIStartScreenWindow, OnStartButtonClick)

// Which build this is.
class UIGameVersionText : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> text;

    void WhenStarted() override {
        text->SetText(core::Settings::Get<settings::GeneralSettings>().GetVersionText());
    }
};

FIELDS(UIGameVersionText, text)

}  // namespace flow
