#pragma once

#include <cstddef>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Meaning.h"
#include "engine/base/Value.h"

namespace engine {

class Component;
class Json;
class Type;

using EnumNames = std::vector<std::pair<std::string_view, std::int64_t>>;

struct Field {
    std::string_view name;
    std::size_t offset;
    const Type& (*type)();

    void* In(void* record) const { return static_cast<char*>(record) + offset; }
    const void* In(const void* record) const { return static_cast<const char*>(record) + offset; }
};

// What is known of one C++ type, told once and used by every reader, writer, copier and inspector.
// Functions that don't apply to its kind are null.
class Type {
public:
    enum class Kind {
        Bool,
        Whole,
        Real,
        Text,
        Enum,    // a whole number with names
        Record,  // fields
        List,    // std::vector
        Link,    // Ref: points at an object, a component or an asset that somebody else owns
        Owned,   // std::unique_ptr to a record that may be of a derived type
        Calls    // Event: what data wants called when it is raised
    };

    Kind kind = Kind::Record;
    std::string name;       // "match3::Chip"
    std::string shortName;  // "Chip"
    std::size_t size = 0;

    // Bool, Whole, Enum
    std::int64_t (*getWhole)(const void* value) = nullptr;
    void (*setWhole)(void* value, std::int64_t whole) = nullptr;
    // Real
    double (*getReal)(const void* value) = nullptr;
    void (*setReal)(void* value, double real) = nullptr;
    bool isFloat = false;  // 32 bits

    // Enum
    const EnumNames& Names() const;
    std::string NameOf(std::int64_t value) const;  // its number where it has none
    std::optional<std::int64_t> ValueNamed(std::string_view name) const;
    EnumNames names;  // read it through Names()

    // Text: null unless it names something
    FindName findName = nullptr;

    // Record
    const Type* base = nullptr;
    std::size_t baseOffset = 0;
    std::vector<Field> fields;  // its own, in order; the base's come before them
    std::vector<Method> methods;
    void* (*make)() = nullptr;  // null for an abstract type
    void (*unmake)(void* record) = nullptr;
    Referable* (*asReferable)(void* record) = nullptr;
    Component* (*makeComponent)() = nullptr;
    // Of a type with these methods: called around its way to and from a file.
    void (*onBeforeSerialize)(void* record) = nullptr;
    void (*onAfterDeserialize)(void* record) = nullptr;
    // Of a type with these methods: it has a JSON form of its own in place of its fields.
    std::string (*writeJson)(const void* record) = nullptr;
    void (*readJson)(void* record, const Json& json) = nullptr;
    // Of a type with this method: what is wrong with one that was read from a file, "" for nothing.
    std::string (*fault)(const void* record) = nullptr;
    bool hasStep = false;
    bool hasLateStep = false;
    int stepMoment = -1;  // -1: the usual one

    // List, Owned, Link: what is inside
    const Type* item = nullptr;
    std::size_t (*count)(const void* list) = nullptr;
    void (*resize)(void* list, std::size_t count) = nullptr;
    void* (*at)(void* list, std::size_t index) = nullptr;
    void (*remove)(void* list, std::size_t index) = nullptr;

    // Link, Owned
    Referable* (*getLink)(const void* link) = nullptr;
    bool (*setLink)(void* link, Referable* target) = nullptr;  // false: not of the right type
    const Type* (*ownedType)(const void* owned) = nullptr;     // null when empty
    void* (*getOwned)(void* owned) = nullptr;
    bool (*setOwned)(void* owned, const Type* type) = nullptr;  // a new one; null empties it

    // Calls
    std::vector<WiredCall>& (*wired)(void* event) = nullptr;

    bool Is(const Type& other) const;

    // Also among the bases. `record` moves on to the base that has it, `offset` tells how far.
    const Field* FindField(std::string_view name, void*& record) const;
    const Method* FindMethod(std::string_view name, std::ptrdiff_t& offset) const;

    // Its own and all inherited ones, in the order in which files have them.
    template <class Visit>
    void EachField(void* record, Visit visit) const {
        if (base) {
            base->EachField(static_cast<char*>(record) + baseOffset, visit);
        }
        for (const Field& field : fields) {
            visit(field, field.In(record));
        }
    }

    // The T of "... [T = match3::Chip]", as the compiler writes it into the name of a function.
    static std::string NameIn(std::string_view prettyFunction);

    // By full name, or by the short one where only one type has it; null when there is none.
    static const Type* Find(std::string_view name);
    static const std::vector<const Type*>& All();
};

}  // namespace engine
