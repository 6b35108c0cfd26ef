#include "assets/spare/AssetReferenceUtils.h"

#include "assets/BaseAssetReference.h"
#include "assets/spare/TextStyleComponent.h"
#include "engine/scene/SceneObject.h"

namespace assets {

void AssetReferenceUtils::LoadAssets(engine::SceneObject& object) {
    for (BaseAssetReference* reference :
         object.FindAll<BaseAssetReference>(engine::Inactive::Include)) {
        if (reference->NeedLoad()) {
            reference->LoadObject();
        }
    }
    for (TextStyleComponent* style :
         object.FindAll<TextStyleComponent>(engine::Inactive::Include)) {
        style->ApplyStyle();
    }
}

}  // namespace assets
