#include "engine/data/CopyFields.h"

#include <string>

namespace engine {

namespace {

using Kind = Type::Kind;

void CopyValue(const Type& type, void* from, void* to) {
    switch (type.kind) {
        case Kind::Bool:
        case Kind::Whole:
        case Kind::Enum:
            return type.setWhole(to, type.getWhole(from));
        case Kind::Real:
            return type.setReal(to, type.getReal(from));
        case Kind::Text:
            *static_cast<std::string*>(to) = *static_cast<const std::string*>(from);
            return;
        case Kind::Record:
            return CopyFields(type, from, to);
        case Kind::List: {
            std::size_t count = type.count(from);
            type.resize(to, count);
            for (std::size_t i = 0; i < count; ++i) {
                CopyValue(*type.item, type.at(from, i), type.at(to, i));
            }
            return;
        }
        case Kind::Link:
            type.setLink(to, type.getLink(from));
            return;
        case Kind::Owned: {
            const Type* made = type.ownedType(from);
            type.setOwned(to, made);
            if (made) {
                CopyFields(*made, type.getOwned(from), type.getOwned(to));
            }
            return;
        }
        case Kind::Calls:
            type.wired(to) = type.wired(from);
            return;
    }
}

Referable* TurnedTo(Referable* target, const Copied& copied) {
    auto found = copied.find(target);
    return found == copied.end() ? target : found->second;
}

void TurnValue(const Type& type, void* value, const Copied& copied) {
    switch (type.kind) {
        case Kind::Record:
            return TurnLinks(type, value, copied);
        case Kind::List:
            for (std::size_t i = 0, count = type.count(value); i < count; ++i) {
                TurnValue(*type.item, type.at(value, i), copied);
            }
            return;
        case Kind::Link:
            type.setLink(value, TurnedTo(type.getLink(value), copied));
            return;
        case Kind::Owned:
            if (const Type* made = type.ownedType(value)) {
                TurnLinks(*made, type.getOwned(value), copied);
            }
            return;
        case Kind::Calls:
            for (WiredCall& call : type.wired(value)) {
                call.target = TurnedTo(call.target, copied);
                if (auto* argument = std::get_if<Ref<Referable>>(&call.argument)) {
                    *argument = TurnedTo(*argument, copied);
                }
            }
            return;
        default:
            return;
    }
}

}  // namespace

void CopyFields(const Type& type, const void* from, void* to) {
    char* target = static_cast<char*>(to);
    type.EachField(const_cast<void*>(from), [&](const Field& field, void* value) {
        std::ptrdiff_t place = static_cast<char*>(value) - static_cast<const char*>(from);
        CopyValue(field.type(), value, target + place);
    });
}

void TurnLinks(const Type& type, void* record, const Copied& copied) {
    type.EachField(
        record, [&](const Field& field, void* value) { TurnValue(field.type(), value, copied); });
}

}  // namespace engine
