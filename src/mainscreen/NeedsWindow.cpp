#include "engine/data/Assets.h"
#include "engine/scene/SceneObject.h"

namespace mainscreen {

// A button that would open a window the game doesn't have isn't shown.
class NeedsWindow : public engine::Component {
    REFLECTED(engine::Component)
    std::string window;

    void WhenEnabled() override {
        if (!engine::Assets::Has("windows/" + window)) {
            Object().SetActive(false);
        }
    }
};

FIELDS(NeedsWindow, window)

}  // namespace mainscreen
