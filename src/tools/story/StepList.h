#pragma once

#include <string>
#include <vector>

namespace tools {

// What writers can use: every step of scenes and every condition, with its fields and the sentences
// that stand for it.
std::vector<std::string> StepList();

}  // namespace tools
