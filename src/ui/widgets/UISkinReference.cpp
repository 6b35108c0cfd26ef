#include "ui/widgets/UISkinReference.h"

#include "engine/base/Log.h"

namespace ui {

FIELDS(UISkinReference, Key, Reference)

void UISkinReference::SetReference(const engine::Picture* sprite) {
    if (Reference) {
        Reference->picture = sprite ? sprite->name : "";
    } else {
        engine::Log::Warning("Reference is not set");
    }
}

}  // namespace ui
