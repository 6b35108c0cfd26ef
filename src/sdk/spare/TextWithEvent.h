#pragma once

#include "engine/canvas/Label.h"

namespace sdk {

// A text that says when it has become another one.
class TextWithEvent : public engine::Label {
    REFLECTED(engine::Label)

    engine::Event<std::string> _onValueChanged;

    void SetText(std::string newText) {
        Label::SetText(std::move(newText));
        _onValueChanged(text);
    }
};

}  // namespace sdk
