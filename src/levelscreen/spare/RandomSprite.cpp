#include "engine/base/Random.h"
#include "engine/draw/PictureName.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

namespace levelscreen {

// Gives its object one of several pictures, for good.
class RandomSprite : public engine::Component {
    REFLECTED(engine::Component)

    std::vector<engine::PictureName> sprites;

    void WhenStarted() override {
        Object().Need<engine::SpriteRenderer>().picture =
            engine::Random::Decoration().Pick(sprites);
        Remove();
    }
};

FIELDS(RandomSprite, sprites)

}  // namespace levelscreen
