#include <algorithm>
#include <vector>

#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace ui {

using engine::Vec2;

// What lies beside a window lies below it on an upright screen, and all is as large as has room.
//
//     TasksForLevel: Window
//       + BesideOrBelow window panel, beside opposite beside
class BesideOrBelow : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> window;
    engine::Refs<engine::SceneObject> beside;  // from left to right; empty ones are 0 high

    void WhenCreated() override {
        for (engine::SceneObject* one : beside) {
            wide.push_back(one->Rect()->AnchoredPosition());
        }
    }
    void EachStep() override {
        const Vec2 screen = Object().Rect()->Size();
        if (screen.x < screen.y) {
            LieBelow(screen);
        } else {
            LieBeside();
        }
    }

private:
    void LieBeside() {
        Object().SetScale({1, 1, 1});
        window->Rect()->SetAnchoredPosition({0, 0});
        for (std::size_t i = 0; i < wide.size(); ++i) {
            beside[i]->Rect()->SetAnchoredPosition(wide[i]);
        }
    }

    void LieBelow(Vec2 screen) {
        constexpr Vec2 Edge{60, 120};  // for the ribbon, the cross and the counters
        constexpr float Gap = 30;
        Vec2 row;
        for (const engine::SceneObject* one : beside) {
            const Vec2 size = one->Rect()->Size();
            if (size.y > 0) {
                row = {row.x + size.x + (row.x > 0 ? Gap : 0), std::max(row.y, size.y + Gap)};
            }
        }
        const Vec2 size = window->Rect()->Size();
        const Vec2 all = Vec2(std::max(size.x, row.x), size.y + row.y) + Edge * 2;
        const float scale = std::min(screen.x / all.x, screen.y / all.y);
        Object().SetScale({scale, scale, 1});
        window->Rect()->SetAnchoredPosition({0, row.y / 2});
        float x = -row.x / 2;
        for (engine::SceneObject* one : beside) {
            const Vec2 own = one->Rect()->Size();
            if (own.y > 0) {
                one->Rect()->SetAnchoredPosition(
                    {x + own.x / 2, row.y / 2 - size.y / 2 - Gap - own.y / 2});
                x += own.x + Gap;
            }
        }
    }

    std::vector<Vec2> wide;  // where they lie beside it
};

FIELDS(BesideOrBelow, window, beside)

}  // namespace ui
