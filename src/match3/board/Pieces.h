#pragma once

namespace match3 {

// Which pieces a choice takes. Plain ones are the fruits, which anything may replace.
enum class Pieces { All, PlainOnly };

}  // namespace match3
