#pragma once

#include "engine/motion/ClipPlayer.h"

namespace sdk {

// How a window of the desk looks while somebody scrolls: the clips ScrollStart and ScrollFinish of
// the player beside it. Without them, and on an upright screen, which has room for everything, it
// always looks the same.
class ScrollPose {
public:
    explicit ScrollPose(const engine::Component& window);

    // False while the last one still plays.
    bool Play(bool isScrolled) const;
    void Reset() const;

private:
    bool Has() const;

    engine::ClipPlayer& player;
};

}  // namespace sdk
