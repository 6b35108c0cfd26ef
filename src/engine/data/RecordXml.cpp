/*
 * Turns records into XML trees and back by walking the fields their types tell, so no record needs
 * code of its own. XmlRecord objects leave special wishes in one shared list; XmlOf finds those of
 * a type and FormOf settles from them how one field stands, for writing and reading alike.
 * WriteXml comes back to itself through WriteField and WriteElement for records inside records,
 * ReadXmlRecord through ReadXmlItems and ReadXmlElement. A value that doesn't fit starts as
 * invalid_argument, gets line and name where the element is known and goes on as runtime_error,
 * which ReadXml turns into false and a message.
 */
#include "engine/data/RecordXml.h"

#include <algorithm>
#include <deque>
#include <map>
#include <stdexcept>

#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"

namespace engine {

namespace {

using Kind = Type::Kind;
using Form = XmlField::Form;

// The type is kept as a function and called only on lookup, so telling a form doesn't describe the
// type yet. The views in here own nothing: the names behind them must live as long as the list, as
// literals do.
struct KnownXml {
    const Type& (*type)();
    std::vector<XmlField> fields;
    std::vector<std::string_view> leftOut;
    bool (*isNothing)(const void*);
};

// A static within a function is there as soon as the first XmlRecord of another .cpp file asks for
// it. In a deque, push_back leaves the elements where they are, so the pointers that XmlOf
// remembers stay valid.
std::deque<KnownXml>& KnownXmlRecords() {
    static std::deque<KnownXml> records;
    return records;
}

// The list is searched once for each type and the answer remembered, also the answer that nothing
// was told. An XmlRecord made after its type was first looked up is therefore not seen. Of two for
// the same type the first one told counts.
const KnownXml& XmlOf(const Type& type) {
    static const KnownXml plain{nullptr, {}, {}, nullptr};
    static std::map<const Type*, const KnownXml*> found;
    auto known = found.find(&type);
    if (known == found.end()) {
        auto told = std::ranges::find_if(KnownXmlRecords(),
                                         [&](const KnownXml& one) { return &one.type() == &type; });
        known = found.emplace(&type, told == KnownXmlRecords().end() ? &plain : &*told).first;
    }
    return *known->second;
}

// Fills the gaps in what was told. A list field "chips" of match3::Chip without a word of its own
// becomes Form::List with the name "chips" and the item name "Chip", the type's short name.
XmlField FormOf(const KnownXml& xml, const Field& field) {
    auto* told = FindIn(xml.fields, field.name, &XmlField::field);
    XmlField form = told ? *told : XmlField{field.name};
    bool isList = field.type().kind == Kind::List;
    // Only the default form gives way; a list told as Attribute or FlatList stays that.
    if (form.form == Form::Element && isList) {
        form.form = Form::List;
    }
    form.name = form.name.empty() ? field.name : form.name;
    if (form.item.empty() && isList) {
        form.item = field.type().item->shortName;
    }
    return form;
}

// A record that only wraps a list stands for it in an attribute.
const Type* ListIn(const Type& type, void*& value) {
    if (type.kind == Kind::Record && type.fields.size() == 1) {
        // The caller's pointer moves along with the type that is returned, since that type's
        // functions work on the field and not on the record around it.
        value = type.fields[0].In(value);
        return &type.fields[0].type();
    }
    return type.kind == Kind::List ? &type : nullptr;
}

// --- writing

std::string WriteText(const Type& type, void* value) {
    // ReadXmlText takes no other words for a bool than these two.
    if (type.kind == Kind::Bool) {
        return type.getWhole(value) ? "true" : "false";
    }
    return FieldText(type, value);
}

// The items of a list stand behind each other with one space between them: 4 and 7 become "4 7".
// An empty list gives an attribute without text, which reads back as an empty list.
std::string WriteAttribute(const Type& type, void* value) {
    const Type* list = ListIn(type, value);
    if (!list) {
        return WriteText(type, value);
    }
    std::string text;
    for (std::size_t i = 0; i < list->count(value); ++i) {
        text += (i ? " " : "") + WriteText(*list->item, list->at(value, i));
    }
    return text;
}

// A record goes through WriteXml again, so the forms and left out fields told for its own type
// hold at every depth.
Xml WriteElement(const Type& type, void* value, std::string_view name) {
    if (type.kind == Kind::Record) {
        return WriteXml(type, value, name);
    }
    Xml element{.name = std::string(name)};
    element.text = WriteText(type, value);
    return element;
}

void WriteItems(const Type& list, void* value, std::string_view item, std::vector<Xml>& to) {
    for (std::size_t i = 0; i < list.count(value); ++i) {
        to.push_back(WriteElement(*list.item, list.at(value, i), item));
    }
}

// Form::Nowhere meets none of the branches and leaves no trace. An empty List still writes its own
// element, while an empty FlatList writes nothing.
void WriteField(const Type& type, void* value, const XmlField& form, Xml& to) {
    if (form.form == Form::Attribute) {
        to.attributes.emplace_back(form.name, WriteAttribute(type, value));
    } else if (form.form == Form::FlatList) {
        WriteItems(type, value, form.item, to.children);
    } else if (form.form == Form::List) {
        WriteItems(type, value, form.item,
                   to.children.emplace_back(Xml{.name = std::string(form.name)}).children);
    } else if (form.form == Form::Element) {
        to.children.push_back(WriteElement(type, value, form.name));
    }
}

// Compares what would be written, not the values: both go into nameless elements in the same form
// and the texts are held against each other. If the field's type has an isNothing, that alone
// decides and `fresh` isn't looked at.
bool IsAsNew(const Type& type, void* value, void* fresh, const XmlField& form) {
    if (type.kind == Kind::Record && XmlOf(type).isNothing) {
        return XmlOf(type).isNothing(value);
    }
    Xml one, other;
    WriteField(type, value, form, one);
    WriteField(type, fresh, form, other);
    return one.Write() == other.Write();
}

// --- reading

template <class Number>
Number ReadXmlNumber(const std::string& text) {
    std::optional<Number> number = ParseNumber<Number>(text);
    if (!number) {
        // Only the text is known here. The callers put line and name before it, as in: 12: size: a
        // number, not "big".
        throw std::invalid_argument(Format("a number, not \"{0}\"", text));
    }
    return *number;
}

void ReadXmlText(const Type& type, void* value, const std::string& text) {
    switch (type.kind) {
        case Kind::Text:
            *static_cast<std::string*>(value) = text;
            return;
        case Kind::Bool:
            if (text != "true" && text != "false") {
                throw std::invalid_argument(Format("true or false, not \"{0}\"", text));
            }
            return type.setWhole(value, text == "true");
        case Kind::Real:
            return type.setReal(value, ReadXmlNumber<double>(text));
        case Kind::Enum: {
            // Names come first, then plain numbers, so an enumeration may stand in the document
            // either way.
            std::optional<std::int64_t> named = type.ValueNamed(text);
            return type.setWhole(value, named ? *named : ReadXmlNumber<std::int64_t>(text));
        }
        default:
            return type.setWhole(value, ReadXmlNumber<std::int64_t>(text));
    }
}

void ReadXmlAttribute(const Type& type, void* value, const std::string& text) {
    const Type* list = ListIn(type, value);
    if (!list) {
        return ReadXmlText(type, value, text);
    }
    list->resize(value, 0);
    // With "4 7" the first round ends at the space and reads "4"; the second finds no further
    // space, takes the end of the text and reads "7"; then start is past the end. A space at the
    // very end adds no item, two in a row make one with empty text between them.
    for (std::size_t start = 0; start < text.size();) {
        std::size_t end = std::min(text.find(' ', start), text.size());
        std::size_t index = list->count(value);
        list->resize(value, index + 1);
        ReadXmlText(*list->item, list->at(value, index), text.substr(start, end - start));
        start = end + 1;
    }
}

void ReadXmlRecord(const Type& type, void* record, const Xml& xml);

// Here the line is known, so a text that doesn't fit becomes the runtime_error that ReadXml waits
// for. Records are passed on before the try, as their errors are made further down.
void ReadXmlElement(const Type& type, void* value, const Xml& xml) {
    if (type.kind == Kind::Record) {
        return ReadXmlRecord(type, value, xml);
    }
    try {
        ReadXmlText(type, value, xml.text);
    } catch (const std::invalid_argument& error) {
        throw std::runtime_error(Format("{0}: {1}: {2}", xml.line, xml.name, error.what()));
    }
}

// The old items go first, so reading replaces the list. Children of another name are passed over,
// which lets a FlatList share its parent with other elements.
void ReadXmlItems(const Type& list, void* value, std::string_view item, const Xml& from) {
    list.resize(value, 0);
    for (const Xml& child : from.children) {
        if (child.name == item) {
            std::size_t index = list.count(value);
            list.resize(value, index + 1);
            ReadXmlElement(*list.item, list.at(value, index), child);
        }
    }
}

void ReadXmlRecord(const Type& type, void* record, const Xml& xml) {
    const KnownXml& known = XmlOf(type);
    type.EachField(record, [&](const Field& field, void* value) {
        XmlField form = FormOf(known, field);
        const Type& fieldType = field.type();
        if (form.form == Form::Attribute) {
            const std::string* text = xml.FindAttribute(form.name);
            try {
                // A missing attribute leaves the field as it is.
                if (text) {
                    ReadXmlAttribute(fieldType, value, *text);
                }
            } catch (const std::invalid_argument& error) {
                // The text didn't fit, so the field named in `otherwise` may take it: a number
                // field that meets "auto" can hand it to a text field. FindField moves `owner` on
                // to the base that has that field, hence the copy of `record`.
                void* owner = record;
                const Field* other = type.FindField(form.otherwise, owner);
                if (!other) {
                    throw std::runtime_error(
                        Format("{0}: {1}: {2}", xml.line, form.name, error.what()));
                }
                ReadXmlText(other->type(), other->In(owner), *text);
            }
        } else if (form.form == Form::FlatList) {
            // A flat list has no element of its own that could be missing, so it is emptied even
            // where the document has no item for it.
            ReadXmlItems(fieldType, value, form.item, xml);
        } else if (const Xml* child =
                       form.form == Form::Nowhere ? nullptr : xml.FindChild(form.name)) {
            form.form == Form::List ? ReadXmlItems(fieldType, value, form.item, *child)
                                    : ReadXmlElement(fieldType, value, *child);
        }
    });
}

}  // namespace

XmlRecord::XmlRecord(const Type& (*type)(), std::vector<XmlField> fields,
                     std::vector<std::string_view> leftOut, bool (*isNothing)(const void*)) {
    KnownXmlRecords().push_back({type, std::move(fields), std::move(leftOut), isNothing});
}

Xml WriteXml(const Type& type, void* record, std::string_view name) {
    Xml xml{.name = std::string(name)};
    const KnownXml& known = XmlOf(type);
    // A new record is only made if some field may be left out; it serves as the measure for all of
    // them.
    void* fresh = known.leftOut.empty() ? nullptr : type.make();
    type.EachField(record, [&](const Field& field, void* value) {
        XmlField form = FormOf(known, field);
        bool mayBeLeftOut = std::ranges::count(known.leftOut, field.name) ||
                            std::ranges::count(known.leftOut, XmlRecord::EveryField);
        // `value` lies in the record being written, so its counterpart in the new one is looked up
        // by name. Without `fresh` there is nothing to look in, which is why mayBeLeftOut is
        // tested first.
        void* owner = fresh;
        if (!mayBeLeftOut ||
            !IsAsNew(field.type(), value, type.FindField(field.name, owner)->In(owner), form)) {
            WriteField(field.type(), value, form, xml);
        }
    });
    if (fresh) {
        type.unmake(fresh);
    }
    return xml;
}

// On false the record keeps what was read before the fault; it isn't set back.
bool ReadXml(const Type& type, void* record, const Xml& xml, std::string& error) {
    try {
        ReadXmlRecord(type, record, xml);
        return true;
    } catch (const std::runtime_error& fault) {
        error = fault.what();
        return false;
    }
}

}  // namespace engine
