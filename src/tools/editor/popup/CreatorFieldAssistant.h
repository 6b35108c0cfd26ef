#pragma once

#include "match3/levels/files/LevelData.h"

namespace tools::NewCreator {

// Shows a level as it was designed: nothing moves, and where its data leaves a piece to chance
// there is none to be seen.
struct CreatorFieldAssistant {
    // From a copy: rules and live events write to a board's data.
    static void CreateField(const match3::FieldData& data);

    static void ForcePotitions();              // each piece into its cell, at once
    static void HideRandomChips(bool enable);  // no hides them, yes shows them again
};

}  // namespace tools::NewCreator
