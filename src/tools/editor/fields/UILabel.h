#pragma once

#include <string>

#include "engine/canvas/Label.h"
#include "engine/scene/Component.h"

namespace tools {

// A row of the inspector: the name of a record, whose fields stand below it.
class UILabel : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> label;

    void Init(const std::string& text) { label->SetText(text); }
};

}  // namespace tools
