#pragma once

#include <vector>

#include "ui/windows/UISimpleWindow.h"

namespace journal {

// The journal, and what opens out of it.
class UIBaseJournalWindow : public ui::UISimpleWindow {
    REFLECTED(ui::UISimpleWindow)

    engine::Ref<engine::SceneObject> InputBlocker;  // over all of it, swallows taps while it is on

    // Each who blocks frees it again. Null is one of them: the window itself.
    void BlockInput(const engine::SceneObject* locker);
    void UnlockInput(const engine::SceneObject* locker);
    engine::Event<> OnBlockedTap;  // somebody would like to go on
    void TellBlockedTap() { OnBlockedTap(); }

    // Closed, it takes no taps, and the park's buttons are back.
    void OpenWindow() override;
    void CloseWindow() override;

private:
    std::vector<const engine::SceneObject*> _lockerList;  // only compared
};

}  // namespace journal
