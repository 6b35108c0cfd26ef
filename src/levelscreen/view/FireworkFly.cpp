#include "levelscreen/view/BoardFlyAnimation.h"
#include "ui/anim/SimpleBezierPath.h"

namespace levelscreen {

// A rocket that rises from its box, turns over and comes down on its goal, always head first.
class FireworkFly : public BoardFlyAnimation {
    REFLECTED(BoardFlyAnimation)

protected:
    float Speed() const override { return 8; }

    void Build(engine::Sequence& flight, engine::Vec3 position, float seconds) override {
        constexpr int Points = 30;
        constexpr float LookAhead = 0.1f;
        const engine::Vec3 start = Object().WorldPosition();
        std::vector<engine::Vec3> path(Points);
        ui::SimpleBezierPath::GetPath(start, start + engine::Vec3(0, 3),
                                      position + engine::Vec3(0, 2), position, path);
        flight.Append(engine::Tween::MoveAlongInWorld(*this, path, engine::PathKind::CatmullRom,
                                                      seconds, LookAhead)
                          .SetEase(engine::Ease::Linear));
    }
};

FIELDS(FireworkFly)

}  // namespace levelscreen
