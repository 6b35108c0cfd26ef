#include "engine/base/Random.h"
#include "park/ParkNames.h"
#include "story/people/GoToNamedPointNode.h"

namespace story {

using engine::Vec3;
using park::BaseCharacter;
using park::Characters;
using park::MovementController;

FIELDS(WalkNode, CharacterName, DirectionToLookAfter, Speed)

// To any place. Who isn't in the park yet stands there at once.
class GoToNode : public WalkNode {
    REFLECTED(WalkNode)

    float x = 0;
    float y = 0;  // away from us

protected:
    Vec3 Target() const { return {x, 0, y}; }

    BaseCharacter* FindWalker(const std::string& name) override {
        BaseCharacter* there = WalkNode::FindWalker(name);
        return there ? there
                     : Characters::CreateCharacterInScene(name, Target(), 0, Characters::Idle::On);
    }
    void Walk(MovementController& walker, float speed) override {
        walker.MoveToTarget(Target(), speed, DirectionToLookAfter);
    }
};

class GoToPointNode : public GoToNode {
    REFLECTED(GoToNode)
};

// To one of several places. Each may have a direction of its own.
class GoToRandomPointNode : public WalkNode {
    REFLECTED(WalkNode)

    std::vector<int> directions;
    std::vector<Vec3> points;

protected:
    void Walk(MovementController& walker, float speed) override {
        if (points.empty()) {
            return;
        }
        int drawn = engine::Random::Decoration().Range(0, static_cast<int>(points.size()));
        if (drawn < std::ssize(directions)) {
            DirectionToLookAfter = directions[drawn];
        }
        walker.MoveToTarget(points[drawn], speed, DirectionToLookAfter);
    }
};

// Never to the one where he was sent last.
class GoToRandomNamedPointNode : public WalkNode {
    REFLECTED(WalkNode)

    std::vector<int> directions;
    std::vector<park::PlaceName> points;

protected:
    void Walk(MovementController& walker, float speed) override {
        std::vector<std::size_t> others;
        for (std::size_t i = 0; i < points.size(); ++i) {
            if (points.size() == 1 || points[i] != walker.GetLastTargetPointName()) {
                others.push_back(i);
            }
        }
        if (others.empty()) {
            return;
        }
        std::size_t drawn = engine::Random::Decoration().Pick(others);
        DirectionToLookAfter =
            drawn < directions.size() ? directions[drawn] : MovementController::SameDirection;
        walker.MoveToTarget(points[drawn], speed, DirectionToLookAfter);
    }
};

FIELDS(GoToNode, x, y)
FIELDS(GoToPointNode)
FIELDS(GoToNamedPointNode, pointName)
FIELDS(GoToRandomPointNode, directions, points)
FIELDS(GoToRandomNamedPointNode, directions, points)

}  // namespace story
