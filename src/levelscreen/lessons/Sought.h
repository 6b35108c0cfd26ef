#pragma once

#include <string_view>
#include <vector>

namespace match3 {
class Slot;
}  // namespace match3

namespace levelscreen {

// The cells of the board that hold what a tutorial talks about: "Wall" is what FUEFindWallAction in
// Sought.cpp finds, and what isn't listed there is a class of pieces, covers or layers: "Pumpkin".
// Where some show it better than others, those alone: a statue without a scratch, say. Empty when
// there is none now.
std::vector<match3::Slot*> FindSought(std::string_view kind);
bool IsSought(std::string_view kind);  // somebody knows how to find it

}  // namespace levelscreen
