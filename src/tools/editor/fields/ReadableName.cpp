#include "tools/editor/fields/ReadableName.h"

#include <cctype>

namespace tools {

std::string ReadableName(std::string_view name) {
    std::string words;
    for (char letter : name) {
        const bool isCapital = std::isupper(static_cast<unsigned char>(letter)) != 0;
        if (words.empty()) {
            words += static_cast<char>(std::toupper(static_cast<unsigned char>(letter)));
        } else if (isCapital) {
            words += ' ';
            words += static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
        } else {
            words += letter;
        }
    }
    return words;
}

}  // namespace tools
