#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/motion/ClipPlayer.h"

namespace ui {

// A character in a window: as soon as another object shows, it makes its entrance, and then goes on
// with something quiet. Once each time it is switched on.
class UICharacterController : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::ClipPlayer> skelAnim;
    std::string startAnim;
    std::string idleAnim;  // a clip that loops
    engine::Ref<engine::SceneObject> tergetObj;

    void WhenEnabled() override {
        if (!skelAnim) {
            engine::Log::Error("Not Assigned Skeleton Animation");
        }
        if (!tergetObj) {
            engine::Log::Error("Not Assigned tergetObj");
        }
        activObj = true;
    }
    void EachStep() override {
        if (activObj && tergetObj && tergetObj->IsOn()) {
            activObj = false;
            ChangesAnim();
        }
    }

    virtual void ChangesAnim() {
        if (startAnim.empty()) {
            return engine::Log::Error("Fill in the field startAnim");
        }
        skelAnim->Play(startAnim);
        if (idleAnim.empty()) {
            return engine::Log::Error("Fill in the field idleAnim");
        }
        skelAnim->Queue(idleAnim);
    }

private:
    bool activObj = false;
};

// With one of several entrances.
class UICharacterRandomAnimController : public UICharacterController {
    REFLECTED(UICharacterController)

    struct Animation {
        REFLECTED()
        std::string startAnimation;
        std::string idleAnimation;
    };
    std::vector<Animation> animations;

    void ChangesAnim() override {
        const Animation& drawn = engine::Random::Decoration().Pick(animations);
        startAnim = drawn.startAnimation;
        idleAnim = drawn.idleAnimation;
        UICharacterController::ChangesAnim();
    }
};

FIELDS(UICharacterController, skelAnim, startAnim, idleAnim, tergetObj)
FIELDS(UICharacterRandomAnimController::Animation, startAnimation, idleAnimation)
FIELDS(UICharacterRandomAnimController, animations)

}  // namespace ui
