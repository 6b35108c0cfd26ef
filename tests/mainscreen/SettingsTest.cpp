/*
 * Opens the settings and language windows over a drawn level and checks what they show or trigger.
 * Progress and language are changed from outside the windows, which must pick up the new state
 * when they are opened again.
 */
#include "audio/AudioManager.h"
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "engine/canvas/Button.h"
#include "mainscreen/UILanguageWindow.h"
#include "mainscreen/UISettingsWindow.h"
#include "settings/DeploymentSettings.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace mainscreen {

class SettingsWindow : public levelscreen::DrawnLevel {
protected:
    // Runs after the level fixture's constructor and before any test body, so the audio manager
    // exists when a window opens.
    SettingsWindow() { audio::AudioManager::CreateInstance(true); }

    static UISettingsWindow& Open() {
        auto& window = *ui::Window<UISettingsWindow>();
        window.OpenWindow();
        return window;
    }
};

TEST_F(SettingsWindow, PromiseThePresentForAnAccountUntilItWasGiven) {
    EXPECT_TRUE(Open()._korvaneIDGift->IsActive());
    Open().CloseWindow();
    Wait(1);
    Game().GetProgress().GiveKRIDGift = true;
    EXPECT_FALSE(Open()._korvaneIDGift->IsActive());
}

TEST_F(SettingsWindow, MarkTheLanguageThatAnotherSaveHasBrought) {
    auto& window = *ui::Window<UILanguageWindow>();
    // The window has not been opened yet, so the search has to include inactive objects.
    const auto* languages =
        window.Object().FindAll<engine::ToggleGroup>(engine::Inactive::Include).front();
    for (const char* language : {"EN", "DE"}) {
        core::Language::SwitchLanguage(language);
        window.OpenWindow();
        // The toggles are named after the language codes, so the name of the one that is on tells
        // the marked language.
        EXPECT_EQ(languages->TheOneOn()->Object().Name(), language);
        window.CloseWindow();
        Wait(1);
    }
}

TEST_F(SettingsWindow, LeadToTheGamesPages) {
    std::string opened;
    // Each link is appended with a space, so the final comparison checks the order of the buttons
    // as well as their targets.
    engine::Device::SetLinkOpener([&](const std::string& link) { opened += link + " "; });
    for (engine::Button* page : Open().Object().Child("panel/pages")->FindAll<engine::Button>()) {
        page->Click();
    }
    // The opener refers to the local string and must not outlive it.
    engine::Device::SetLinkOpener(nullptr);
    const auto& links = settings::DeploymentSettings::Get();
    EXPECT_EQ(opened, links.socialPageLink + " " + links.filmPageLink + " " + links.photoPageLink +
                          " " + links.newsPageLink + " ");
}

}  // namespace mainscreen
