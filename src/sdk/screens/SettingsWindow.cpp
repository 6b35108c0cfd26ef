/*
 * Keeps a list of rows, one for each linked service and an empty one for each supported type
 * without a link. UpdateServices builds the list after Open() has emptied it; AddService and
 * RemoveService then change single rows, so the list needn't be rebuilt. Rows are found by type
 * and id, where an empty id means the row with nothing linked.
 */
#include "sdk/screens/SettingsWindow.h"

#include <algorithm>

namespace sdk {

FIELDS(SettingsWindow::ServiceLook, type, picture)
FIELDS(SettingsWindow, FIELD_AS(_services, "services"), FIELD_AS(_serviceButtonPrefab, "row"),
       FIELD_AS(_buttonsContainer, "rows"), FIELD_AS(_emailTextElement, "email"))

void SettingsWindow::Open() {
    Window::Open();
    // UpdateServices only adds rows, so without this a second opening would show the old ones too.
    _serviceButtonsPool.FreeAll();
}

void SettingsWindow::UpdateServices(const std::vector<UserServiceData>& linked,
                                    const std::vector<std::string>& supportedTypes) {
    for (const std::string& type : supportedTypes) {
        // A type without a look is passed over, even if the account has it linked.
        const auto look = std::ranges::find(_services, type, &ServiceLook::type);
        if (look == _services.end()) {
            continue;
        }
        bool isLinked = false;
        // The same type can be linked more than once. With types A and B supported and two links
        // of A, this gives two rows for A and one empty row for B.
        for (const UserServiceData& service : linked) {
            if (service.type == type) {
                AddRow(*look, service);
                isLinked = true;
            }
        }
        if (!isLinked) {
            AddRow(*look, std::nullopt);
        }
    }
}

void SettingsWindow::AddRow(const ServiceLook& look, std::optional<UserServiceData> service) {
    ServiceButtonView& row = _serviceButtonsPool.GetFreeOrCreateNew(*_buttonsContainer);
    row.serviceType = look.type;
    row._icon->picture = look.picture;
    row.UpdateService(std::move(service));
    // A row from the pool may still have its old place among the children. The count, taken with
    // this row included, puts it behind the others, so the rows follow the order of
    // supportedTypes.
    row.Object().SetSiblingIndex(static_cast<int>(_buttonsContainer->Children().size()));
}

ServiceButtonView& SettingsWindow::MakeRow(engine::SceneObject& container) {
    auto& row = _serviceButtonPrefab->Make(&container).Need<ServiceButtonView>();
    // Connected once, when the row is made. The row passes its type or service along at the click,
    // so the connection still holds when the row is reused.
    row.LinkButtonClickEvent.Add(
        this, [this](const std::string& type) { LinkServiceButtonClickEvent(type); });
    row.UnlinkButtonClickEvent.Add(
        this, [this](const UserServiceData& service) { UnlinkServiceButtonClickEvent(service); });
    return row;
}

ServiceButtonView* SettingsWindow::FindRow(const std::string& type, const std::string& id) const {
    return _serviceButtonsPool.FindActiveObject(
        [&](const ServiceButtonView& row) { return row.Shows(type, id); });
}

void SettingsWindow::AddService(const UserServiceData& service) {
    // Fills the empty row of this type; if there is none, the window stays as it is.
    if (ServiceButtonView* row = FindRow(service.type, "")) {
        row->UpdateService(service);
    }
}

// The last one of a service stays: it can be linked again.
void SettingsWindow::RemoveService(const UserServiceData& service) {
    ServiceButtonView* row = FindRow(service.type, service.id);
    if (!row) {
        return;
    }
    // Looks for another active row of the same type. Of two rows for A, the first to be removed
    // goes back to the pool; the second finds no other and turns into the empty row.
    const bool isLast = !_serviceButtonsPool.FindActiveObject([&](const ServiceButtonView& other) {
        return &other != row && other.serviceType == service.type;
    });
    if (isLast) {
        row->UpdateService(std::nullopt);
    } else {
        _serviceButtonsPool.FreeObject(*row);
    }
}

void SettingsWindow::SetLoading(const std::string& type, const std::string& id, bool isLoading) {
    if (ServiceButtonView* row = FindRow(type, id)) {
        isLoading ? row->ShowLoader() : row->HideLoader();
    }
}

}  // namespace sdk
