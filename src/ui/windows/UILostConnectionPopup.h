#pragma once

#include "engine/canvas/Image.h"
#include "ui/windows/UISimplePopupWindow.h"

namespace ui {

// Says that something couldn't be had, and why. Whatever way it closes, `callback` may try again.
class UILostConnectionPopup : public ui::UISimplePopupWindow {
    REFLECTED(ui::UISimplePopupWindow)
    static constexpr const char* File = "LostConnection";

    engine::Ref<engine::Image> picture;  // of what is missing

    static void OpenPopupCheckConnection(core::PopupCallback callback);
    static void OpenPopupFirstLoad(core::PopupCallback callback);
    static void OpenPopupCheckConnectionFB(core::PopupCallback callback);
    static void OpenPopupWaitForIAPInitialized(core::PopupCallback callback);
    static void OpenPopupSomethingWentWrong(core::PopupCallback callback);
    static void OpenPopupMissingForNDaysTooltip(core::PopupCallback callback);
    static void OpenPopupDiskFullTooltip(core::PopupCallback callback);

private:
    static void Open(core::PopupCallback callback, const char* title, const char* button,
                     const char* picture);
};

}  // namespace ui
