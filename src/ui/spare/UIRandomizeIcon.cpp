#include "engine/base/Random.h"
#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Gives the image on its object one of several pictures.
class UIRandomizeIcon : public engine::Component {
    REFLECTED(engine::Component)
    std::vector<std::string> sprites;

    void WhenStarted() override {
        Object().Get<engine::Image>()->picture = engine::Random::Decoration().Pick(sprites);
    }
};

FIELDS(UIRandomizeIcon, sprites)

}  // namespace ui
