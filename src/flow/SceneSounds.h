#pragma once

#include <string>

namespace flow {

// The player has come to this scene: the park has music and sounds of its own, a level brings its.
void PlaySoundsOf(const std::string& scene);

}  // namespace flow
