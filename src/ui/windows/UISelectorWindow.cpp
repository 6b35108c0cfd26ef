/*
 * Stores the callback before opening, in place of the last one, and hands it the key of each
 * button pressed from then on.
 */
#include "ui/windows/UISelectorWindow.h"

#include "core/util/EventHelper.h"

namespace ui {

FIELDS(UISelectorWindow)
METHODS(UISelectorWindow, OnButtonClick)

void UISelectorWindow::OpenWindow(std::function<void(const std::string& key)> callback) {
    _callback = std::move(callback);
    OpenWindow();
}

void UISelectorWindow::OnButtonClick(std::string key) {
    core::EventHelper::SafeCall(_callback, key);
}

}  // namespace ui
