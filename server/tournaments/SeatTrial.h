#pragma once

#include <string>

#include "engine/base/Database.h"

namespace server {

// Where somebody ends at the next tables who wins one, five or twenty levels a day, for whoever
// weighs the points of the town. A line for each, with the place at each table:
//
//     _day3 5 12 9 7
class SeatTrial {
public:
    static std::string Tell(engine::Database& book, int tables);
};

}  // namespace server
