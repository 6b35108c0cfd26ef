/*
 * Builds tweens from pairs of functions, one that reads a value and one that writes it, and puts
 * them into a task that the runner moves on. The named kinds reach Make through Change, mostly by
 * way of the local helpers, and Make starts the task at once. Setters and control methods work on
 * that task through the handle, so copies of a handle steer the same tween. With an empty handle
 * they do nothing, and settings that only make sense for a single value leave a sequence as it is.
 */
#include "engine/motion/Tween.h"

#include <numbers>
#include <optional>

#include "engine/base/Random.h"
#include "engine/motion/PlaceProperty.h"
#include "engine/motion/TweenRunner.h"
#include "engine/scene/Time.h"

namespace engine {

namespace {

Tween TweenPlace(Moved who, const PlaceProperty& how, Vec3 to, float seconds) {
    SceneObject* object = who.object;
    // Both functions hold the object as a bare pointer, so it is also passed as the owner: the
    // tween has to end with it.
    auto get = [=] { return how.get(*object); };
    auto set = [=](Vec3 value) { how.set(*object, value); };
    return Tween::Change(object, get, set, to, seconds);
}

Tween TweenPlace(Moved who, const PlaceProperty& how, float Vec3::* axis, float to, float seconds) {
    SceneObject* object = who.object;
    auto get = [=] { return how.get(*object).*axis; };
    auto set = [=](float value) {
        // The whole place is read afresh for each write, and only one axis of it is replaced. So a
        // MoveX and a MoveY can run on one object together without undoing each other.
        Vec3 all = how.get(*object);
        all.*axis = value;
        how.set(*object, all);
    };
    return Tween::Change(object, get, set, to, seconds);
}

Tween TweenAlongPath(Moved who, const PlaceProperty& how, std::vector<Vec3> points, PathKind kind,
                     float seconds, float lookAhead) {
    SceneObject* object = who.object;
    // Shared, because the reading function fills it and the writing one follows it, and copies of
    // both have to see the same path.
    auto path = std::make_shared<std::optional<Path>>();
    auto get = [=] {
        // The path is built when the start value is read, not when the tween is made, so it begins
        // where the object is by then. The tweened value is only the part of the way, from 0 to 1.
        std::vector<Vec3> way{how.get(*object)};
        way.insert(way.end(), points.begin(), points.end());
        path->emplace(kind, std::move(way));
        return 0;
    };
    auto set = [=](float part) {
        // Before the start has been read there is no path, and a part written that early is
        // dropped.
        if (!*path) {
            return;
        }
        Vec3 place = (*path)->At(part);
        how.set(*object, place);
        Vec3 ahead = (*path)->At(part + lookAhead) - place;
        // Where both places coincide there is no direction, and the angle stays as it was.
        // Otherwise the right side is turned ahead: a difference of (0, 5) gives 90 degrees. The
        // angles around x and y are kept.
        if (lookAhead > 0 && ahead.Flat() != Vec2()) {
            Vec3 angles = object->Angles();
            angles.z = Atan2(ahead.y, ahead.x) * DegreesInRadian;
            object->SetAngles(angles);
        }
    };
    return Tween::Change(object, get, set, 1.f, seconds);
}

// Around what is there when it starts; `offset` tells how far away for each part of the time.
Tween TweenAround(Moved who, const PlaceProperty& how, std::function<Vec3(float part)> offset,
                  float seconds) {
    SceneObject* object = who.object;
    auto middle = std::make_shared<Vec3>();
    auto get = [=] {
        *middle = how.get(*object);
        return 0;
    };
    // The offset is added to the remembered middle, not to the current place, so steps don't pile
    // up and an offset of zero at the end brings the object back to where it began.
    auto set = [=](float part) { how.set(*object, *middle + offset(part)); };
    // The offset functions shape the course over time themselves; another ease would squeeze some
    // swings and stretch others.
    return Tween::Change(object, get, set, 1.f, seconds).SetEase(Ease::Linear);
}

// Strokes to one side and the other, each weaker than the one before.
std::function<Vec3(float part)> Swings(Vec3 by, int count, float elasticity) {
    return [=](float part) {
        if (part >= 1) {
            return Vec3();
        }
        // With 5 swings and elasticity 1, part 0.3 is 1.5 strokes in: stroke 1, strength 1 - 1/5 =
        // 0.8, to the other side, and at the middle of the stroke, where the sine is 1. The result
        // is -0.8 times the full reach.
        int stroke = static_cast<int>(part * count);
        float strength = 1 - static_cast<float>(stroke) / count;
        float side = stroke % 2 ? -elasticity : 1;
        float inStroke = part * count - stroke;
        return by * (strength * side * Sin(inStroke * std::numbers::pi_v<float>));
    };
}

// From one random place to the next, closer and closer.
std::function<Vec3(float part)> Trembling(Vec3 by, int count) {
    // The first and the last place stay zero, so the trembling starts and ends at rest. Those
    // between have a shrinking reach: 10 with a count of 4 gives 7.5, 5 and 2.5. They are drawn
    // here once, so each further round or restart trembles the same way.
    std::vector<Vec3> places(count + 1);
    Random& random = Random::Decoration();
    for (int i = 1; i < count; ++i) {
        Vec3 reach = by * (1 - static_cast<float>(i) / count);
        places[i].x = random.Range(-reach.x, reach.x);
        places[i].y = random.Range(-reach.y, reach.y);
        places[i].z = random.Range(-reach.z, reach.z);
    }
    return [places = std::move(places), count](float part) {
        // At part 1 the plain product would be count, and the place after it would lie beyond the
        // vector. Held to count - 1, the mix goes fully to the last place instead.
        int before = std::clamp(static_cast<int>(part * count), 0, count - 1);
        return Mix(places[before], places[before + 1], part * count - before);
    };
}

}  // namespace

Tween Tween::Make(Referable* owner, std::function<TweenValue()> get,
                  std::function<void(const TweenValue&)> set, TweenValue to, float seconds) {
    auto value = std::make_shared<ValueTask>();
    value->target = owner;
    // Set even if the owner is null, so that a missing target can be told from a task that was
    // never given one.
    value->hasTarget = true;
    value->get = std::move(get);
    value->set = std::move(set);
    value->to = to;
    value->length = TweenTask::StepsIn(seconds);
    Tween tween;
    tween.task = std::move(value);
    // Started before the caller has set anything. Delay, ease and the rest may still follow in the
    // same expression, since the first move comes only with the next step.
    tween.Play();
    return tween;
}

// --- places

Tween Tween::Move(Moved who, Vec3 to, float seconds) {
    return TweenPlace(who, PlaceProperty::Position, to, seconds);
}
Tween Tween::MoveX(Moved who, float to, float seconds) {
    return TweenPlace(who, PlaceProperty::Position, &Vec3::x, to, seconds);
}
Tween Tween::MoveY(Moved who, float to, float seconds) {
    return TweenPlace(who, PlaceProperty::Position, &Vec3::y, to, seconds);
}
Tween Tween::MoveInWorld(Moved who, Vec3 to, float seconds) {
    return TweenPlace(who, PlaceProperty::WorldPosition, to, seconds);
}
Tween Tween::MoveXInWorld(Moved who, float to, float seconds) {
    return TweenPlace(who, PlaceProperty::WorldPosition, &Vec3::x, to, seconds);
}
Tween Tween::MoveYInWorld(Moved who, float to, float seconds) {
    return TweenPlace(who, PlaceProperty::WorldPosition, &Vec3::y, to, seconds);
}

Tween Tween::MoveAlong(Moved who, std::vector<Vec3> points, PathKind kind, float seconds,
                       float lookAhead) {
    return TweenAlongPath(who, PlaceProperty::Position, std::move(points), kind, seconds,
                          lookAhead);
}
Tween Tween::MoveAlongInWorld(Moved who, std::vector<Vec3> points, PathKind kind, float seconds,
                              float lookAhead) {
    return TweenAlongPath(who, PlaceProperty::WorldPosition, std::move(points), kind, seconds,
                          lookAhead);
}

// --- sizes and angles

Tween Tween::Scale(Moved who, Vec3 to, float seconds) {
    return TweenPlace(who, PlaceProperty::Scale, to, seconds);
}
Tween Tween::Scale(Moved who, float to, float seconds) {
    return Scale(who, Vec3(to, to, to), seconds);
}

Tween Tween::Turn(Moved who, Vec3 to, float seconds) {
    Tween tween = TweenPlace(who, PlaceProperty::Angles, to, seconds);
    // Make has created a ValueTask, so this is never null here.
    tween.AsValue()->shortestTurn = true;
    return tween;
}
Tween Tween::TurnBy(Moved who, Vec3 angles, float seconds) {
    // Without the shortest way, a full round isn't cut down to nothing: 720 degrees are two
    // rounds.
    return TweenPlace(who, PlaceProperty::Angles, angles, seconds).SetRelative();
}

Tween Tween::Resize(Moved who, Vec2 to, float seconds) {
    // The rectangle is the owner here, not the object. It is null if there is no object, and the
    // functions below must not be called then.
    RectTransform* rect = who.object ? who.object->Rect() : nullptr;
    return Change(
        rect, [=] { return rect->Size(); }, [=](Vec2 size) { rect->SetSize(size); }, to, seconds);
}
Tween Tween::Widen(Moved who, float to, float seconds) {
    RectTransform* rect = who.object ? who.object->Rect() : nullptr;
    auto set = [=](float width) { rect->SetSize(Axis::Horizontal, width); };
    return Change(rect, [=] { return rect->Size().x; }, set, to, seconds);
}

Tween Tween::Punch(Moved who, Vec3 by, float seconds, int swings, float elasticity) {
    return TweenAround(who, PlaceProperty::Position, Swings(by, swings, elasticity), seconds);
}
Tween Tween::PunchScale(Moved who, Vec3 by, float seconds, int swings, float elasticity) {
    return TweenAround(who, PlaceProperty::Scale, Swings(by, swings, elasticity), seconds);
}

Tween Tween::Shake(Moved who, Vec3 by, float seconds, int timesASecond) {
    // Half a second at 10 a second gives 5 strokes. Very short times are raised to 1, as the count
    // is divided by; with 1 there is no random place between the two at rest.
    int count = std::max(static_cast<int>(seconds * timesASecond), 1);
    return TweenAround(who, PlaceProperty::Position, Trembling(by, count), seconds);
}
Tween Tween::ShakeAngles(Moved who, Vec3 by, float seconds, int timesASecond) {
    int count = std::max(static_cast<int>(seconds * timesASecond), 1);
    return TweenAround(who, PlaceProperty::Angles, Trembling(by, count), seconds);
}

// --- how it goes

ValueTask* Tween::AsValue() const {
    // Null for an empty handle as well as for a sequence, so the setters that ask for it need no
    // other check.
    return dynamic_cast<ValueTask*>(task.get());
}

Tween& Tween::SetEase(Ease ease, const Curve& custom) {
    if (ValueTask* value = AsValue()) {
        value->ease = ease;
        // A curve is kept only for Ease::Custom; choosing any other ease drops the one set before.
        value->curve = ease == Ease::Custom ? custom : Curve();
    }
    return *this;
}

Tween& Tween::SetDelay(float seconds) {
    if (task) {
        task->SetDelay(TweenTask::StepsIn(seconds));
    }
    return *this;
}

Tween& Tween::SetLoops(int times, Loop loop) {
    if (task) {
        // A negative number means endless, as SetEndless passes -1.
        task->rounds = times;
        task->loop = loop;
    }
    return *this;
}

Tween& Tween::From(TweenValue from) {
    if (ValueTask* value = AsValue()) {
        value->StartFrom(from);
        value->Rewind();
    }
    return *this;
}

Tween& Tween::SetRelative(bool relative) {
    if (ValueTask* value = AsValue()) {
        value->relative = relative;
    }
    return *this;
}

Tween& Tween::SetSnapping(bool snapping) {
    if (ValueTask* value = AsValue()) {
        value->snapping = snapping;
    }
    return *this;
}

Tween& Tween::SetRealTime(bool realTime) {
    if (task) {
        task->realTime = realTime;
    }
    return *this;
}

Tween& Tween::SetId(std::string id, Moved belongsTo) {
    if (task) {
        task->id = std::move(id);
        // The object that the id belongs to may be another than the one being changed; RestartAll
        // looks for this one.
        task->belongsTo = belongsTo.object;
        TweenRunner::Current().Remember(task);
    }
    return *this;
}

// --- control

void Tween::Play() {
    // A tween that runs already is not started twice, and one that is over stays at its end. Only
    // Restart brings that back, because it rewinds first.
    if (Exists() && !task->IsOver() && !task->run) {
        TweenRunner::Current().Start(task);
    }
}

void Tween::Pause() {
    if (task) {
        // Only the run is ended. The task keeps its progress, so Play can go on from there.
        task->run = 0;
    }
}

void Tween::Restart() {
    if (Exists()) {
        task->Rewind();
        TweenRunner::Current().Start(task);
    }
}

void Tween::Restart(float newDelay) {
    // The delay has to be set first, as a new one counts only from the next start.
    SetDelay(newDelay);
    Restart();
}

void Tween::Complete(Callbacks callbacks) {
    if (Exists()) {
        task->Complete(callbacks);
    }
}

void Tween::Kill() {
    if (task) {
        task->Kill();
    }
}

bool Tween::IsPlaying() const {
    return Exists() && task->run;
}
bool Tween::Exists() const {
    return task && !task->IsDead();
}
float Tween::Part() const {
    return task ? static_cast<float>(task->Part()) : 0;
}
float Tween::Duration() const {
    return task ? static_cast<float>(task->End() / Time::StepsPerSecond) : 0;
}

void Tween::RestartAll(Moved belongingTo, std::string_view id) {
    for (auto& task : TweenRunner::Current().Find(belongingTo.object, id)) {
        // A handle made just for this call gives the found task the same check and rewinding as
        // any other Restart.
        Tween tween;
        tween.task = task;
        tween.Restart();
    }
}

}  // namespace engine
