#include "engine/base/Random.h"
#include "engine/canvas/Image.h"
#include "engine/draw/PictureName.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Gives the image on its object one of several pictures.
class UIRandomizeIcon : public engine::Component {
    REFLECTED(engine::Component)
    std::vector<engine::PictureName> sprites;

    void WhenStarted() override {
        Object().Need<engine::Image>().picture = engine::Random::Decoration().Pick(sprites);
    }
};

FIELDS(UIRandomizeIcon, sprites)

}  // namespace ui
