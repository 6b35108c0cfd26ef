#include "mainscreen/UIUpdatePopup.h"

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "engine/base/Device.h"
#include "settings/DeploymentSettings.h"

namespace mainscreen {

FIELDS(UIUpdatePopup, updateText, skipButton, exitButton)
METHODS(UIUpdatePopup, UpdateButtonAction, ExitButtonAction, SkipButtonAction)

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

}  // namespace mainscreen
