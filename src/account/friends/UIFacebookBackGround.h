#pragma once

#include "ui/windows/UIBaseWindow.h"

namespace account {

// Lies behind the social network's own window until that has an answer. Should none ever come, the
// player closes it, and nothing has happened.
class UIFacebookBackGround : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "BackForFb";

    void OpenWindow() override;
    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override { GiveUp(); }
    void GiveUp();

private:
    void CloseFbNativeLoginWindowCallBack(bool) { CloseWindow(); }
};

}  // namespace account
