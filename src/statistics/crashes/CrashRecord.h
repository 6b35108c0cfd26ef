#pragma once

#include <filesystem>

#include "engine/base/Json.h"

namespace statistics {

// What is sent of a report that a CrashFile holds:
//
//     {"id": "...", "kind": "crash", "reason": "SIGSEGV: ...", "time": 1809950400,
//      "program": "1.0.0 ...", "place": "[Levels: ...", "steps": ["...", ...],
//      "where": "match3::Board::Step()", "stack": ["match3::Board::Step()", ...]}
//
// `where` is the innermost function of the game itself; empty when there is none.
struct CrashRecord {
    enum class Names { Look, Leave };  // Leave: the stack stays as numbers

    static engine::Json Read(const std::filesystem::path& file, Names names);
};

}  // namespace statistics
