#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/motion/TweenTask.h"

namespace engine {

// One property of one object while a clip plays. Times are steps.
struct ClipTrack {
    struct Key {
        double time = 0;
        TweenValue value;
        std::string text;  // in place of numbers
        Ease ease = Ease::Unset;
    };

    std::string object;  // by its path below the player's; "" is that one itself
    std::string property;
    bool isText = false;
    bool jumps = false;  // there is nothing between yes and no
    std::vector<Key> keys;

    TweenValue At(double time) const;
    const std::string& TextAt(double time) const;

private:
    const Key& LastBefore(double time) const;
};

struct ClipCall {
    double time = 0;
    std::string object;
    std::string method;
    Value argument;
};

// An animation as data. It is as long as its last key or call, unless told.
struct Clip {
    std::string name;
    double length = 0;
    bool loop = false;
    std::vector<ClipTrack> tracks;
    std::vector<ClipCall> calls;  // in order of time
};

// Clips that belong together: a file that ends in .clips.
//
//     open:
//       scale: 0 at 0, 1.1 at 0.3 OutBack, 1 at 0.4       of the object with the player
//       call: Opened at 0.4                               a method of one of its components
//       paper/title                                       an object below it
//         Label.colour.a: 0 at 0.2, 1 at 0.5
//     pulse: length 2, loop
//       scale: 1 at 0, 1.05 at 1 InOutSine, 1 at 2 InOutSine
//
// A key's ease tells how its value is reached from the one before.
class Clips : public DataAsset {
    REFLECTED(DataAsset)

    // Null when there is none. Whoever plays a clip keeps it.
    std::shared_ptr<const Clip> Find(std::string_view name) const;

    std::vector<std::shared_ptr<const Clip>> all;
};

}  // namespace engine
