#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/canvas/Button.h"
#include "engine/canvas/Label.h"
#include "sdk/emoji/EmojiService.h"
#include "sdk/support/SupportButtonData.h"

namespace sdk {

// A row in a list of the desk. Those that show more than a title derive from it.
class SupportButton : public engine::Component {
    REFLECTED(engine::Component)
    using Click = std::function<void(std::string id)>;

    engine::Ref<engine::Label> _text;
    engine::Ref<engine::Button> _button;

    virtual void SetData(EmojiService& emoji, const SupportRow& row, Click onClick);

    // Is there only if the text stands in its title, its keywords or its questions.
    bool SetActiveByText(const std::string& inputText);

    // "Today 14:05", "2 May, 18:30"; of milliseconds since 1970.
    static std::string GetDateText(std::int64_t milliseconds);

private:
    SupportRow _row;
};

}  // namespace sdk
