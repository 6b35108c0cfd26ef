#pragma once

#include "app/Options.h"

namespace app {

// The game played by a file of steps, without a display, on a clock of its own. The exit code is 0
// when every step could be done.
int PlayScript(const Options& options);

}  // namespace app
