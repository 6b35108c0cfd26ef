/*
 * Runs an animation for as long as the component is enabled, and at each enabling can give its
 * images a new random picture.
 */
#include "engine/base/Random.h"
#include "engine/canvas/Image.h"
#include "engine/draw/PictureName.h"
#include "engine/motion/Animator.h"

namespace levelscreen {

// Something that moves again and again beside a text, with one of several pictures.
class UIMatch3Tooltip : public engine::Component {
    REFLECTED(engine::Component)

    static constexpr const char* PLAY_ANIMATION = "Play";

    engine::Ref<engine::Animator> animator;
    bool randomSprite = false;
    std::vector<engine::PictureName> sprites;
    engine::Refs<engine::Image> images;

    void WhenEnabled() override {
        // The animator is optional: without one the pictures are still chosen.
        if (animator) {
            animator->SetEnabled(true);
            animator->Enter(PLAY_ANIMATION);
        }
        // An empty list leaves the images as they are, since there is nothing to pick from.
        if (randomSprite && !sprites.empty()) {
            // Picked once, before the loop, so that all images show the same picture.
            const std::string& picture = engine::Random::Decoration().Pick(sprites);
            for (const engine::Ref<engine::Image>& image : images) {
                image->picture = picture;
            }
        }
    }

    void WhenDisabled() override {
        if (animator) {
            animator->SetEnabled(false);
        }
    }
};

FIELDS(UIMatch3Tooltip, animator, randomSprite, sprites, images)

}  // namespace levelscreen
