#pragma once

#include "engine/canvas/Button.h"
#include "sdk/core/CustomUserProgress.h"
#include "sdk/screens/BaseWindowState.h"

namespace sdk {

struct SyncAccountData {
    std::string email;
    CustomUserProgress progress;
    bool isUpgrade = false;  // a guest's account becomes this one
};

// Shows what the player has reached on the account that they are about to change to.
class SyncAccountWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::Button> _aproveButton;
    engine::Ref<engine::Button> _rejectButton;
    engine::Ref<engine::Label> _titleText;
    engine::Ref<engine::Label> _userNameText;
    engine::Refs<engine::Label> _userProperiesTexts;

    engine::Event<>& ApproveButtonClickEvent() { return _aproveButton->clicked; }
    engine::Event<>& RejectButtonClickEvent() { return _rejectButton->clicked; }
    void SetSyncAccountData(const SyncAccountData& data);
};

// ... and asks whether they want to. A game that doesn't say what was reached never shows it.
class SyncAccountWindowState : public WindowState<SyncAccountWindow> {
public:
    explicit SyncAccountWindowState(SyncAccountData data) : _syncAccountData(std::move(data)) {}

    Promise<bool> ApprovePromise;

protected:
    const char* ViewName() const override { return ViewNames::SYNC_ACCOUNT; }
    AnalyticsWindowType GetAnalyticsWindowType() const override {
        return AnalyticsWindowType::ApproveWindow;
    }
    void OnWindowOpen() override;

private:
    void OnApproveButtonClick() { ApprovePromise.Resolve(true); }
    void OnRejectButtonClick() { ApprovePromise.Resolve(false); }

    SyncAccountData _syncAccountData;
};

}  // namespace sdk
