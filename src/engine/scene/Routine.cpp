#include "engine/scene/Routine.h"

#include "engine/base/Fault.h"
#include "engine/base/Format.h"
#include "engine/scene/Routines.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace engine {

Wait NextStep() {
    return {};
}
Wait Seconds(double gameSeconds) {
    return {Wait::Kind::GameTime, Time::StepsFor(gameSeconds), nullptr};
}
Wait RealSeconds(double seconds) {
    return {Wait::Kind::Steps, Time::StepsFor(seconds), nullptr};
}
Wait EndOfStep() {
    return {Wait::Kind::EndOfStep, 0, nullptr};
}
Wait Until(std::function<bool()> condition) {
    return {Wait::Kind::Condition, 0, std::move(condition)};
}
Wait While(std::function<bool()> condition) {
    return Until([condition = std::move(condition)] { return !condition(); });
}

void RoutineHandle::Stop() {
    if (RoutineFrame* running = frame.Get()) {
        Routines::Current().Stop(running);
    }
}

Routine::~Routine() {
    if (frame) {
        frame->code.destroy();
    }
}

RoutineHandle Routine::Start() && {
    return Routines::Current().Start(Release());
}

RoutineHandle Routine::StartOn(Component& host) && {
    frame->owner = &host;
    frame->owned = true;
    return std::move(*this).Start();
}

void Routine::Promise::unhandled_exception() {
    std::string whose = owner ? owner->Object().Path() : "nobody";
    ReportFault(Format("A routine of {0} ended", whose));
}

std::suspend_always Routine::Promise::await_transform(Wait wait) {
    strand->wait = std::move(wait);
    return {};
}

std::suspend_always Routine::Promise::await_transform(Routine&& called) {
    RoutineFrame* frame = called.Release();
    if (!frame->owned) {
        frame->owner = owner;
        frame->owned = owned;
    }
    frame->caller = this;
    frame->strand = strand;
    strand->top = frame;
    return {};
}

std::suspend_always Routine::Promise::await_transform(const RoutineHandle& other) {
    strand->other = other.frame;
    strand->waitsForOther = true;
    if (strand->other) {
        strand->other->awaited = true;
    }
    return {};
}

}  // namespace engine
