/*
 * Compares the build with two limits and asks the player to update where it is too old.
 * CheckVersion goes through Ask, which sets the type before it opens the popup, because OpenWindow
 * picks text and buttons by it. A critical popup is not given goOn, so no answer to it lets the
 * game go on.
 */
#include "ui/windows/UIUpdatePopup.h"

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "settings/DeploymentSettings.h"
#include "settings/GeneralSettings.h"
#include "ui/windows/UIMainController.h"

namespace ui {

FIELDS(UIUpdatePopup, updateText, skipButton, exitButton)
METHODS(UIUpdatePopup, UpdateButtonAction, ExitButtonAction, SkipButtonAction)

void UIUpdatePopup::CheckVersion(int least, int newest, std::function<void()> goOn) {
    const int build = core::Settings::Get<settings::GeneralSettings>().GetBuildNumber();
    const bool isKnown = build > 0;
    // With least 100 and newest 120, build 90 must update, 110 is asked and 120 goes on at once. A
    // build of 0 or less counts as unknown and goes on too.
    if (isKnown && build < least && Ask(UpdateType::HardUpdate)) {
        return;
    }
    // Without a popup Ask is false and goOn runs here; otherwise any answer runs it.
    if (!isKnown || build >= newest || !Ask(UpdateType::SoftUpdate, [goOn](auto&) { goOn(); })) {
        goOn();
    }
}

bool UIUpdatePopup::Ask(UpdateType type, core::PopupCallback callback) {
    auto* popup = Window<UIUpdatePopup>();
    if (popup) {
        popup->updateType = type;
        popup->OpenPopup(std::move(callback));
    }
    return popup;
}

void UIUpdatePopup::OpenWindow() {
    UIPopupWindow::OpenWindow();
    const bool isCritical = updateType == UpdateType::HardUpdate;
    updateText->SetText(core::Language::Get(
        isCritical ? "ForcedUpdatePopup.CriticalText" : "ForcedUpdatePopup.Text",
        core::Constants::LOCALIZATION_SHEET_COMMON));
    skipButton->Object().SetActive(!isCritical);
    exitButton->Object().SetActive(isCritical);
}

// Behind a critical one there is no game to go back to.
void UIUpdatePopup::TryCloseWindowByEscapeButton() {
    if (updateType == UpdateType::SoftUpdate) {
        SkipButtonAction();
    }
}

void UIUpdatePopup::UpdateButtonAction() {
    engine::Device::OpenLink(settings::DeploymentSettings::Get().storeLink);
}

void UIUpdatePopup::ExitButtonAction() {
    engine::Device::Quit();
}

}  // namespace ui
