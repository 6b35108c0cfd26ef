/*
 * Moves single values between a record and a wrapper, with the field found by its name in the
 * record's type. Each transfer checks that the field is of the wrapper's kind and then uses the
 * one member of fieldValue that belongs to it. Records and lists take another way: they travel
 * inside a whole record of the owner's type, of which only that field is copied. From a file comes
 * a text, which Understand() has to turn into a kind and a value before FaultFor() can judge it.
 */
#include "tools/editor/fields/FieldWrapper.h"

#include <stdexcept>

#include "engine/base/Text.h"
#include "engine/data/CopyFields.h"
#include "engine/data/FieldText.h"
#include "tools/editor/fields/FieldName.h"

namespace tools {

using engine::Field;
using engine::Format;
using engine::Type;
using Kind = Type::Kind;

NAMES(FieldWrapper::FieldType, Int, Float, String, Bool, Object)
// A file's text for the value lands in stringValue, from where Understand() takes it.
FIELDS(FieldWrapper, fieldName, FIELD_AS(fieldValue.stringValue, "value"), fieldType,
       FIELD_AS(fieldValue.intValue, "intValue"), FIELD_AS(fieldValue.floatValue, "floatValue"),
       FIELD_AS(fieldValue.boolValue, "boolValue"))

namespace {

// The record moves on to the base that has the field.
const Field& FindField(const Type& type, const std::string& name, void*& record) {
    // A search by type alone works with null, but here a value is about to be touched.
    if (!record) {
        throw std::invalid_argument(
            Format("There is no {0} to take {1} from", type.shortName, name));
    }
    const Field* field = type.FindField(name, record);
    if (!field) {
        throw std::invalid_argument(FaultOfField(type, name));
    }
    return *field;
}

// Both pointers are whole records of the given type, not the fields in them.
void CopyField(const Type& type, const std::string& name, void* from, void* to) {
    Type alone;
    // A type with this one field makes CopyFields() leave the rest of the record alone. The search
    // also moves `from` on to the base that the field counts from.
    alone.fields = {FindField(type, name, from)};
    // Called only to move `to` on to the same base; the field it returns is already known.
    FindField(type, name, to);
    engine::CopyFields(alone, from, to);
}

// Guards the typed access that follows: the cast to std::string, for one, is right only for a Text
// field.
void Expect(FieldWrapper::FieldType kind, const Type& type) {
    if (FieldWrapper::GetFieldType(type) != kind) {
        throw std::invalid_argument(
            Format("A {0} is no {1}", type.shortName, engine::NameOf(kind)));
    }
}

}  // namespace

// An enum counts as Int, so conditions and steps treat it as its number.
FieldWrapper::FieldType FieldWrapper::GetFieldType(const Type& type) {
    switch (type.kind) {
        case Kind::Bool:
            return FieldType::Bool;
        case Kind::Whole:
        case Kind::Enum:
            return FieldType::Int;
        case Kind::Real:
            return FieldType::Float;
        case Kind::Text:
            return FieldType::String;
        default:
            return FieldType::Object;
    }
}

// The names are seen from the caller's side: GetValue() writes this value out into `value`, and
// SetValue() below reads `value` in.
void FieldWrapper::FieldValue::GetValue(FieldType kind, const Type& type, void* value) const {
    Expect(kind, type);
    switch (kind) {
        case FieldType::Int:
            return type.setWhole(value, intValue);
        case FieldType::Float:
            return type.setReal(value, floatValue);
        case FieldType::String:
            *static_cast<std::string*>(value) = stringValue;
            return;
        case FieldType::Bool:
            return type.setWhole(value, boolValue);
        // The field's address isn't enough to copy an object, so the wrapper's own SetValue() does
        // it with the whole records.
        case FieldType::Object:
            return;
    }
}

void FieldWrapper::FieldValue::SetValue(FieldType kind, const Type& type, const void* value) {
    Expect(kind, type);
    switch (kind) {
        case FieldType::Int:
            intValue = static_cast<int>(type.getWhole(value));
            return;
        case FieldType::Float:
            floatValue = static_cast<float>(type.getReal(value));
            return;
        case FieldType::String:
            stringValue = *static_cast<const std::string*>(value);
            return;
        case FieldType::Bool:
            boolValue = type.getWhole(value) != 0;
            return;
        case FieldType::Object:
            return;
    }
}

void FieldWrapper::SetValue(const Type& type, void* target) const {
    // A second pointer, because the search moves it on, while CopyField() below needs the record
    // as it was given.
    void* owner = target;
    const Field& field = FindField(type, fieldName, owner);
    fieldValue.GetValue(fieldType, field.type(), field.In(owner));
    // A wrapper straight from a file has no object, and then the field keeps what it has.
    if (fieldType == FieldType::Object && fieldValue.objectValue) {
        CopyField(type, fieldName, fieldValue.objectValue.get(), target);
    }
}

void FieldWrapper::FillValue(const Type& type, void* target) {
    void* owner = target;
    const Field& field = FindField(type, fieldName, owner);
    fieldValue.SetValue(fieldType, field.type(), field.In(owner));
    if (fieldType == FieldType::Object) {
        // A new record for each fill: copies of a wrapper share the pointer, and filling the old
        // record again would change their value too. The type's own unmake goes along, since a
        // void pointer can't be deleted.
        fieldValue.objectValue = std::shared_ptr<void>(type.make(), type.unmake);
        CopyField(type, fieldName, target, fieldValue.objectValue.get());
    }
}

engine::FormatValue FieldWrapper::Value() const {
    switch (fieldType) {
        case FieldType::Int:
            return fieldValue.intValue;
        case FieldType::Float:
            return fieldValue.floatValue;
        case FieldType::Bool:
            return fieldValue.boolValue;
        default:
            return fieldValue.stringValue;
    }
}

bool FieldWrapper::EqualValue(const FieldWrapper& x, const FieldWrapper& y) {
    if (x.fieldType != y.fieldType) {
        return false;
    }
    switch (x.fieldType) {
        case FieldType::Int:
            return x.fieldValue.intValue == y.fieldValue.intValue;
        case FieldType::Float:
            return x.fieldValue.floatValue == y.fieldValue.floatValue;
        case FieldType::String:
            return x.fieldValue.stringValue == y.fieldValue.stringValue;
        case FieldType::Bool:
            return x.fieldValue.boolValue == y.fieldValue.boolValue;
        case FieldType::Object:
            // Pointers are compared, not contents: a wrapper equals its copy, but two fills from
            // the same record differ.
            return x.fieldValue.objectValue == y.fieldValue.objectValue;
    }
    return false;
}

bool FieldWrapper::MoreValue(const FieldWrapper& x, const FieldWrapper& y) {
    if (x.fieldType != y.fieldType) {
        return false;
    }
    return (x.fieldType == FieldType::Int && x.fieldValue.intValue > y.fieldValue.intValue) ||
           (x.fieldType == FieldType::Float && x.fieldValue.floatValue > y.fieldValue.floatValue);
}

// Where the type has no such field, everything stays as it was read, and FaultFor() reports the
// name.
void FieldWrapper::Understand(const Type& type) {
    const std::optional<FieldType> kind = FieldTypeIn(type);
    if (!kind) {
        return;
    }
    fieldType = *kind;
    const std::string& written = fieldValue.stringValue;
    // The text is read in each way at once, and fieldType decides which result counts: "2" gives 2
    // for an Int and 2.0 for a Float. What is no number becomes 0.
    fieldValue.intValue = engine::ParseNumber<int>(written).value_or(0);
    fieldValue.floatValue = engine::ParseNumber<float>(written).value_or(0);
    fieldValue.boolValue = written != "no";  // "exists" alone means yes
}

std::string FieldWrapper::FaultFor(const Type& type) const {
    const std::string& written = fieldValue.stringValue;
    // The name goes first, since without a field fieldType says nothing about the value.
    if (const std::string fault = FaultOfField(type, fieldName); !fault.empty()) {
        return fault;
    }
    // An empty text fits any kind, as a name may stand alone. For an Object nothing else fits.
    bool fits = written.empty() || fieldType == FieldType::String ||
                (fieldType == FieldType::Int && engine::ParseNumber<int>(written)) ||
                (fieldType == FieldType::Float && engine::ParseNumber<float>(written)) ||
                (fieldType == FieldType::Bool && (written == "yes" || written == "no"));
    return fits ? "" : Format("\"{0}\" is no value for {1}", written, fieldName);
}

std::optional<FieldWrapper::FieldType> FieldWrapper::FieldTypeIn(const Type& type) const {
    void* nobody = nullptr;
    const Field* field = type.FindField(fieldName, nobody);
    return field ? std::optional(GetFieldType(field->type())) : std::nullopt;
}

}  // namespace tools
