#pragma once

#include <cstdint>

#include "engine/draw/DrawList.h"

namespace engine {

class World;

// The world as it stands, as one frame: what each camera sees, then the canvases. Changes nothing.
void PaintWorld(const World& world, DrawList& list);
std::int64_t PaintedFrames();  // since the program began

}  // namespace engine
