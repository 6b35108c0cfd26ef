#pragma once

#include "engine/scene/Component.h"
#include "social/teams/TeamItem.h"

namespace social {

// The way into a team: into an open one at once, a closed one is asked. It shows what is possible.
class UISitDownButton : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> joinButton;
    engine::Ref<engine::SceneObject> requestButton;
    engine::Ref<engine::SceneObject> requestButtonGrey;  // the founder hasn't answered yet
    engine::Ref<engine::SceneObject> maxMembers;         // nobody else has room; may be missing

    void Show(const TeamItem& shown);
    void WhenCreated() override;

    void OnJoinButtonClick();
    void OnGreyRequestButtonClick();

private:
    void Refresh();

    TeamItem team;
};

}  // namespace social
