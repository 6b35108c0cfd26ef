#pragma once

namespace sdk {

// The windows of the account, as reports tell them apart.
enum class AnalyticsWindowType {
    GameWindow,
    LoginWindow,
    ProfileWindow,
    SettingsWindow,
    SignOutWindow,
    ApproveWindow
};

}  // namespace sdk
