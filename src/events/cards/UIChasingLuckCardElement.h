#pragma once

#include "engine/scene/Routine.h"
#include "events/cards/ChasingLuckPart.h"
#include "events/windows/UIGiftPictures.h"

namespace events {

// A card on the table. It is turned by making it narrow and wide again.
class UIChasingLuckCardElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> back;
    engine::Ref<engine::SceneObject> front;
    engine::Ref<engine::SceneObject> _emptyView;
    engine::Ref<UIGiftPictures> gift;

    void Put(float delay);  // face down, after so many seconds
    engine::Routine OpenFront(ChasingLuckCardElement card, float delay);

    void WhenCreated() override { placeOfGift = gift->Object().Position(); }

private:
    void Show(const engine::SceneObject& side) const;

    engine::Vec3 placeOfGift;  // which flies off
};

}  // namespace events
