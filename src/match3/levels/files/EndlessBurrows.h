#pragma once

#include <vector>

namespace match3 {

struct FieldData;

// Where a burrow leads back above itself, fruit falls round and round, and the board never rests.
// Closes those burrows and answers with their numbers.
std::vector<int> CloseEndlessBurrows(FieldData& level);

}  // namespace match3
