#include "engine/base/Harmless.h"

#include "engine/base/Text.h"

namespace engine {

// Accents and the like, which lie on the letter before them.
static bool LiesOnAnother(char32_t letter) {
    return (letter >= 0x300 && letter < 0x370) || (letter >= 0x483 && letter < 0x48A) ||
           (letter >= 0x1AB0 && letter < 0x1B00) || (letter >= 0x1DC0 && letter < 0x1E00) ||
           (letter >= 0x20D0 && letter < 0x2100) || (letter >= 0xFE20 && letter < 0xFE30);
}

// "<3" is none.
static bool BeginsMarkup(std::u32string_view text) {
    return text.size() > 1 && text[0] == '<' &&
           (text[1] == '/' || (text[1] >= 'a' && text[1] <= 'z'));
}

std::string Harmless(std::string_view text, std::size_t mostLetters) {
    constexpr int MostAccents = 2;
    constexpr char32_t Joiner = 0x2060;  // isn't seen
    std::u32string shown;
    int accents = 0;
    const std::u32string letters = ToUtf32(Trim(text));
    for (std::size_t i = 0; i < letters.size() && shown.size() < mostLetters; ++i) {
        const char32_t letter = letters[i];
        accents = LiesOnAnother(letter) ? accents + 1 : 0;
        if (accents <= MostAccents) {
            shown += letter < ' ' ? U' ' : letter;
        }
        if (BeginsMarkup(std::u32string_view(letters).substr(i))) {
            shown += Joiner;
        }
    }
    return ToUtf8(shown);
}

}  // namespace engine
