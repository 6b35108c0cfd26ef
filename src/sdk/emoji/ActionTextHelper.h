#pragma once

#include <functional>
#include <string>
#include <vector>

#include "sdk/emoji/TextManager.h"

namespace sdk {

// A text of our own, with words that can be pressed. It stands beside an ActionText:
//
//     answer: ActionText align Left, down Top
//       + ActionTextHelper place article
//
//     answer.SetData(emojiService, {openVideo}, "Watch " + ActionTextHelper::Link("the video"));
class ActionTextHelper : public TextManager {
    REFLECTED(TextManager)
    ActionTextHelper() { _isEnableTags = true; }

    // The first link in the text does the first of the actions.
    void SetData(EmojiService& service, std::vector<std::function<void()>> actions,
                 const std::string& text);

    static std::string Link(const std::string& words) {
        return EmojiText::LinkStart + words + EmojiText::LinkEnd;
    }

protected:
    void Show(const EmojiText& text) override;
};

}  // namespace sdk
