#pragma once

#include <string>
#include <vector>

#include "engine/base/Refs.h"
#include "engine/scene/Template.h"
#include "ui/highlight/FUEMaskProperties.h"

namespace levelscreen {

// What is seen and read in a step of a tutorial.
struct FUEBaseStepData {
    REFLECTED()

    std::string popupTextKey;  // in the sheet FUE; the English line is its own key
    // Where the bubble lies, from the middle of a screen of 1920 x 1080. Some steps have a second
    // place, for things in the other half of the board.
    std::vector<engine::Vec2> popupShownPositions;
    engine::Refs<engine::Template> popupAdditionalIcons;  // below the text
    ui::FUEMaskProperties maskProperties;
    engine::Refs<engine::Template> additionalItems;  // hands and marks
};

}  // namespace levelscreen
