#pragma once

#include <charconv>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Texts are UTF-8. What is broken in one becomes U+FFFD.
std::u16string ToUtf16(std::string_view text);
std::u32string ToUtf32(std::string_view text);
std::string ToUtf8(std::u16string_view text);
std::string ToUtf8(std::u32string_view text);

// Takes the first letter off the text, which must have one.
char32_t TakeLetter(std::string_view& text);
void AppendLetter(std::string& text, char32_t letter);

// "a,,b" has three parts, "" has one.
std::vector<std::string> Split(std::string_view text, char separator);
std::string Join(std::span<const std::string> parts, std::string_view separator);

// Without the blanks, tabs and line breaks at both ends.
std::string Trim(std::string_view text);

// The letters A to Z alone; all others stay.
std::string Lower(std::string_view text);
std::string Upper(std::string_view text);

// The number that a text is; null when it is none, or has anything beside it.
template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
    Number number{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    bool isAll = error == std::errc() && end == text.data() + text.size();
    return isAll ? std::optional(number) : std::nullopt;
}

// Where something stands in a file, as compilers write it: "12:5".
std::string LineAndColumn(std::string_view text, std::size_t offset);

}  // namespace engine
