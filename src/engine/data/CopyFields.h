#pragma once

#include <unordered_map>

#include "engine/data/Type.h"

namespace engine {

// What became of what while copying: references to the left are turned to the right.
using Copied = std::unordered_map<const Referable*, Referable*>;

// Copies every told field of one record to another of the same type. What a record owns is copied
// too.
void CopyFields(const Type& type, const void* from, void* to);

// To be called when all is copied: turns references and wired calls to the copies.
void TurnLinks(const Type& type, void* record, const Copied& copied);

}  // namespace engine
