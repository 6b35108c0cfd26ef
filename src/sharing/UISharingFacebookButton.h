#pragma once

#include <functional>
#include <string>

#include "engine/scene/Component.h"
#include "sharing/OpenGraphSharingSettings.h"

namespace sharing {

// Shares a link on the social network. Whoever shows the button says which.
class UISharingFacebookButton : public engine::Component {
    REFLECTED(engine::Component)

    std::string link;
    std::string analyticsShareScreenSource;
    std::function<void(bool isShared)> callback;  // may be null

    void SetCustomLink(const std::string& id, const OpenGraphSharingSettings::Keys& keys);
    void OnShareButtonAction();
};

}  // namespace sharing
