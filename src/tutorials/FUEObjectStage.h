#pragma once

#include "core/localization/TextKey.h"
#include "tutorials/FUEShowMaskAction.h"

namespace tutorials {

// A step of a tutorial in the park: what is seen of it, and what is said.
class FUEObjectStage : public engine::Component {
    REFLECTED(engine::Component)

    core::TextKey localizationTextKey;  // "" says nothing
    core::SheetName sheet = "FUE";

    FUEShowMaskAction& Light() const { return Object().Need<FUEShowMaskAction>(); }

    void Show(UIGameFUEWindow& window);
    void Hide(UIGameFUEWindow& window);
};

}  // namespace tutorials
