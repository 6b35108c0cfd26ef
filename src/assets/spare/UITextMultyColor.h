#pragma once

#include <string>
#include <utility>

namespace assets {

// Texts in two colours. A colour holds until the next one begins.
struct UITextMultyColor {
    static constexpr const char* COLOR_BROWN_KEY = "#9C3C00FF";
    static constexpr const char* COLOR_RED_KEY = "#FF2020FF";
    static constexpr const char* COLOR_LIGHT_RED_KEY = "#BE3B1BFF";
    static constexpr const char* COLOR_WHITE = "#FFFFFFFF";

    using ColouredText = std::pair<std::string, std::string>;  // the text and its colour

    static std::string GetStringWithColorKeys(const ColouredText& first,
                                              const ColouredText& second) {
        return GetTagFromColor(first.second) + first.first + GetTagFromColor(second.second) +
               second.first;
    }
    static std::string GetTagFromColor(const std::string& colour) {
        return "<color=" + colour + ">";
    }
};

}  // namespace assets
