/*
 * Replaces the five XML escapes by their characters, one kind after the other.
 */
#include "core/spare/StringExtensions.h"

#include <string_view>
#include <utility>

namespace core {

std::string StringExtensions::UnescapeXML(std::string text) {
    constexpr std::pair<std::string_view, std::string_view> marks[] = {
        {"&apos;", "'"}, {"&quot;", "\""}, {"&gt;", ">"}, {"&lt;", "<"}, {"&amp;", "&"}};
    for (auto [mark, letter] : marks) {
        for (std::size_t at = text.find(mark); at != std::string::npos;
             at = text.find(mark, at + 1)) {
            text.replace(at, mark.size(), letter);
        }
    }
    return text;
}

}  // namespace core
