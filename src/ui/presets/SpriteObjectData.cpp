#include "ui/presets/SpriteObjectData.h"

#include "engine/scene/SceneObject.h"

namespace ui {

using assets::UISpriteAssetReference;
using engine::Image;

NAMES(ImageType, Simple, Sliced, Tiled, Filled)
FIELDS(SpriteObjectData, id, spriteReference, color, imageType, fillMethod, preserveAspect,
       position)

void SpriteObjectData::CopySpriteReferenceFromData(UISpriteAssetReference& reference) const {
    reference.Object().SetName(id);
    reference.asset = spriteReference;
    if (Image* image = reference.Image()) {
        image->colour = color;
        image->tiled = imageType == ImageType::Tiled;
        image->fillMethod = fillMethod;
        image->keepShape = preserveAspect;
    }
}

void SpriteObjectData::CopyDataFromSpriteReference(UISpriteAssetReference& reference) {
    id = reference.Object().Name();
    spriteReference = reference.asset;
    if (Image* image = reference.Image()) {
        color = image->colour;
        imageType = image->tiled        ? ImageType::Tiled
                    : image->filled < 1 ? ImageType::Filled
                                        : ImageType::Simple;
        fillMethod = image->fillMethod;
        preserveAspect = image->keepShape;
    }
}

void SpriteObjectData::Show(UISpriteAssetReference& reference) const {
    CopySpriteReferenceFromData(reference);
    if (reference.NeedLoad()) {
        position.CopyRectTranformFromData(reference.Object().Rect());
        reference.LoadObject();
    }
}

}  // namespace ui
