/*
 * Values become a number of lit pictures. Those lit before get their end colour at once, new ones
 * are tinted towards it one after another, and the rest take the start colour. The tweens are kept
 * so that the next call can stop them before it sets colours.
 */
#include "engine/base/Maths.h"
#include "engine/canvas/Graphic.h"
#include "engine/motion/Tween.h"
#include "ui/widgets/UIProgress.h"

namespace ui {

using engine::Tween;

// A row of pictures that light up one after another.
class UISpritesProgress : public UIProgress {
    REFLECTED(UIProgress)

    engine::Refs<engine::Graphic> graphics;
    bool _needAnimation = true;
    float duration = 0.3f;  // seconds
    float delay = 0;
    float cascadeDelay = 0.1f;  // from one to the next
    engine::Colour colorStart{1, 1, 1, 0.3f};
    engine::Colour colorEnd;

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation, bool) override {
        for (Tween& tween : lighting) {
            tween.Kill();
        }
        lighting.clear();
        int lit = LitAt(maxValue, needValue);
        // Without animation both counts are equal, so nothing is tinted. When the value falls,
        // pictures go dark at once.
        int before = needAnimation && _needAnimation ? LitAt(maxValue, oldValue) : lit;
        for (int i = 0; i < std::ssize(graphics); ++i) {
            bool lightsUp = i >= before && i < lit;
            graphics[i]->colour = i < lit && !lightsUp ? colorEnd : colorStart;
            if (lightsUp) {
                // With 2 lit before and a cascade of 0.1, picture 2 waits for delay alone and
                // picture 3 for 0.1 seconds more.
                lighting.push_back(Tween::Tint(graphics[i], colorEnd, duration)
                                       .SetDelay(delay + cascadeDelay * (i - before)));
            }
        }
    }

private:
    int LitAt(int maxValue, int value) const {
        // Halves go to the even number: five pictures at a part of 0.5 give 2.5, so 2 are lit.
        return static_cast<int>(engine::RoundHalfEven(graphics.size() * PartOf(maxValue, value)));
    }

    std::vector<Tween> lighting;
};

FIELDS(UISpritesProgress, graphics, _needAnimation, duration, delay, cascadeDelay, colorStart,
       colorEnd)

}  // namespace ui
