#pragma once

#include <string>
#include <string_view>

#include "engine/base/Json.h"
#include "engine/data/Fields.h"

namespace core {

// What other players have written: a name, a description, a letter. They may have changed their
// game, so whatever becomes one of these is made harmless at once.
template <std::size_t MostLetters>
class OthersWords {
    REFLECTED()
    OthersWords() = default;
    OthersWords(const std::string& text);
    OthersWords(const char* text) : OthersWords(std::string(text)) {}

    operator const std::string&() const { return text; }
    bool empty() const { return text.empty(); }
    friend bool operator==(const OthersWords& one, std::string_view other) {
        return one.text == other;
    }

    std::string WriteJson() const { return engine::Json(text).Write(); }
    void ReadJson(const engine::Json& json) { *this = json.Text(); }

private:
    std::string text;
};

using OthersName = OthersWords<50>;  // that of a friend may have several parts
using OthersText = OthersWords<300>;

}  // namespace core
