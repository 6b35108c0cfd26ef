#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Fields.h"
#include "engine/data/Xml.h"

namespace engine {

// How a field stands in XML. Without such a word it is an element of its own name; a list is one
// with an element in it for each item, named like the item's type.
struct XmlField {
    enum class Form {
        Element,
        Attribute,
        List,      // an element with the items in it
        FlatList,  // the items alone, one after the other
        Nowhere
    };

    std::string_view field;
    Form form = Form::Element;
    std::string_view name = "";       // "": the field's own
    std::string_view item = "";       // of a list
    std::string_view otherwise = "";  // the field that takes what this one can't read
};

// Tells the XML form of a record, beside its FIELDS:
//
//     static const XmlRecord levels(&LevelBalance::StaticType, {
//         {"levelId", XmlField::Form::Attribute, "file"},
//         {"levelRewards", XmlField::Form::List, "levelRewards", "reward"}});
class XmlRecord {
public:
    // `leftOut`: fields that aren't written while they are as in a new record. `isNothing` says
    // which values of the whole record count as a new one's.
    static constexpr std::string_view EveryField = "*";
    XmlRecord(const Type& (*type)(), std::vector<XmlField> fields,
              std::vector<std::string_view> leftOut = {}, bool (*isNothing)(const void*) = nullptr);
};

Xml WriteXml(const Type& type, void* record, std::string_view name);

// Fills a record that is there already; what the document lacks keeps its value, what the record
// lacks is passed over. False for a value that doesn't fit; `error` says which, with its line.
bool ReadXml(const Type& type, void* record, const Xml& xml, std::string& error);

// A whole document whose outermost element is "root".
template <class T>
std::string WriteXmlDocument(T& record) {
    return WriteXml(T::StaticType(), &record, "root").Write();
}
template <class T>
bool ReadXmlDocument(T& record, std::string_view text, std::string& error) {
    std::optional<Xml> xml = Xml::Parse(text, error);
    return xml && ReadXml(T::StaticType(), &record, *xml, error);
}

}  // namespace engine
