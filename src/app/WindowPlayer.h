#pragma once

#include "app/Options.h"

namespace app {

// The game in a window, until the player closes it. The answer is the program's exit code.
int PlayInWindow(const Options& options);

}  // namespace app
