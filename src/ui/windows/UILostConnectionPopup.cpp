#include "ui/windows/UILostConnectionPopup.h"

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/UIConstants.h"
#include "ui/windows/UIMainController.h"

namespace ui {

using core::PopupCallback;

FIELDS(UILostConnectionPopup)

static constexpr const char* TryAgain = "LostConnectionPopup.TryAgain";
static constexpr const char* Understood = "LostConnectionPopup.OK";

void UILostConnectionPopup::OpenPopupCheckConnection(PopupCallback callback) {
    Open(std::move(callback), core::UIConstants::POPUP_CHECK_CONNECTION, TryAgain);
}

void UILostConnectionPopup::OpenPopupFirstLoad(PopupCallback callback) {
    Open(std::move(callback), "LostConnectionPopup.FirstLoad", TryAgain);
}

void UILostConnectionPopup::OpenPopupCheckConnectionFB(PopupCallback callback) {
    Open(std::move(callback), "LostConnectionPopup.CheckConnectionFB", Understood);
}

void UILostConnectionPopup::OpenPopupWaitForIAPInitialized(PopupCallback callback) {
    Open(std::move(callback), "LostConnectionPopup.IAPInitFailed", Understood);
}

void UILostConnectionPopup::OpenPopupSomethingWentWrong(PopupCallback callback) {
    Open(std::move(callback), "LostConnectionPopup.SomethingWentWrong", Understood);
}

void UILostConnectionPopup::OpenPopupMissingForNDaysTooltip(PopupCallback callback) {
    Open(std::move(callback), "MissingForNDaysPopup.Tooltip",
         "MissingForNDaysPopup.Tooltip.Button");
}

void UILostConnectionPopup::OpenPopupDiskFullTooltip(PopupCallback callback) {
    Open(std::move(callback), "DiskFullPopup.Desctiption", Understood);
}

void UILostConnectionPopup::Open(PopupCallback callback, const char* title, const char* button) {
    constexpr const char* Sheet = core::Constants::LOCALIZATION_SHEET_COMMON;
    if (auto* popup = Window<UILostConnectionPopup>()) {
        popup->OpenPopup(std::move(callback), core::Language::Get(title, Sheet),
                         core::Language::Get(button, Sheet));
    }
}

}  // namespace ui
