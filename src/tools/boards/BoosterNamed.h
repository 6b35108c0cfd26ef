#pragma once

#include <string>

#include "match3/board/IInputHandler.h"

namespace tools {

// "hammer", "glove" or "rockets"; throws for any other.
match3::IHandlerVisitor& BoosterNamed(const std::string& name);

}  // namespace tools
