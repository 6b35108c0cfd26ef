#pragma once

#include <string>
#include <vector>

namespace tools {

// What nobody notices who reads one file of a live event alone, each with its place: one that is
// never started, or has no levels, or texts that no language has.
std::vector<std::string> FaultsOfEvents();

}  // namespace tools
