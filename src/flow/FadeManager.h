#pragma once

#include "engine/canvas/Image.h"

namespace flow {

// Covers the whole screen with a colour, and uncovers it.
class FadeManager : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Image> FadeImage;  // unless told, that on its object

    static FadeManager* Instance() { return instance; }

    void Fade(bool showing, float duration);  // showing: it covers
    void Fade(bool showing, float duration, engine::Colour colour);

    void WhenCreated() override;
    void EachStep() override;

private:
    static inline engine::Ref<FadeManager> instance;

    bool _isInTransition = false;
    bool _isShowing = false;
    float _transition = 0;
    float _duration = 1;
    engine::Colour _color{0, 0, 0, 1};
};

}  // namespace flow
