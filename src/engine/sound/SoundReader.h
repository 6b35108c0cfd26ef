#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/sound/Sound.h"

namespace engine {

// Reads a text of sounds and tunes:
//
//     coin: sqr B5 .06 v.06 c0 + sin E6 .26 @.06 v.06
//
//     tune park .34 .42
//     tri .5 v.2 + sin .3 v.08 : E4 - G4 - | C5 . . .
//
// The files in content/shared/sounds tell the notation. A faulty sound is left out, and the log
// says where and why.
std::vector<Sound> ReadSounds(std::string_view text, const std::string& file);

}  // namespace engine
