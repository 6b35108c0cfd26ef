#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// An XML element with everything in it.
struct Xml {
    std::string name;
    std::vector<std::pair<std::string, std::string>> attributes;
    std::string text;  // what stands directly in it, in one piece
    std::vector<Xml> children;
    int line = 0;  // where it was read

    const std::string* FindAttribute(std::string_view name) const;  // null when it has none
    std::string Attribute(std::string_view name, std::string_view fallback = "") const;
    const Xml* FindChild(std::string_view name) const;  // the first one; null when it has none

    // Null for a text that isn't XML; `error` then begins with line and column: "3:14: ...".
    static std::optional<Xml> Parse(std::string_view text, std::string& error);

    // A whole document, indented.
    std::string Write() const;
};

}  // namespace engine
