#pragma once

#include <string>

namespace assets {

// "1.204": which content the player has, for records. The build's own number and, behind the dot,
// that of the settings.
std::string FullBundleVersion();

}  // namespace assets
