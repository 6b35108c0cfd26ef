#include "engine/base/Text.h"

#include <algorithm>

#include "engine/base/Format.h"

namespace engine {

namespace {

constexpr char32_t BrokenLetter = 0xFFFD;

// Half a pair of UTF-16 is no letter, nor is what lies beyond the last one there can be.
char32_t SoundLetter(char32_t letter) {
    return (letter >= 0xD800 && letter < 0xE000) || letter > 0x10FFFF ? BrokenLetter : letter;
}

}  // namespace

char32_t TakeLetter(std::string_view& text) {
    auto first = static_cast<unsigned char>(text[0]);
    text.remove_prefix(1);
    if (first < 0x80) {
        return first;
    }
    if (first < 0xC2 || first > 0xF4) {
        return BrokenLetter;
    }
    int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : 1;
    char32_t letter = first & (0x3F >> more);
    for (int i = 0; i < more; i++) {
        if (text.empty() || (text[0] & 0xC0) != 0x80) {
            return BrokenLetter;
        }
        letter = letter << 6 | (text[0] & 0x3F);
        text.remove_prefix(1);
    }
    char32_t least = more == 3 ? 0x10000 : more == 2 ? 0x800 : 0x80;
    return letter < least ? BrokenLetter : SoundLetter(letter);
}

void AppendLetter(std::string& text, char32_t letter) {
    letter = SoundLetter(letter);
    if (letter < 0x80) {
        text += static_cast<char>(letter);
        return;
    }
    int more = letter >= 0x10000 ? 3 : letter >= 0x800 ? 2 : 1;
    text += static_cast<char>((0xFF00 >> (more + 1)) | letter >> 6 * more);
    while (more-- > 0) {
        text += static_cast<char>(0x80 | (letter >> 6 * more & 0x3F));
    }
}

std::u32string ToUtf32(std::string_view text) {
    std::u32string letters;
    letters.reserve(text.size());
    while (!text.empty()) {
        letters += TakeLetter(text);
    }
    return letters;
}

std::u16string ToUtf16(std::string_view text) {
    std::u16string units;
    units.reserve(text.size());
    while (!text.empty()) {
        char32_t letter = TakeLetter(text);
        if (letter >= 0x10000) {
            units += static_cast<char16_t>(0xD7C0 + (letter >> 10));
            letter = 0xDC00 + (letter & 0x3FF);
        }
        units += static_cast<char16_t>(letter);
    }
    return units;
}

std::string ToUtf8(std::u32string_view letters) {
    std::string text;
    text.reserve(letters.size());
    for (char32_t letter : letters) {
        AppendLetter(text, letter);
    }
    return text;
}

std::string ToUtf8(std::u16string_view units) {
    std::string text;
    text.reserve(units.size());
    for (std::size_t i = 0; i < units.size(); i++) {
        char32_t letter = units[i];
        char32_t next = i + 1 < units.size() ? units[i + 1] : 0;
        if (letter >= 0xD800 && letter < 0xDC00 && next >= 0xDC00 && next < 0xE000) {
            letter = 0x10000 + ((letter - 0xD800) << 10) + (next - 0xDC00);
            i++;
        }
        AppendLetter(text, letter);
    }
    return text;
}

std::vector<std::string> Split(std::string_view text, char separator) {
    std::vector<std::string> parts;
    while (true) {
        std::size_t end = text.find(separator);
        parts.emplace_back(text.substr(0, end));
        if (end == std::string_view::npos) {
            return parts;
        }
        text.remove_prefix(end + 1);
    }
}

std::string Join(std::span<const std::string> parts, std::string_view separator) {
    std::string text;
    for (const std::string& part : parts) {
        text += &part == parts.data() ? "" : separator;
        text += part;
    }
    return text;
}

std::string Trim(std::string_view text) {
    constexpr std::string_view Blanks = " \t\r\n\v\f";
    std::size_t first = text.find_first_not_of(Blanks);
    if (first == std::string_view::npos) {
        return "";
    }
    return std::string(text.substr(first, text.find_last_not_of(Blanks) - first + 1));
}

std::string Lower(std::string_view text) {
    std::string lower(text);
    for (char& letter : lower) {
        letter += letter >= 'A' && letter <= 'Z' ? 'a' - 'A' : 0;
    }
    return lower;
}

std::string Upper(std::string_view text) {
    std::string upper(text);
    for (char& letter : upper) {
        letter -= letter >= 'a' && letter <= 'z' ? 'a' - 'A' : 0;
    }
    return upper;
}

std::string LineAndColumn(std::string_view text, std::size_t offset) {
    text = text.substr(0, offset);
    std::size_t lineStart = text.rfind('\n') + 1;  // no line break: npos + 1 is 0
    return Format("{0}:{1}", std::ranges::count(text, '\n') + 1, text.size() - lineStart + 1);
}

}  // namespace engine
