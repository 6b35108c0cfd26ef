#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "park/paths/Waypoint.h"

namespace park {

class BaseCharacter;
class CharacterAnimatorController;
class WaypointPathfinder;

// Takes a character along the paths, turns him where he goes, and does what points of the paths ask
// for.
//
// Where he looks is told by a direction: 0 towards us, 2 left, 4 away, 6 right, the odd ones in
// between; -1 leaves it as it is.
class MovementController : public engine::Component {
    REFLECTED(engine::Component)

    // Some hurry while nobody sees them.
    struct ExtraSpeedMovement {
        REFLECTED()
        bool useExtraSpeedMovement = false;
        float speedMultiply = 5;
    };
    static constexpr int SameDirection = -1;

    std::string pathfinderName;  // his net of paths
    float rotateSpeed = 5;
    float offset = 0.3f;           // he keeps to the right of the paths' middle
    int smoothPathIterations = 1;  // how much he rounds corners; -1: not at all
    bool oldRotation = false;      // he doesn't look ahead around corners
    ExtraSpeedMovement extraSpeedMovement;

    engine::Ref<WaypointPathfinder> pathfinder;
    std::vector<Waypoint> Path;  // what is left of his way
    bool IsMoving = false;
    bool ignoreLockedWaypoints = false;  // he may end where somebody else stands

    engine::Event<> OnCantFindPath;

    enum class Delete { No, Yes };  // Yes: he leaves the park when he is there

    // With a speed of 0 he is there at once. A name that his paths don't have throws.
    void MoveToTarget(engine::Vec3 target, float speed, int directionAfter,
                      Delete after = Delete::No);
    void MoveToTarget(const std::string& pointName, float speed, int directionAfter,
                      Delete after = Delete::No);

    // He runs, if that is what it takes to be there in time.
    void ArriveWithin(float seconds);

    void Stop();           // where he is; does nothing to one who stands
    void ForceStop();      // also one who is about to leave the park
    void ResetMovement();  // he stops in his next step, and stays in the park

    void SetIgnoreWaypoints(bool ignore) { ignoreLockedWaypoints = ignore; }
    void SetDirection(int direction);
    void TurnTowards(engine::Vec3 place);
    void SetDirectionImmediate(int direction);
    void Look(int direction, bool immediately) {
        immediately ? SetDirectionImmediate(direction) : SetDirection(direction);
    }
    static float GetAngleFromDirection(int direction);  // in degrees, see BaseCharacter

    float GetCurrentSpeed() const;  // 0 while he stands
    const std::string& GetLastTargetPointName() const { return _lastTargetPointName; }

    void WhenCreated() override;
    void WhenDestroyed() override;
    void EachStep() override;

protected:
    virtual void MakePathSmooth();
    virtual void MoveMethod();
    // Whether others go around him and leave him his place.
    virtual bool IsInTheWay() const { return TakesPart() && character; }

    BaseCharacter& Character() const { return *character; }
    void AgentStop();
    void TurnTo(engine::Vec3 way);
    float Speed() const;

private:
    void FindPath(engine::Vec3 end);
    void SetList(bool successful);
    engine::Vec3 FindRoom(engine::Vec3 place) const;
    void CalculateOffset();
    engine::Vec3 LookAt(engine::Vec3 target, float far) const;
    engine::Vec3 AroundOthers(engine::Vec3 place, engine::Vec3 ahead) const;
    bool IsBehind(engine::Vec3 place, engine::Vec3 target) const;
    void Arrive();
    bool DoWhatPointAsks(const WaypointData& point);
    void Turn();
    void ReleasePoint();

    engine::Ref<BaseCharacter> character;
    engine::Ref<CharacterAnimatorController> animatorController;
    engine::Vec3 relativeOffset;
    std::optional<engine::Vec3> goal;  // the point that he goes to: nobody else ends there
    int _agentDirection = SameDirection;
    float _currentSpeed = 0;
    float _newRotation = 0;
    float _deltarotationSpeed = 1;
    bool _isRotate = false;
    bool _deleteAfter = false;
    bool animationTrigger = false;  // he does what a point asks for
    std::string _lastTargetPointName;
};

}  // namespace park
