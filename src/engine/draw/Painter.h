#pragma once

#include "engine/draw/DrawList.h"
#include "engine/scene/World.h"

namespace engine {

// The world as it stands, as one frame: what each camera sees, then the canvases. Changes nothing.
void PaintWorld(const World& world, DrawList& list);

}  // namespace engine
