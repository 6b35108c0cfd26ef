/*
 * Each modificator keeps a pin's number and a value, and Modify writes that value into all
 * elements of the clip with this pin. Callers need only the interface, whatever the kind of value.
 */
#pragma once

#include "ui/spare/DOExtensionMethods.h"

namespace ui {

// Fits a clip to the moment before it is played.
class IPinClipModificator {
public:
    // Lets an owner delete a modificator through the interface.
    virtual ~IPinClipModificator() = default;
    virtual void Modify(engine::TweenClip& clip) const = 0;
};

// Sets which object the pinned elements move.
class PinClipTargetModificator : public IPinClipModificator {
public:
    PinClipTargetModificator(int pin, engine::SceneObject* target) : _id(pin), _target(target) {}
    void Modify(engine::TweenClip& clip) const override {
        DOExtensionMethods::PinSetTarget(clip, _id, _target);
    }

private:
    int _id;
    engine::Ref<engine::SceneObject> _target;
};

// Sets the end value of pinned elements to a single number.
class PinClipToFloatModificator : public IPinClipModificator {
public:
    PinClipToFloatModificator(int pin, float target) : _id(pin), _target(target) {}
    void Modify(engine::TweenClip& clip) const override {
        DOExtensionMethods::PinSetToFloatVal(clip, _id, _target);
    }

private:
    int _id;
    float _target;
};

// Sets the end value from a vector, which becomes a TweenValue in the call.
class PinClipToVectorModificator : public IPinClipModificator {
public:
    PinClipToVectorModificator(int pin, engine::Vec3 target) : _id(pin), _target(target) {}
    void Modify(engine::TweenClip& clip) const override {
        DOExtensionMethods::PinsSetToVector(clip, _id, _target);
    }

private:
    int _id;
    engine::Vec3 _target;
};

}  // namespace ui
