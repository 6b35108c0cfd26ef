#pragma once

#include "ui/windows/UISimplePopupWindow.h"

namespace net {

// Says that something couldn't be had, and why. Whatever way it closes, `callback` may try again.
class UILostConnectionPopup : public ui::UISimplePopupWindow {
    REFLECTED(ui::UISimplePopupWindow)

    static void OpenPopupCheckConnection(ui::PopupCallback callback);
    static void OpenPopupFirstLoad(ui::PopupCallback callback);
    static void OpenPopupCheckConnectionFB(ui::PopupCallback callback);
    static void OpenPopupWaitForIAPInitialized(ui::PopupCallback callback);
    static void OpenPopupSomethingWentWrong(ui::PopupCallback callback);
    static void OpenPopupMissingForNDaysTooltip(ui::PopupCallback callback);
    static void OpenPopupDiskFullTooltip(ui::PopupCallback callback);

private:
    static void Open(ui::PopupCallback callback, const char* title, const char* button);
};

}  // namespace net
