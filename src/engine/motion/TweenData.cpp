/*
 * Makes a tween from its description in data: the named property, of the target or else of the
 * object at hand, becomes a getter and a setter, the rest is handed on as settings, and the tween
 * comes back paused.
 */
#include "engine/motion/TweenData.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/motion/Property.h"

namespace engine {

FIELDS(TweenData, property, target, from, to, seconds, delay, ease, curve, loops, loop, relative,
       snapping)
NAMES(Loop, Restart, BackAndForth)

static TweenValue ReadTweenValue(const std::string& property, const std::vector<float>& given) {
    TweenValue value;
    // Takes four numbers at most; FillIn is told how many were given.
    std::copy_n(given.begin(), std::min(given.size(), value.numbers.size()), value.numbers.begin());
    return Property::FillIn(property, given.size(), value);
}

Tween TweenData::Make(SceneObject& self) const {
    SceneObject* moved = target ? target.Get() : &self;
    Property changed(moved, property);
    // A property that isn't found is only reported: the tween is made all the same.
    if (!changed && !property.empty()) {
        Log::Warning("{0}: there is no {1} to be moved", moved->Path(), property);
    }
    Tween tween = Tween::Change(
        moved, [changed] { return changed.Get(); },
        [changed](const TweenValue& value) { changed.Set(value); }, ReadTweenValue(property, to),
        seconds);
    tween.Pause();
    tween.SetEase(ease, curve).SetDelay(delay).SetLoops(loops, loop);
    tween.SetRelative(relative).SetSnapping(snapping);
    if (!from.empty()) {
        tween.AsValue()->StartFrom(ReadTweenValue(property, from));
    }
    return tween;
}

}  // namespace engine
