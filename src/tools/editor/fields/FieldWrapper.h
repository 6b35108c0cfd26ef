#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Format.h"
#include "engine/data/Fields.h"

namespace tools {

// One field of a record, chosen by its name, and a value for it. In a file it is a FieldOf.
//
// Whatever a record has no field for, or one of another kind, is thrown as an error.
struct FieldWrapper {
    REFLECTED()

    enum class FieldType { Int, Float, String, Bool, Object };  // Object: records and lists

    // Only the value of the wrapper's own kind means something.
    struct FieldValue {
        int intValue = 0;
        float floatValue = 0;
        std::string stringValue;
        bool boolValue = false;
        // A record that nobody else changes, of the same type as the one that has the field. The
        // value is in its field of that name.
        std::shared_ptr<void> objectValue;

        // Into and out of a value that somebody else holds.
        void GetValue(FieldType kind, const engine::Type& type, void* value) const;
        void SetValue(FieldType kind, const engine::Type& type, const void* value);
    };

    std::string fieldName;
    FieldType fieldType = FieldType::Int;
    FieldValue fieldValue;

    // Writes the value into the record's field.
    template <class Record>
    Record& SetValue(Record& target) const {
        SetValue(engine::TypeOf<Record>(), &target);
        return target;
    }
    void SetValue(const engine::Type& type, void* target) const;

    // Takes the value of the record's field over.
    template <class Record>
    void FillValue(Record& target) {
        FillValue(engine::TypeOf<Record>(), &target);
    }
    void FillValue(const engine::Type& type, void* target);

    // The same field with the value that the record has in it.
    template <class Record>
    FieldWrapper TargetValue(Record& target) const {
        FieldWrapper filled = *this;
        filled.FillValue(target);
        return filled;
    }

    // To be formatted while the wrapper lives.
    engine::FormatValue Value() const;

    // Values of two kinds are neither equal nor is one of them more. Records are equal to
    // themselves alone, and only numbers are more than others.
    static bool EqualValue(const FieldWrapper& x, const FieldWrapper& y);
    static bool MoreValue(const FieldWrapper& x, const FieldWrapper& y);

    static FieldType GetFieldType(const engine::Type& type);

protected:
    // What a file says: the name, and behind it the value as a text.
    void Understand(const engine::Type& type);
    std::string FaultFor(const engine::Type& type) const;

private:
    std::optional<FieldType> FieldTypeIn(const engine::Type& type) const;  // null: it has no such
};

// A field of one type of record, as a file names it: "ice 2", "exists no", or "hp" alone where no
// value is needed. What the record has no field for is a fault in the file.
template <class Record>
struct FieldOf : FieldWrapper {
    using Base = FieldWrapper;
    static const engine::Type& StaticType() {
        static const engine::Type& type = engine::DescribeRecord<FieldOf>({});
        return type;
    }

    void OnAfterDeserialize() { Understand(engine::TypeOf<Record>()); }
    std::string Fault() const { return FaultFor(engine::TypeOf<Record>()); }
};

template <class Record>
void SetValues(const std::vector<FieldOf<Record>>& fields, Record& target) {
    for (const FieldWrapper& field : fields) {
        field.SetValue(target);
    }
}

}  // namespace tools
