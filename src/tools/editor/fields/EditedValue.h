#pragma once

#include <functional>
#include <string_view>
#include <type_traits>

#include "engine/data/DataAsset.h"

namespace tools {

// A value that somebody edits: a record, one of its fields, an item of a list. An undone step, a
// pasted cell or another size puts new records in place of the old ones, so it is looked up
// whenever it is needed.
class EditedValue {
public:
    EditedValue() = default;  // nothing
    // An asset itself, or what lies in it for as long as it lives.
    explicit EditedValue(engine::DataAsset& asset);
    template <class Value>
    EditedValue(engine::DataAsset& owner, Value& part)
        : EditedValue([asset = engine::Ref(&owner), &part] { return asset ? &part : nullptr; }) {}
    // What this finds: a pointer, null as soon as there is none.
    template <class Find>
        requires std::is_pointer_v<std::invoke_result_t<Find>>
    explicit EditedValue(Find find)
        : type(&engine::TypeOf<std::remove_pointer_t<std::invoke_result_t<Find>>>()),
          find(std::move(find)) {}

    // A field of the record, also an inherited one; an item of the list. Throws where there is no
    // such field.
    EditedValue Field(std::string_view name) const;
    EditedValue Item(std::size_t index) const;

    void* Get() const { return find ? find() : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    const engine::Type& Type() const { return *type; }  // of one that isn't nothing

private:
    EditedValue(const engine::Type& type, std::function<void*()> find)
        : type(&type), find(std::move(find)) {}

    const engine::Type* type = nullptr;
    std::function<void*()> find;
};

}  // namespace tools
