#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/canvas/Label.h"
#include "engine/canvas/Toggle.h"
#include "net/social/SocialNetwork.h"
#include "tools/social/ServicePage.h"

namespace tools {

// The window in which the social network asks whom to invite. It offers who doesn't play yet.
class InviteWhom : public ServicePage {
    REFLECTED(ServicePage)

    using Callback = std::function<void(const std::vector<std::string>& ids)>;  // nobody: closed
    static void Ask(const std::string& token, const net::SocialNetwork::AppRequest& request,
                    Callback callback);

    engine::Ref<engine::Label> title;
    engine::Refs<engine::Toggle>
        people;  // as many as there is room for; each has labels "name", "about"

    void Invite();
    void Cancel() override;

private:
    void Show(const engine::Json& offered, const net::SocialNetwork::AppRequest& request);
    void Answer(const std::vector<std::string>& chosen);

    std::vector<std::string> ids;  // of `people`
    Callback answer;
};

}  // namespace tools
