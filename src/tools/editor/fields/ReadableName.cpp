#include "tools/editor/fields/ReadableName.h"

#include <cctype>

namespace tools {

std::string ReadableName(std::string_view name) {
    std::string words;
    for (unsigned char letter : name) {
        const bool begins = std::isupper(letter) || std::isdigit(letter);
        words += begins && !words.empty() ? " " : "";
        words += static_cast<char>(words.empty() ? std::toupper(letter) : std::tolower(letter));
    }
    return words;
}

}  // namespace tools
