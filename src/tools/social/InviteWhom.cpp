#include "tools/social/InviteWhom.h"

#include <algorithm>
#include <utility>

#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "tools/social/LocalPeople.h"

namespace tools {

using engine::Json;

FIELDS(InviteWhom, title, people)
METHODS(InviteWhom, Invite)

void InviteWhom::Ask(const std::string& token, const net::SocialNetwork::AppRequest& request,
                     Callback callback) {
    LocalPeople::Get("/me/invitable_friends", token,
                     [request, callback](const Json& offered, const std::string& error) {
                         auto* file =
                             engine::Assets::Get<engine::Template>("tools:scenes/InviteWhom");
                         if (!file || !error.empty()) {
                             callback({});
                             return;
                         }
                         auto& window = file->Make().Need<InviteWhom>();
                         window.answer = callback;
                         window.Show(offered["data"], request);
                     });
}

void InviteWhom::Show(const Json& offered, const net::SocialNetwork::AppRequest& request) {
    title->SetText(request.title);
    for (const Json& one : offered.GetItems()) {
        const std::string id = one["id"].Text();
        if (ids.size() < people.size() && std::ranges::count(request.excluded, id) == 0) {
            engine::SceneObject& row = people[ids.size()]->Object();
            row.Child("name")->Need<engine::Label>().SetText(one["name"].Text());
            row.Child("about")->Need<engine::Label>().SetText(one["about"].Text());
            row.SetActive(true);
            ids.push_back(id);
        }
    }
}

void InviteWhom::Invite() {
    std::vector<std::string> chosen;
    for (std::size_t i = 0; i < ids.size(); ++i) {
        if (people[i]->IsOn()) {
            chosen.push_back(ids[i]);
        }
    }
    Answer(chosen);
}

void InviteWhom::Cancel() {
    Answer({});
}

void InviteWhom::Answer(const std::vector<std::string>& chosen) {
    Object().Destroy();
    std::exchange(answer, [](auto&) {})(chosen);
}

}  // namespace tools
