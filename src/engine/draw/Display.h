#pragma once

#include "engine/base/Vector.h"

namespace engine {

// The screen as the game knows it: numbers that a window, a script or a test sets.
class Display {
public:
    static constexpr Vec2 ReferenceSize{1920, 1080};

    static Vec2 Size() { return size; }          // in pixels
    static Rect SafeArea() { return safeArea; }  // free of notches and round corners

    static void Set(Vec2 newSize) { Set(newSize, {0, 0, newSize.x, newSize.y}); }
    static void Set(Vec2 newSize, Rect newSafeArea) {
        size = newSize;
        safeArea = newSafeArea;
    }

    // Whether it stays lit while nobody touches it.
    static bool NeverSleeps() { return neverSleeps; }
    static void SetNeverSleeps(bool never) { neverSleeps = never; }

private:
    static inline Vec2 size = ReferenceSize;
    static inline Rect safeArea{0, 0, ReferenceSize.x, ReferenceSize.y};
    static inline bool neverSleeps = false;
};

}  // namespace engine
