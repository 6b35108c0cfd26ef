#pragma once

#include <string>
#include <vector>

#include "core/util/IEventHandler.h"

namespace match3 {

// What a player loses who gives a level up.
struct LeftBehind {
    std::string picture;
    std::string text;
};

// Whoever is an ITryAgainHandler is asked alone whether the player may go. So that he sees all that
// stays behind, each of them also tells its own here.
class ILeftBehindHandler : public virtual core::IEventHandler {
public:
    virtual void TellLeftBehind(std::vector<LeftBehind>& all) const = 0;
};

}  // namespace match3
