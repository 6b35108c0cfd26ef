#pragma once

#include <string>
#include <vector>

#include "engine/scene/SceneObject.h"

namespace tools {

// What a reader would stumble over in the texts below an object, as they are laid out now: letters
// outside of their frame, words torn apart, texts over one another. Each fault names its label.
std::vector<std::string> FaultsOfTexts(const engine::SceneObject& root);

}  // namespace tools
