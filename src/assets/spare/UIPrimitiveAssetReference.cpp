/*
 * Writes the name of a bundled sprite into the line on the same object, and empties it again on
 * Clear.
 */
#include "assets/spare/UIPrimitiveAssetReference.h"

#include "engine/canvas/Line.h"
#include "engine/scene/SceneObject.h"

namespace assets {

using engine::Log;

FIELDS(UIPrimitiveAssetReference, asset)

void UIPrimitiveAssetReference::LoadObject() {
    auto* line = Object().Get<engine::Line>();
    if (!line) {
        return Log::Error("{0}: image component is null", Object().Path());
    }
    // The sprite is checked before anything is written, so a failed load leaves the line's earlier
    // picture.
    const engine::Picture* sprite = asset.GetSource();
    if (!sprite) {
        return Log::Error("{0}: sprite is null", Object().Path());
    }
    line->picture = sprite->name;
}

void UIPrimitiveAssetReference::Clear() {
    if (auto* line = Object().Get<engine::Line>()) {
        line->picture.clear();
    }
}

}  // namespace assets
