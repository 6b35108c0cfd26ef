#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/text/Font.h"
#include "sdk/emoji/EmojiService.h"
#include "sdk/kit/TextSpan.h"

namespace sdk {

struct EmojiPosition {
    int position = 0;   // unit of the text's layout
    std::string emoji;  // the picture's name
};

// A text as it is shown: where an emoji stood there is a wide blank, for its picture.
struct EmojiText {
    static constexpr char32_t EMOJI_SPACE = 0x2001;

    // Around what is pressed in an article. No keyboard has them, so brackets are only brackets.
    static constexpr const char* LinkStart = "\uE000";
    static constexpr const char* LinkEnd = "\uE001";

    enum class Tags { AreText, Count };  // <u>under</u>, <s>through</s> and links

    // While somebody writes, the caret counts units: then an emoji keeps as many as it had.
    enum class Units { MayGo, Stay };

    EmojiText() = default;
    EmojiText(std::string_view written, const EmojiService& service, const engine::Font& font,
              Tags tags, Units room = Units::MayGo);

    bool IsLoneEmoji() const { return emoji.size() == 1 && units == 1; }

    std::string text;
    std::vector<EmojiPosition> emoji;
    std::vector<TextSpan> underlined;
    std::vector<TextSpan> struck;
    std::vector<TextSpan> links;

private:
    void Add(char32_t letter);
    void FillUp(std::string_view emoji);
    bool TakeTag(std::string_view& rest);

    int units = 0;  // so far
};

}  // namespace sdk
