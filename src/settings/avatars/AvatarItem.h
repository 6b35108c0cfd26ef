#pragma once

#include <memory>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "core/localization/Language.h"
#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"

namespace settings {

// A picture by which players show themselves to others.
class AvatarItem : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    int id = 0;  // by which saves and servers know it: it stays for good
    engine::PictureName imageLink;
    core::KeySheetPair key;  // says how one gets it
    bool isHide = false;     // not shown until the player has it
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;  // without any: from the start

    bool IsAvailable() const;
};

}  // namespace settings
