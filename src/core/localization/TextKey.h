#pragma once

#include "engine/base/Meaning.h"

namespace core {

struct LanguageData;
struct SheetInfo;

// A text that the player reads: its key, and the sheet that has it. The test of all content finds
// each pair of them in every language.
using TextKey = engine::Name<LanguageData>;
using SheetName = engine::Name<SheetInfo>;

// They are the same in all bundles.
inline engine::Meaning FindNamed(LanguageData*, std::string_view key, std::string_view) {
    return {std::string(key), ""};
}
inline engine::Meaning FindNamed(SheetInfo*, std::string_view sheet, std::string_view) {
    return {std::string(sheet), ""};
}

}  // namespace core
