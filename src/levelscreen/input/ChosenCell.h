#pragma once

#include <optional>
#include <string_view>

#include "engine/base/Ref.h"
#include "match3/board/Side.h"

namespace match3 {
class Chip;
class Slot;
}  // namespace match3

namespace levelscreen {

// A swap by two taps: the first chooses a cell, which is lit from then on, the second a neighbour.
class ChosenCell {
public:
    struct Swap {
        match3::Chip& chip;
        match3::Side side;
    };
    // A swap when the tap asks for one; the cell then stays chosen until Forget(). Any other tap
    // chooses another cell or none.
    std::optional<Swap> Tap(match3::Slot& slot, std::string_view sound);

    match3::Slot* Get() const;
    void Forget();

private:
    engine::Ref<match3::Slot> chosen;
};

}  // namespace levelscreen
