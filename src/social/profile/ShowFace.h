#pragma once

#include <string>

#include "core/types/OthersText.h"
#include "engine/canvas/Image.h"

namespace social {

// Shows who somebody is: their avatar, or their picture in the friends' network.
void ShowFace(engine::Image& image, int avatar, const std::string& friendId);

// Not everybody has told theirs.
std::string NameOrSomebody(const core::OthersName& name);
std::string NameOrYou(const std::string& name);  // the player's own

}  // namespace social
