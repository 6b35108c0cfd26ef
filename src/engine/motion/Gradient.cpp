/*
 * Looks up colour and solidity in two separate lists of keys by the same template, then joins them
 * into one colour.
 */
#include "engine/motion/Gradient.h"

#include <algorithm>

namespace engine {

FIELDS(GradientColour, time, colour)
FIELDS(GradientAlpha, time, alpha)
FIELDS(Gradient, colours, alphas, mode)
NAMES(GradientMode, Blend, Fixed)

namespace {

template <class Key, class Shade>
Shade ShadeAt(const std::vector<Key>& keys, Shade Key::* shade, GradientMode mode, float time) {
    if (keys.empty()) {
        return Key().*shade;
    }
    // The first key at or after the time. The one before it is strictly earlier, so the division
    // below is never by 0, even with two keys at one time.
    auto next = std::ranges::lower_bound(keys, time, {}, &Key::time);
    if (next == keys.end()) {
        return keys.back().*shade;
    }
    if (next == keys.begin() || mode == GradientMode::Fixed) {
        return *next.*shade;
    }
    const Key& before = next[-1];
    return Mix(before.*shade, *next.*shade, (time - before.time) / (next->time - before.time));
}

}  // namespace

Colour Gradient::At(float time) const {
    Colour colour = ShadeAt(colours, &GradientColour::colour, mode, time);
    return colour.WithAlpha(ShadeAt(alphas, &GradientAlpha::alpha, mode, time));
}

}  // namespace engine
