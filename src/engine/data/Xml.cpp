#include "engine/data/Xml.h"

#include <pugixml.hpp>

#include "engine/base/FindIn.h"
#include "engine/base/Text.h"

namespace engine {

namespace {

// Turns the parser's tree into ours, from the top down, and counts the lines on its way.
class XmlReader {
public:
    explicit XmlReader(std::string_view text) : text(text) {}

    // False below so many levels: no honest document has them, and they would use up the stack.
    bool Read(pugi::xml_node from, Xml& to, int levelsLeft = 200) {
        to.name = from.name();
        to.line = LineAt(from.offset_debug());
        for (pugi::xml_attribute attribute : from.attributes()) {
            to.attributes.emplace_back(attribute.name(), attribute.value());
        }
        for (pugi::xml_node part : from.children()) {
            if (part.type() != pugi::node_element) {
                to.text += part.value();
            } else if (levelsLeft == 0 || !Read(part, to.children.emplace_back(), levelsLeft - 1)) {
                return false;
            }
        }
        return true;
    }

    std::ptrdiff_t Offset() const { return offset; }

private:
    int LineAt(std::ptrdiff_t next) {
        line += static_cast<int>(std::count(text.begin() + offset, text.begin() + next, '\n'));
        offset = next;
        return line;
    }

    std::string_view text;
    std::ptrdiff_t offset = 0;
    int line = 1;
};

void BuildXml(pugi::xml_node parent, const Xml& from) {
    pugi::xml_node node = parent.append_child(from.name.c_str());
    for (const auto& [name, value] : from.attributes) {
        node.append_attribute(name.c_str()).set_value(value.c_str());
    }
    if (!from.text.empty()) {
        node.append_child(pugi::node_pcdata).set_value(from.text.c_str());
    }
    for (const Xml& child : from.children) {
        BuildXml(node, child);
    }
}

struct XmlText : pugi::xml_writer {
    std::string text;
    void write(const void* data, std::size_t size) override {
        text.append(static_cast<const char*>(data), size);
    }
};

}  // namespace

const std::string* Xml::FindAttribute(std::string_view wanted) const {
    auto* found = FindIn(attributes, wanted, [](auto& one) { return one.first; });
    return found ? &found->second : nullptr;
}

std::string Xml::Attribute(std::string_view wanted, std::string_view fallback) const {
    const std::string* found = FindAttribute(wanted);
    return found ? *found : std::string(fallback);
}

const Xml* Xml::FindChild(std::string_view wanted) const {
    return FindIn(children, wanted, &Xml::name);
}

std::optional<Xml> Xml::Parse(std::string_view text, std::string& error) {
    pugi::xml_document document;
    // An element that holds nothing but blanks keeps them.
    auto result = document.load_buffer(text.data(), text.size(),
                                       pugi::parse_default | pugi::parse_ws_pcdata_single,
                                       pugi::encoding_utf8);
    if (!result) {
        error = LineAndColumn(text, result.offset) + ": " + result.description();
        return std::nullopt;
    }
    Xml root;
    XmlReader reader(text);
    if (!reader.Read(document.document_element(), root)) {
        error = LineAndColumn(text, reader.Offset()) + ": Too many levels";
        return std::nullopt;
    }
    return root;
}

std::string Xml::Write() const {
    pugi::xml_document document;
    BuildXml(document, *this);
    XmlText written;
    document.save(written, "    ");
    return std::move(written.text);
}

}  // namespace engine
