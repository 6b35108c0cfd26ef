#include "assets/UISpriteAssetReference.h"

#include "engine/scene/SceneObject.h"

namespace assets {

using engine::Log;
using engine::Picture;

FIELDS(UISpriteAssetReference, asset)

engine::Image* UISpriteAssetReference::Image() {
    if (!m_Image) {
        m_Image = Object().Get<engine::Image>();
    }
    return m_Image;
}

void UISpriteAssetReference::LoadObject() {
    if (!Image()) {
        return Log::Error("{0}: image component is null", Object().Path());
    }
    const Picture* sprite = asset.GetSource();
    if (!sprite) {
        return Log::Error("{0}: sprite is null", Object().Path());
    }
    Image()->picture = sprite->name;
}

void UISpriteAssetReference::LoadObjectAsync() {
    asset.GetSourceAsync([this](const Picture*) { LoadObject(); });
}

void UISpriteAssetReference::Clear() {
    if (Image()) {
        Image()->picture = "";
    }
}

}  // namespace assets
