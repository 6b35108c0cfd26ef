#pragma once

namespace core {

// Which line of levels one belongs to. Default is the main one.
enum class Match3Type {
    Default = 0,
    Additional = 2,
    Event = 3,
    Training = 4,
    Business = 5,
    Test = 6,
    EventWithOwnCurrency = 7
};

}  // namespace core
