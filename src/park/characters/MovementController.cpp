#include "park/characters/MovementController.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/log/BreadcrumbsHelpers.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "park/characters/BaseCharacter.h"
#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/Characters.h"

namespace park {

using engine::Vec3;

FIELDS(MovementController::ExtraSpeedMovement, useExtraSpeedMovement, speedMultiply)
FIELDS(MovementController, pathfinderName, rotateSpeed, offset, smoothPathIterations, oldRotation,
       extraSpeedMovement)

constexpr float Near = 0.387f;       // that is close enough to go on to the next point
constexpr float LookAhead = 0.5f;    // from there on he looks around the corner
constexpr float RoomForOne = 0.8f;   // that nobody else stands in
constexpr float RoomToPass = 0.75f;  // from the middle of one to that of the other
constexpr float DoneTurning = 0.1f;  // degrees that nobody sees

constexpr float Yaws[] = {180, 225, 270, 315, 0, 45, 90, 135};

float MovementController::GetAngleFromDirection(int direction) {
    return direction >= 0 && direction < std::ssize(Yaws) ? Yaws[direction] : 0;
}

void MovementController::WhenCreated() {
    character = Object().Get<BaseCharacter>();
    animatorController = Object().Get<CharacterAnimatorController>();
    if (!pathfinderName.empty()) {
        pathfinder = Characters::FindPaths(pathfinderName);
    }
}

void MovementController::WhenDestroyed() {
    ReleasePoint();
}

// --- where to

void MovementController::MoveToTarget(Vec3 target, float speed, int directionAfter, Delete after) {
    _deleteAfter = after == Delete::Yes;
    _agentDirection = directionAfter;
    _currentSpeed = speed;
    if (speed > 0) {
        FindPath(target);
        return;
    }
    Path.clear();
    ReleasePoint();
    character->SetPosition(FindRoom(target));
    AgentStop();
}

void MovementController::MoveToTarget(const std::string& pointName, float speed, int directionAfter,
                                      Delete after) {
    if (!pathfinder->HasPoint(pointName)) {
        engine::Log::Error(
            "[VM-10130] For character {0} on the scene {1} move from {2} to {3} (speed = {4}, "
            "directionAfter = {5}, deleteObj = {6})\nExist points: {7}",
            character->characterName, core::BreadcrumbsHelpers::SceneInfo(), _lastTargetPointName,
            pointName, speed, directionAfter, after == Delete::Yes, pathfinder->PointNames());
    }
    Vec3 point = pathfinder->GetNamedPointPosition(pointName);
    _lastTargetPointName = pointName;
    MoveToTarget(point, speed, directionAfter, after);
}

void MovementController::ArriveWithin(float seconds) {
    float way = 0;
    Vec3 from = character->GetPosition();
    for (const Waypoint& point : Path) {
        way += Distance(from, point.position);
        from = point.position;
    }
    _currentSpeed = std::max(_currentSpeed, way / seconds);
}

void MovementController::FindPath(Vec3 end) {
    using Locked = WaypointPathfinder::Locked;
    ReleasePoint();
    bool found =
        pathfinder->TryFindPath(character->GetPosition(), end, Path,
                                ignoreLockedWaypoints ? Locked::Ignored : Locked::Honoured);
    if (TakesPart()) {
        SetList(found);
    }
}

void MovementController::SetList(bool successful) {
    if (!successful) {
        OnCantFindPath();
        return;
    }
    if (Path.empty()) {
        AgentStop();
        return;
    }
    IsMoving = true;
    goal = Path.back().position;
    const bool sits = Path.back().node && Path.back().node->isSeat;
    if (!_deleteAfter && !sits) {
        Path.back().position = FindRoom(*goal);
    }
    CalculateOffset();
    MakePathSmooth();
}

// Beside whoever stands there already, or is about to.
Vec3 MovementController::FindRoom(Vec3 place) const {
    constexpr Vec3 Beside[] = {
        {}, {0.95f, 0, 0}, {-0.95f, 0, 0}, {0.5f, 0, -1}, {-0.5f, 0, -1}, {0, 0, 1}};
    std::vector<Vec3> taken;
    for (MovementController* other : engine::World::Current().All<MovementController>()) {
        if (other != this && other->IsInTheWay() && !other->_deleteAfter) {
            taken.push_back(other->Path.empty() ? other->character->GetPosition()
                                                : other->Path.back().position);
        }
    }
    for (Vec3 beside : Beside) {
        if (std::ranges::none_of(
                taken, [&](Vec3 other) { return Distance(other, place + beside) < RoomForOne; })) {
            return place + beside;
        }
    }
    return place;
}

// To the right of the line from the first point to the second.
void MovementController::CalculateOffset() {
    relativeOffset = {};
    if (Path.size() > 1) {
        Vec3 way = Path[0].position - Path[1].position;
        float length = std::hypot(way.x, way.z);
        relativeOffset = length > 0 ? Vec3(-way.z, 0, way.x) * (offset / length) : Vec3();
    }
}

static bool AsksForSomething(const Waypoint& point) {
    return point.node && point.node->HasAnimation();
}

// Each corner is cut at a quarter of the lines that meet there.
void MovementController::MakePathSmooth() {
    for (int pass = 0; pass <= smoothPathIterations; ++pass) {
        std::vector<Waypoint> smooth;
        for (std::size_t i = 0; i + 1 < Path.size(); ++i) {
            if (AsksForSomething(Path[i]) || AsksForSomething(Path[i + 1])) {
                smooth.push_back(Path[i]);
                continue;
            }
            Vec3 from = Path[i].position;
            Vec3 to = Path[i + 1].position;
            smooth.push_back({Mix(from, to, 0.25f)});
            smooth.push_back({Mix(from, to, 0.75f)});
        }
        if (!Path.empty()) {
            smooth.push_back(Path.back());
        }
        Path = std::move(smooth);
    }
}

// --- on the way

void MovementController::EachStep() {
    if (!Path.empty()) {
        MoveMethod();
    } else if (IsMoving) {
        AgentStop();
    }
    if (_isRotate) {
        Turn();
    }
}

void MovementController::MoveMethod() {
    IsMoving = true;
    const Waypoint& point = Path.front();
    if (point.node && point.node->animationPlayType == WaypointData::AnimationType::Teleport) {
        character->SetPosition(point.position);
        Path.erase(Path.begin());
        return;
    }
    bool stopsThere = Path.size() == 1 || AsksForSomething(point);
    Vec3 target = point.position + (stopsThere ? Vec3() : relativeOffset);
    Vec3 place = character->GetPosition();
    Vec3 way = target - place;
    float far = way.Length();
    bool mayMove = !animatorController || animatorController->IsCanMove();
    float step = mayMove ? Speed() * engine::Time::Delta() : 0;
    if (mayMove && far > 0 && !animationTrigger) {
        TurnTo(LookAt(target, far) - place);
        _deltarotationSpeed = far > 1 ? 2 : 1;
    }
    if (step >= far) {
        character->SetPosition(target);
    } else {
        Vec3 ahead = way / far;
        character->SetPosition(place +
                               (far > RoomForOne ? AroundOthers(place, ahead) : ahead) * step);
    }
    if (stopsThere ? step >= far : far < Near || IsBehind(place, target)) {
        Arrive();
    }
}

// From shortly before the next point on he looks towards the one after it.
Vec3 MovementController::LookAt(Vec3 target, float far) const {
    if (oldRotation || Path.size() < 2) {
        return target;
    }
    Vec3 next = Path[1].position + relativeOffset;
    return Mix(next, target, std::min(1.f, far / LookAhead));
}

// Whoever made way for somebody may have passed a point at a distance.
bool MovementController::IsBehind(Vec3 place, Vec3 target) const {
    Vec3 next = Path[1].position + relativeOffset - target;
    return Distance(place, target) < RoomForOne * 2 && Dot(place - target, next) > 0;
}

// He makes way for those in front of him and beside him, to the side on which he is anyway.
Vec3 MovementController::AroundOthers(Vec3 place, Vec3 ahead) const {
    Vec3 right{ahead.z, 0, -ahead.x};
    float aside = 0;
    for (const MovementController* other : engine::World::Current().All<MovementController>()) {
        if (other == this || !other->IsInTheWay()) {
            continue;
        }
        Vec3 there = other->character->GetPosition() - place;
        float before = Dot(there, ahead);
        float beside = Dot(there, right);
        if (before > -RoomForOne / 2 && before < 2 * RoomForOne && std::abs(beside) < RoomToPass) {
            aside += (RoomToPass - std::abs(beside)) / RoomToPass * (beside > 0 ? -1.f : 1.f);
        }
    }
    Vec3 way = ahead + right * std::clamp(aside, -1.f, 1.f);
    return way / way.Length();
}

void MovementController::Arrive() {
    if (AsksForSomething(Path.front()) && !DoWhatPointAsks(*Path.front().node)) {
        return;
    }
    CalculateOffset();
    Path.erase(Path.begin());
}

// False until it is done.
bool MovementController::DoWhatPointAsks(const WaypointData& point) {
    if (!animatorController) {
        return true;
    }
    if (!animationTrigger) {
        using Play = CharacterAnimatorController::Play;
        animationTrigger = true;
        bool isOnce = point.animationPlayType == WaypointData::AnimationType::Trigger;
        animatorController->PlayAnimation(point.inAnimation, point.playTime,
                                          isOnce ? Play::Once : Play::ForTime);
    }
    animationTrigger = animatorController->isWaitEndAnimation;
    return !animationTrigger;
}

float MovementController::GetCurrentSpeed() const {
    return IsMoving && !animationTrigger ? Speed() : 0;
}

float MovementController::Speed() const {
    bool hurries = extraSpeedMovement.useExtraSpeedMovement && animatorController &&
                   animatorController->Renderer && !animatorController->Renderer->IsVisible();
    return _currentSpeed * (hurries ? extraSpeedMovement.speedMultiply : 1);
}

// --- standing still

void MovementController::Stop() {
    if (IsMoving) {
        ForceStop();
    }
}

void MovementController::ForceStop() {
    Path.clear();
    AgentStop();
    ReleasePoint();
}

void MovementController::ResetMovement() {
    Path.clear();
    _deleteAfter = false;
}

void MovementController::AgentStop() {
    IsMoving = false;
    animationTrigger = false;
    if (!_deleteAfter) {
        SetDirection(_agentDirection);
        return;
    }
    _deleteAfter = false;
    Characters::RemoveCharacter(*character);
    if (animatorController && animatorController->Renderer) {
        engine::Tween::Fade(animatorController->Renderer.Get(), 0, Figure::SecondsToFade)
            .OnComplete(this, [this] { Object().Destroy(); });
    } else {
        Object().Destroy();
    }
}

void MovementController::ReleasePoint() {
    if (goal && pathfinder) {
        pathfinder->UnlockPoint(*goal);
    }
    goal.reset();
}

// --- turning

void MovementController::SetDirection(int direction) {
    if (direction != SameDirection) {
        _agentDirection = direction;
        _newRotation = GetAngleFromDirection(direction);
        _isRotate = true;
    }
}

void MovementController::TurnTowards(Vec3 place) {
    TurnTo(place - character->GetPosition());
}

void MovementController::SetDirectionImmediate(int direction) {
    if (direction != SameDirection) {
        _agentDirection = direction;
        character->SetRotation(GetAngleFromDirection(direction));
        _isRotate = false;
    }
}

void MovementController::TurnTo(Vec3 way) {
    _newRotation = std::atan2(way.x, way.z) * 180 / std::numbers::pi_v<float>;
    _isRotate = true;
}

void MovementController::Turn() {
    float left = std::remainder(_newRotation - character->GetRotation(), 360.f);
    float part = std::min(1.f, rotateSpeed * _deltarotationSpeed * engine::Time::Delta());
    character->SetRotation(character->GetRotation() + left * part);
    _isRotate = IsMoving || std::abs(left) > DoneTurning;
}

}  // namespace park
