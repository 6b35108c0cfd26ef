/*
 * Builds lookups on top of lookups: a field or an item keeps the value it was taken from and asks
 * it again at each Get(), so the whole path is walked anew and gives null once a step finds
 * nothing.
 */
#include "tools/editor/fields/EditedValue.h"

#include <stdexcept>

#include "tools/editor/fields/FieldName.h"

namespace tools {

EditedValue::EditedValue(engine::DataAsset& asset)
    : EditedValue(asset.GetType(),
                  [one = engine::Ref(&asset)] { return dynamic_cast<void*>(one.Get()); }) {}

EditedValue EditedValue::Field(std::string_view name) const {
    // Without a record only the type is searched, so a wrong name throws here and not in a later
    // Get().
    void* nobody = nullptr;
    const engine::Field* field = type->FindField(name, nobody);
    if (!field) {
        throw std::invalid_argument(FaultOfField(*type, name));
    }
    return {field->type(), [record = *this, field]() -> void* {
                void* owner = record.Get();
                // FindField() has to run before In(), as it moves owner on to the base that has
                // the field.
                return owner && record.type->FindField(field->name, owner) ? field->In(owner)
                                                                           : nullptr;
            }};
}

EditedValue EditedValue::Item(std::size_t index) const {
    return {*type->item, [list = *this, index]() -> void* {
                void* items = list.Get();
                // The list may have become shorter since, so the index is checked each time.
                return items && index < list.type->count(items) ? list.type->at(items, index)
                                                                : nullptr;
            }};
}

}  // namespace tools
