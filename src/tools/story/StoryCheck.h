#pragma once

#include <string>
#include <vector>

namespace tools {

// What nobody notices who reads one file of the story alone, each with its place: lines that a
// language lacks, quests that can't be reached or name what isn't there, scenes that nobody begins.
std::vector<std::string> FaultsOfStory();

}  // namespace tools
