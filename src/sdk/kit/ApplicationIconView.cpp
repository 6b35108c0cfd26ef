#include "sdk/kit/ApplicationIconView.h"

#include <map>

#include "engine/base/BeginAnew.h"
#include "engine/base/IfAlive.h"

namespace sdk {

FIELDS(ApplicationIconView, FIELD_AS(_image, "image"))

// --- those that were asked for, by their addresses

static std::map<std::string, LoadImageRequest>& Icons() {
    static std::map<std::string, LoadImageRequest> icons;
    return icons;
}

static const engine::BeginAnew forgetIcons([] { Icons().clear(); });

// One that didn't come is asked for again the next time.
static LoadImageRequest LoadIcon(const std::string& url) {
    const auto [there, isNew] = Icons().try_emplace(url, url);
    const LoadImageRequest icon = there->second;
    if (isNew) {
        icon.Rejected([url] { Icons().erase(url); });
        icon.Send();
    }
    return icon;
}

// --- the view

void ApplicationIconView::SetIconUrl(const std::string& url) {
    _iconUrl = url;
    Hide();
    if (!url.empty()) {
        LoadIcon(url).Done(IfAlive(this, &ApplicationIconView::OnTextureLoaded));
    }
}

void ApplicationIconView::OnTextureLoaded(const LoadImageResponse& icon) {
    if (icon.url == _iconUrl) {
        _image->image = icon.texture;
        Show();
    }
}

}  // namespace sdk
