#pragma once

#include <vector>

#include "engine/base/Vector.h"
#include "engine/canvas/Button.h"

namespace journal {

// Lies over a list while its rows move, and takes their taps: what a finger meets by then isn't
// what was meant. That is pressed when the rows lie still again. Where nothing lay before, whoever
// taps has seen a row come.
class MeantTap : public engine::Component, public engine::TakesClick {
    REFLECTED(engine::Component)

    void Cover(engine::SceneObject& moving);  // as they lie now, so they are meant
    void Uncover();

    void WhenClicked(const engine::Pointer& pointer) override;
    void WhenDisabled() override {
        meant = nullptr;
    }  // whoever closes the page means nothing on it

private:
    struct Seen {
        engine::Ref<engine::Button> button;
        engine::Rect place;
    };

    std::vector<Seen> ButtonsNow() const;
    static engine::Button* ButtonAt(engine::Vec2 place, const std::vector<Seen>& buttons);

    engine::Ref<engine::SceneObject> rows;
    std::vector<Seen> seen;
    engine::Ref<engine::Button> meant;
};

}  // namespace journal
