#pragma once

#include <optional>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "sdk/modules/User.h"
#include "ui/widgets/UIProgress.h"

namespace events {

// A gift on a friend's way.
class ReferralGift : public engine::Component {
    REFLECTED(engine::Component)

    enum class Look { Locked, Ready, Received };

    engine::Ref<engine::SceneObject> closed;
    engine::Ref<engine::SceneObject> opened;
    engine::Ref<engine::SceneObject> ready;  // it can be taken
    engine::Ref<engine::Label> level;

    void Show(Look look);
};

// A friend whom the player has invited, or the place for one.
class ReferralView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> avatar;
    engine::PictureName nobody;  // in its place
    engine::Ref<engine::Label> name;
    engine::Ref<engine::Label> level;
    engine::Refs<engine::SceneObject> whileInvited;
    engine::Ref<ui::UIProgress> progressBar;
    engine::Refs<ReferralGift> gifts;

    void LoadFriendData(const sdk::User& user);
    void SetEmptyView();
    const sdk::User* Player() const { return player ? &*player : nullptr; }

    void GetReward(int packIndex);  // who hasn't earned it yet is shown what is in it
    void Remove();                  // asks first

private:
    void ShowGifts();
    void ShowProgressBarAnimation();

    std::optional<sdk::User> player;
};

}  // namespace events
