#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "park/stalls/BusinessItem.h"

namespace park {

// A place in the park where one business can stand. While one is being placed, the free ones can be
// seen.
class BuildZone : public engine::Component {
    REFLECTED(engine::Component)

    int id = 0;  // unique in the park, above 0
    BusinessItem::BuildType type = BusinessItem::BuildType::Small;
    engine::Ref<engine::SpriteRenderer> mesh;  // the highlight
    engine::PictureName freePicture;
    engine::PictureName chosenPicture;

    bool empty = true;
    engine::Vec3 pos;  // where the camera is sent

    enum class Look { Hidden, Free, Chosen };
    void Show(Look look);

    bool Holds(engine::Vec2 point) const;  // of the world

    void WhenCreated() override;
};

}  // namespace park
