#include "sdk/screens/AccountSelectionWindow.h"

namespace sdk {

FIELDS(AccountView, FIELD_AS(_selectButton, "select"), FIELD_AS(_removeButton, "remove"),
       FIELD_AS(_emailTextElement, "email"))
FIELDS(AccountSelectionWindow, FIELD_AS(_connectAccountButton, "connect"),
       FIELD_AS(_playGuestButton, "guest"), FIELD_AS(_viewAccountPrefab, "row"),
       FIELD_AS(_viewAccountContainer, "rows"), FIELD_AS(_nobody, "nobody"))

void AccountView::EnableButtons(bool enabled) {
    _selectButton->interactable = enabled;
    _removeButton->interactable = enabled;
}

void AccountSelectionWindow::Open() {
    Window::Open();
    _viewAccountPool.FreeAll();
    EnableButtons(true);
}

void AccountSelectionWindow::EachStep() {
    _nobody->SetActive(_viewAccountPool.GetActiveObjectsCount() == 0);
}

void AccountSelectionWindow::EnableButtons(bool enabled) {
    _connectAccountButton->interactable = enabled;
    _playGuestButton->EnableButton(enabled);
    for (AccountView* row : _viewAccountPool.GetAll()) {
        row->EnableButtons(enabled);
    }
}

// --- the rows

AccountView& AccountSelectionWindow::MakeRow(engine::SceneObject& container) {
    auto& row = _viewAccountPrefab->Make(&container).Need<AccountView>();
    row._selectButton->clicked.Add(this, [&] { SelectAccountButtonClickEvent(row.Email()); });
    row._removeButton->clicked.Add(this, [&] { RemoveAccountButtonClickEvent(row.Email()); });
    return row;
}

AccountView* AccountSelectionWindow::Find(const std::string& email) const {
    return _viewAccountPool.FindActiveObject(
        [&](const AccountView& row) { return row.Email() == email; });
}

void AccountSelectionWindow::AddSavedAccount(const std::string& email) {
    _viewAccountPool.GetFreeOrCreateNew(*_viewAccountContainer).SetEmail(email);
}

void AccountSelectionWindow::RemoveSavedAccount(const std::string& email) {
    if (AccountView* row = Find(email)) {
        _viewAccountPool.FreeObject(*row);
    }
}

// --- while the server is asked

void AccountSelectionWindow::StartAccountLoading(const std::string& email) {
    EnableButtons(false);
    if (AccountView* row = Find(email)) {
        row->ShowLoader();
    }
}

void AccountSelectionWindow::FinishAccountLoading(const std::string& email) {
    EnableButtons(true);
    if (AccountView* row = Find(email)) {
        row->HideLoader();
    }
}

void AccountSelectionWindow::StartGuestLoading() {
    EnableButtons(false);
    _playGuestButton->StartLoading();
}

void AccountSelectionWindow::FinishGuestLoading() {
    EnableButtons(true);
    _playGuestButton->FinishLoading();
}

}  // namespace sdk
