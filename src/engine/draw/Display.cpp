#include "engine/draw/Display.h"

#include "engine/base/BeginAnew.h"

namespace engine {

static const BeginAnew display([] { Display::Set(Display::ReferenceSize); });

}  // namespace engine
