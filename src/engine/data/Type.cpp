/*
 * Gathers what is told about types across the program and answers questions by name. The Known
 * objects only store functions while static objects are built; the first lookup through Types()
 * calls them and builds one table. From then on the table stays as it is, so whatever is told
 * later isn't found by it. NewType makes the Type objects themselves, and the Find functions walk
 * from a type up through its bases.
 */
#include "engine/data/Type.h"

#include <algorithm>
#include <map>
#include <memory>
#include <mutex>

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/data/Fields.h"

namespace engine {

namespace {

// What the static objects of all .cpp files have told so far. Nothing is described before it is
// asked for, so their order doesn't matter.
struct Known {
    std::vector<const Type& (*)()> types;
    std::vector<std::pair<const Type& (*)(), std::vector<Method> (*)()>> methods;
    std::vector<std::pair<const Type& (*)(), EnumNames (*)()>> names;
};

Known& KnownSoFar() {
    static Known known;
    return known;
}

// Types go in first, then methods and names are put into the Type objects themselves. The
// const_cast is needed because everybody else gets them as const.
struct TypeTable {
    std::vector<const Type*> all;
    std::map<std::string, const Type*, std::less<>> byName;  // null where two share a short name

    TypeTable() {
        const Known& known = KnownSoFar();
        for (auto type : known.types) {
            Add(type());
        }
        for (auto& [type, methods] : known.methods) {
            std::vector<Method> more = methods();
            auto& there = const_cast<Type&>(type()).methods;
            there.insert(there.end(), more.begin(), more.end());
        }
        for (auto& [type, names] : known.names) {
            const_cast<Type&>(type()).names = names();
        }
    }

    void Add(const Type& type) {
        all.push_back(&type);
        byName[type.name] = &type;
        auto [place, isNew] = byName.try_emplace(type.shortName, &type);
        // With match3::Chip and shop::Chip, "Chip" ends up null and only the full names find them.
        // A type outside any namespace has already entered its short name as its full one, so
        // meeting itself here is no clash.
        if (!isNew && place->second != &type) {
            place->second = nullptr;
        }
    }
};

// The language builds a static like this once and lets other threads wait until it is done.
const TypeTable& Types() {
    static const TypeTable table;
    return table;
}

}  // namespace

KnownType::KnownType(const Type& (*type)()) {
    KnownSoFar().types.push_back(type);
}
KnownMethods::KnownMethods(const Type& (*type)(), std::vector<Method> (*methods)()) {
    KnownSoFar().methods.emplace_back(type, methods);
}
KnownNames::KnownNames(const Type& (*type)(), EnumNames (*names)()) {
    KnownSoFar().names.emplace_back(type, names);
}

std::string Type::NameIn(std::string_view pretty) {
    // Takes what lies between the last "T = " and the last bracket: "[T = match3::Chip]" gives
    // "match3::Chip".
    std::size_t start = pretty.rfind("T = ") + 4;
    return std::string(pretty.substr(start, pretty.rfind(']') - start));
}

Type& detail::NewType(Type::Kind kind, std::string_view prettyFunction, std::size_t size) {
    static std::mutex mutex;  // the server answers in many threads, and each may be the first
    static std::vector<std::unique_ptr<Type>> types;
    std::lock_guard lock(mutex);
    // Each Type is held by its own pointer, so the reference stays valid when the vector grows.
    Type& type = *types.emplace_back(std::make_unique<Type>());
    type.kind = kind;
    type.name = Type::NameIn(prettyFunction);
    // The search starts at the first '<', so colons within template arguments don't count:
    // "std::vector<match3::Chip>" becomes "vector<match3::Chip>".
    std::size_t colons = type.name.rfind("::", type.name.find('<'));
    type.shortName = colons == std::string::npos ? type.name : type.name.substr(colons + 2);
    type.size = size;
    return type;
}

// A type counts as itself too. Types are told apart by address, not by name.
bool Type::Is(const Type& other) const {
    for (const Type* type = this; type; type = type->base) {
        if (type == &other) {
            return true;
        }
    }
    return false;
}

// The type's own fields come before those of its bases, so the nearest one wins. Offsets add up on
// the way: a base at 8 with its own base at 16 gives 24. If nothing is found, `record` stays as it
// was.
const Field* Type::FindField(std::string_view wanted, void*& record) const {
    char* place = static_cast<char*>(record);
    for (const Type* type = this; type; place += type->baseOffset, type = type->base) {
        if (const Field* field = FindIn(type->fields, wanted, &Field::name)) {
            record = place;
            return field;
        }
    }
    return nullptr;
}

const Method* Type::FindMethod(std::string_view wanted, std::ptrdiff_t& offset) const {
    Types();  // methods are told apart from the fields
    std::ptrdiff_t place = 0;
    for (const Type* type = this; type; place += type->baseOffset, type = type->base) {
        if (const Method* method = FindIn(type->methods, wanted, &Method::name)) {
            offset = place;
            return method;
        }
    }
    return nullptr;
}

const EnumNames& Type::Names() const {
    Types();
    return names;
}

std::string Type::NameOf(std::int64_t value) const {
    // Names() must run before `names` is looked at, as it sees to it that the table has filled
    // them in.
    auto named = std::ranges::find(Names(), value, &EnumNames::value_type::second);
    return named == names.end() ? std::to_string(value) : std::string(named->first);
}

std::optional<std::int64_t> Type::ValueNamed(std::string_view name) const {
    auto named = std::ranges::find(Names(), name, &EnumNames::value_type::first);
    return named == names.end() ? std::nullopt : std::optional(named->second);
}

const Type* Type::Find(std::string_view name) {
    auto found = Types().byName.find(name);
    return found == Types().byName.end() ? nullptr : found->second;
}

const std::vector<const Type*>& Type::All() {
    return Types().all;
}

}  // namespace engine
