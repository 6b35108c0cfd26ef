/*
 * Has the asset references found under an object load what they still need, inactive ones
 * included, and then applies the text styles found there.
 */
#include "startup/assets/AssetReferenceUtils.h"

#include "engine/scene/SceneObject.h"
#include "startup/assets/BaseAssetReference.h"
#include "startup/text/TextStyleComponent.h"

namespace startup {

void AssetReferenceUtils::LoadAssets(engine::SceneObject& object) {
    for (BaseAssetReference* reference :
         object.FindAll<BaseAssetReference>(engine::Inactive::Include)) {
        if (reference->NeedLoad()) {
            reference->LoadObject();
        }
    }
    // Styles come last, after the references have been told to load.
    for (TextStyleComponent* style :
         object.FindAll<TextStyleComponent>(engine::Inactive::Include)) {
        style->ApplyStyle();
    }
}

}  // namespace startup
