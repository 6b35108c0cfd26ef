#include "sdk/emoji/EmojiText.h"

#include <algorithm>

#include "engine/base/Text.h"

namespace sdk {

// Arrows, symbols and emoji, which are no part of any word.
static bool IsSign(char32_t letter) {
    return (letter >= 0x2190 && letter < 0x2C00) || (letter >= 0x1F000 && letter < 0x20000);
}

// What only changes the emoji before it: another look, a colour of skin, the letters of a flag.
static bool IsModifier(char32_t letter) {
    return letter == 0xFE0F || (letter >= 0x1F3FB && letter <= 0x1F3FF) ||
           (letter >= 0xE0020 && letter < 0xE0080);
}

// Whoever has no picture of an astronaut sees a woman.
static void SkipVariant(std::string_view& rest) {
    constexpr char32_t Joiner = 0x200D;
    while (!rest.empty()) {
        std::string_view after = rest;
        const char32_t letter = engine::TakeLetter(after);
        if (letter == Joiner && !after.empty()) {
            engine::TakeLetter(after);
        } else if (!IsModifier(letter)) {
            return;
        }
        rest = after;
    }
}

EmojiText::EmojiText(std::string_view written, const EmojiService& service,
                     const engine::Font& font, Tags tags, Units room) {
    constexpr char32_t Selector = 0xFE0F;
    text.reserve(written.size());
    for (std::string_view rest = written; !rest.empty();) {
        if (tags == Tags::Count && TakeTag(rest)) {
            continue;
        }
        const std::string_view before = rest;
        if (const EmojiService::Match found = service.FindAt(rest); found.length > 0) {
            emoji.push_back({units, found.picture});
            rest.remove_prefix(found.length);
        } else if (const char32_t letter = engine::TakeLetter(rest);
                   !IsSign(letter) || font.Has(letter)) {
            if (letter != Selector || room == Units::Stay) {
                Add(letter);
            }
            continue;
        }
        Add(EMOJI_SPACE);
        SkipVariant(rest);
        if (room == Units::Stay) {
            FillUp(before.substr(0, before.size() - rest.size()));
        }
    }
}

// The blank has taken the place of its first unit; the others have no width.
void EmojiText::FillUp(std::string_view emoji) {
    constexpr char32_t Nothing = 0x200B;
    for (std::size_t left = engine::ToUtf16(emoji).size(); left > 1; --left) {
        Add(Nothing);
    }
}

void EmojiText::Add(char32_t letter) {
    engine::AppendLetter(text, letter);
    units += letter >= 0x10000 ? 2 : 1;
}

bool EmojiText::TakeTag(std::string_view& rest) {
    constexpr int NotClosed = -1;  // and marks nothing
    struct Tag {
        std::string_view open;
        std::string_view close;
        std::vector<TextSpan>& spans;
    };
    for (const Tag& tag : {Tag{"<u>", "</u>", underlined}, Tag{"<s>", "</s>", struck},
                           Tag{LinkStart, LinkEnd, links}}) {
        if (rest.starts_with(tag.open)) {
            tag.spans.push_back({units, NotClosed});
            rest.remove_prefix(tag.open.size());
            return true;
        }
        if (rest.starts_with(tag.close)) {
            // The first end belongs to the first start.
            const auto open = std::ranges::find(tag.spans, NotClosed, &TextSpan::to);
            if (open != tag.spans.end()) {
                open->to = units;
            }
            rest.remove_prefix(tag.close.size());
            return true;
        }
    }
    return false;
}

}  // namespace sdk
