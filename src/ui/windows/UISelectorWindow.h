#pragma once

#include <functional>
#include <string>

#include "ui/windows/UIBaseWindow.h"

namespace ui {

// Tells which of its buttons was pressed, by the key that the button passes: "clicked OnButtonClick
// apple". It stays open.
class UISelectorWindow : public UIBaseWindow {
    REFLECTED(UIBaseWindow)

    using UIBaseWindow::OpenWindow;
    void OpenWindow(std::function<void(const std::string& key)> callback);
    void OnButtonClick(std::string key);

private:
    std::function<void(const std::string& key)> _callback;
};

}  // namespace ui
