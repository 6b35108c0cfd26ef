#pragma once

#include <string>

#include "match3/levels/files/LevelData.h"

namespace match3 {

// The text of a level's file. `text` is how it stood until now, "" for a new one: what says
// something else is written anew, and every other word, row and comment stays as it was. So a level
// that nobody has changed keeps its file to the last letter.
//
// What letters tell is told in letters, the rest in braces and in lines below. Two things have no
// place in a file: the level's own name, and what was left in cells that are gone.
//
// Throws std::invalid_argument where nothing that can be written reads back as this level.
std::string WriteLevelText(const FieldData& level, const std::string& text = "");

}  // namespace match3
