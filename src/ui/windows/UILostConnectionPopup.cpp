#include "ui/windows/UILostConnectionPopup.h"

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/UIConstants.h"
#include "ui/windows/UIMainController.h"

namespace ui {

using core::PopupCallback;

FIELDS(UILostConnectionPopup, picture)

static constexpr const char* TryAgain = "LostConnectionPopup.TryAgain";
static constexpr const char* Understood = "LostConnectionPopup.OK";

static constexpr const char* BrokenLine = "shared:ui/no-connection";
static constexpr const char* Worried = "shared:scene/red-panda";

void UILostConnectionPopup::OpenPopupCheckConnection(PopupCallback callback) {
    Open(std::move(callback), core::UIConstants::POPUP_CHECK_CONNECTION, TryAgain, BrokenLine);
}

void UILostConnectionPopup::OpenPopupFirstLoad(PopupCallback callback) {
    Open(std::move(callback), "LostConnectionPopup.FirstLoad", TryAgain, BrokenLine);
}

void UILostConnectionPopup::OpenPopupCheckConnectionFB(PopupCallback callback) {
    Open(std::move(callback), "LostConnectionPopup.CheckConnectionFB", Understood, BrokenLine);
}

void UILostConnectionPopup::OpenPopupWaitForIAPInitialized(PopupCallback callback) {
    Open(std::move(callback), "LostConnectionPopup.IAPInitFailed", Understood, "shared:ui/clock");
}

void UILostConnectionPopup::OpenPopupSomethingWentWrong(PopupCallback callback) {
    Open(std::move(callback), "LostConnectionPopup.SomethingWentWrong", Understood, Worried);
}

void UILostConnectionPopup::OpenPopupMissingForNDaysTooltip(PopupCallback callback) {
    Open(std::move(callback), "MissingForNDaysPopup.Tooltip", "MissingForNDaysPopup.Tooltip.Button",
         "shared:scene/red-panda-eager");
}

void UILostConnectionPopup::OpenPopupDiskFullTooltip(PopupCallback callback) {
    Open(std::move(callback), "DiskFullPopup.Desctiption", Understood, "shared:ui/phone");
}

void UILostConnectionPopup::Open(PopupCallback callback, const char* title, const char* button,
                                 const char* picture) {
    constexpr const char* Sheet = core::Constants::LOCALIZATION_SHEET_COMMON;
    if (auto* popup = Window<UILostConnectionPopup>()) {
        popup->OpenPopup(std::move(callback), core::Language::Get(title, Sheet),
                         core::Language::Get(button, Sheet));
        popup->picture->picture = picture;
    }
}

}  // namespace ui
