#pragma once

#include <string>
#include <string_view>

namespace engine {

// Reads all that is in a bundle as the game will, and leaves nothing of it behind. Tells how many
// faults its files have; the log says where.
int LookThrough(const std::string& bundle);

// What ReportData has told of the files of one bundle.
int CountDataProblems(std::string_view bundle);

}  // namespace engine
