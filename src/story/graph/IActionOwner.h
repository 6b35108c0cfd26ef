#pragma once

#include <string>

#include "engine/base/Ref.h"

namespace story {

// On whose behalf a stage plays: a quest, or somebody in the park.
class IActionOwner : public engine::Referable {
public:
    virtual std::string Name() const = 0;
    // Nodes without a name of their own ask for it. False leaves the name as it is.
    virtual bool TryRenameCharacterName(std::string&) const { return false; }
};

}  // namespace story
