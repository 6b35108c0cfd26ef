#pragma once

namespace ui {

// A window that also derives from this stays when all windows are closed at once.
class IUIDisableAutoClose {
protected:
    virtual ~IUIDisableAutoClose() = default;
};

}  // namespace ui
