#pragma once

#include "engine/base/Meaning.h"

namespace engine {

struct Picture;

using PictureName = Name<Picture>;  // "" is none, "white" a plain area that takes on any colour
Meaning FindNamed(Picture*, std::string_view name, std::string_view saidBy);

}  // namespace engine
