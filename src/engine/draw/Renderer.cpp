#include "engine/draw/Renderer.h"

namespace engine {

FIELDS(Renderer, sortingLayer, order)

}  // namespace engine
