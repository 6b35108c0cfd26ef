#pragma once

#include <algorithm>

#include "engine/canvas/ScrollView.h"

namespace events {

// Where a row has to stand so that one of so many lies in its middle, as far as its ends allow. It
// may not have been laid out yet.
inline engine::Vec2 PositionOfOne(const engine::ScrollView& row, int one, int of) {
    const float seen = row.Object().Rect()->Size().x;
    const float whole = row.content->Size().x;
    const float middle = whole * (static_cast<float>(one) + 0.5f) / static_cast<float>(of);
    return {std::clamp((middle - seen / 2) / std::max(whole - seen, 1.f), 0.f, 1.f), 0};
}

}  // namespace events
