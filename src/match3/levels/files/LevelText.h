#pragma once

#include "engine/data/Outline.h"
#include "match3/levels/files/LevelData.h"

namespace match3 {

constexpr int UsualWeight = 100;  // of a colour among the others

// A level drawn by hand, in a file that ends in .level; it is an asset like any other level.
//
//     # Oranges are what counts here.
//     colours o a b l g
//     goals o 20 Block 8
//     refill 2 o o a
//     field
//       o a b l ? ?
//       . a b l g .
//
// docs/boards.md tells it all. Lines that aren't named there are fields of FieldData.
FieldData ReadLevelText(const engine::Outline& outline);
// Its parts one by one, as they are told: nothing is put right.
std::vector<FieldData> ReadLevelParts(const engine::Outline& outline);

// The number of what "o" or "Block" asks for: a fruit's letter, or a name in TaskDataBase.
PieceNumber GoalKind(const std::string& word);
std::string GoalWord(int kind);  // and back; empty where there is none

}  // namespace match3
