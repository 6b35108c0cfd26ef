#pragma once

#include <functional>
#include <vector>

#include "core/util/EventHelper.h"
#include "engine/scene/Component.h"

namespace ui {

// Something of an effect that ends softly: its particles, its trail.
class EffectPart : public engine::Component {
    REFLECTED(engine::Component)
    virtual void Stop(float duration) = 0;
    virtual void Play(float duration) = 0;
};

// An effect of several parts:
//
//     effect.Call<EffectPart>([](EffectPart& part) { part.Stop(0.2f); });
class Effect : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<EffectPart> effectParts;

    // For the parts that are of that kind.
    template <class T>
    void Call(const std::function<void(T&)>& action) {
        for (engine::Ref<EffectPart>& part : effectParts) {
            if (T* one = dynamic_cast<T*>(part.Get())) {
                core::EventHelper::SafeCall(action, *one);
            }
        }
    }
};

}  // namespace ui
