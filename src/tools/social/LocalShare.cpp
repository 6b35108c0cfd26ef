#include "engine/input/Clipboard.h"
#include "net/platform/ShareSheet.h"
#include "ui/windows/UIMainController.h"

// This machine has no share sheet: what is shared lies on the clipboard, and a line says so.

namespace tools {

static const bool isTheSheet = [] {
    net::ShareSheet::Open = [](const std::string&, const std::string& text,
                               const std::function<void()>& returned) {
        engine::Clipboard::SetText(text);
        if (ui::UIBaseWindow* copied = ui::UIMainController::FindWindow("LinkCopiedPopup")) {
            copied->OpenWindow();
        }
        returned();
    };
    return true;
}();

}  // namespace tools
