/*
 * Fills a game's card with its title, its icon and the look for its type.
 */
#include "sdk/kit/ApplicationView.h"

#include "engine/scene/SceneObject.h"

namespace sdk {

FIELDS(ApplicationView, FIELD_AS(_textElement, "title"), FIELD_AS(_iconView, "icon"),
       FIELD_AS(_skins, "skins"), FIELD_AS(_settingsButton, "settings"),
       FIELD_AS(_signOutButton, "signOut"), FIELD_AS(_openAppButton, "open"),
       FIELD_AS(_installButton, "install"))

void ApplicationView::SetAppData(const UserApplicationData& data, ApplicationType type) {
    _id = data.id;
    _textElement->SetText(data.title);
    _iconView->SetIconUrl(data.iconUrl);
    // The skins must stand in the order of ApplicationType: Installed is 1, so the second is
    // switched on and the others off.
    for (std::size_t i = 0; i < _skins.size(); ++i) {
        _skins[i]->SetActive(i == static_cast<std::size_t>(type));
    }
}

}  // namespace sdk
