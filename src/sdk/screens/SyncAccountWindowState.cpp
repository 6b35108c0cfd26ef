/*
 * Fills the window that asks about changing accounts, then leaves the answer to the two buttons.
 * The title depends on whether a guest's account is upgraded or another one is switched to.
 */
#include "sdk/screens/SyncAccountWindowState.h"

#include "engine/base/Regex.h"
#include "sdk/kit/LocalizationManager.h"

namespace sdk {

FIELDS(SyncAccountWindow, FIELD_AS(_aproveButton, "approve"), FIELD_AS(_rejectButton, "reject"),
       FIELD_AS(_titleText, "title"), FIELD_AS(_userNameText, "name"),
       FIELD_AS(_userProperiesTexts, "properties"))

static void ShowText(engine::Label& label, const std::string& text) {
    // An empty text hides its label's object altogether.
    label.Object().SetActive(!text.empty());
    label.SetText(text);
}

void SyncAccountWindow::SetSyncAccountData(const SyncAccountData& data) {
    const std::string title = LocalizationManager::Instance().GetText(
        data.isUpgrade ? "ApproveAccount.Upgrade" : "ApproveAccount.Switch");
    // Built once, at the first call. The brackets are escaped, so it matches the literal "[email]"
    // in the translated title and not a single letter.
    static const engine::Regex email("\\[email\\]");
    _titleText->SetText(email.Replace(title, data.email));
    ShowText(*_userNameText, data.progress.userName);
    const auto& properties = data.progress.properties;
    for (std::size_t i = 0; i < _userProperiesTexts.size(); ++i) {
        // With three labels and two properties, the third label gets an empty text and is hidden.
        // Properties beyond the number of labels aren't shown.
        ShowText(
            *_userProperiesTexts[i],
            i < properties.size() ? properties[i].localizedName + ": " + properties[i].value : "");
    }
}

void SyncAccountWindowState::OnWindowOpen() {
    Listen(_window->ApproveButtonClickEvent(), &SyncAccountWindowState::OnApproveButtonClick);
    Listen(_window->RejectButtonClickEvent(), &SyncAccountWindowState::OnRejectButtonClick);
    _window->SetSyncAccountData(_syncAccountData);
}

}  // namespace sdk
