#pragma once

#include "events/windows/UIGiftPictures.h"
#include "game/products/ProductsPack.h"
#include "park/shop/Status.h"

namespace events {

// A page of the calendar, with what is printed on it.
class UIDailyRewardView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> page;
    engine::Ref<engine::SceneObject> completedObject;  // what is left of it
    engine::Ref<engine::SceneObject> availableObject;  // around the one that can be taken
    engine::Ref<UIGiftPictures> gift;

    void SetData(game::ProductsPack& pack, park::Status status);
    void ShowTooltip();

private:
    engine::Ref<game::ProductsPack> rewards;
};

}  // namespace events
