#pragma once

namespace core {

// How data compares what the player has, on the left, with a number of its own.
enum class ComparerType { Equal = 0, GreaterEqual = 1, LessEqual = 2, Greater = 3, Less = 4 };

bool Compare(int left, ComparerType comparer, int right);

}  // namespace core
