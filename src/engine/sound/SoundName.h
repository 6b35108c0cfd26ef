/*
 * Makes do with a forward declaration of Sound, so that code which merely names a sound needn't
 * include its definition.
 */
#pragma once

#include "engine/base/Meaning.h"

namespace engine {

struct Sound;

using SoundName = Name<Sound>;  // "" is silent
Meaning FindNamed(Sound*, std::string_view name, std::string_view saidBy);

}  // namespace engine
