#pragma once

namespace match3 {

class Chip;
class Slot;

// Whether a piece or a cell can be part of a swap now; and, for good, of a shuffle.
bool SwapUnlocked(const Chip& chip);
bool SwapUnlocked(const Slot& slot);
bool ShuffleUnlocked(const Chip& chip);
bool ShuffleUnlocked(const Slot& slot);

}  // namespace match3
