#pragma once

#include <concepts>

#include "engine/base/Event.h"

namespace core {

// What an event of the game controller tells its listeners derives from this.
struct GameEventArgs {};

template <std::derived_from<GameEventArgs> TArgs>
using GameEventDelegate = engine::Event<const TArgs&>;

}  // namespace core
