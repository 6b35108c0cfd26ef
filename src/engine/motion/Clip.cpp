/*
 * Looks up clips by name and works out what a track holds at a time, mixing the keys on both sides
 * of it.
 */
#include "engine/motion/Clip.h"

#include <algorithm>

#include "engine/data/Assets.h"
#include "engine/motion/ClipReader.h"

namespace engine {

FIELDS(Clips)

static std::unique_ptr<DataAsset> ReadClips(const Outline& outline) {
    return ClipReader(outline).Read();
}

static const Assets::KnownKind clipFiles(".clips", ReadClips);

std::shared_ptr<const Clip> Clips::Find(std::string_view name) const {
    auto found = std::ranges::find_if(all, [name](auto& clip) { return clip->name == name; });
    return found == all.end() ? nullptr : *found;
}

// Needs at least one key, in order of time. Before the first key it gives the first; of several at
// one time, the last.
const ClipTrack::Key& ClipTrack::LastBefore(double time) const {
    auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    return next == keys.begin() ? *next : next[-1];
}

const std::string& ClipTrack::TextAt(double time) const {
    return LastBefore(time).text;
}

TweenValue ClipTrack::At(double time) const {
    const Key& from = LastBefore(time);
    const Key* to = &from + 1;
    if (jumps || time <= from.time || to == keys.data() + keys.size()) {
        return from.value;
    }
    // The next key is strictly later, so this never divides by zero. Between keys at steps 10 and
    // 30, step 15 gives 0.25.
    double part = (time - from.time) / (to->time - from.time);
    return Mix(from.value, to->value, Evaluate(to->ease, static_cast<float>(part)));
}

}  // namespace engine
