/*
 * Lets an object join the culling group of its name when it starts, after which the group switches
 * it through SetActive. The variant with a picture also unloads the image when it is switched off.
 */
#include "park/culling/CullingGroupItem.h"

#include "engine/draw/Picture.h"
#include "engine/scene/SceneObject.h"

namespace park {

FIELDS(CullingGroupItem, groupName)
FIELDS(CullingGroupItemWithUnload, renderer)

void CullingGroupItem::EnableCulling() {
    if (CullingManager* manager = CullingManager::Instance()) {
        manager->Add(*this, groupName);
    }
}

void CullingGroupItem::DisableCulling() {
    if (CullingManager* manager = CullingManager::Instance()) {
        manager->Remove(*this, groupName);
    }
}

void CullingGroupItem::SetActive(bool value) {
    Object().SetActive(value);
}

// It is made again as soon as it is drawn.
void CullingGroupItemWithUnload::SetActive(bool value) {
    CullingGroupItem::SetActive(value);
    const auto* shown = renderer ? renderer.Get() : Object().Get<engine::SpriteRenderer>();
    const engine::Picture* picture = shown ? engine::Pictures::Find(shown->picture) : nullptr;
    // The object is off by now, and switching it on loads nothing here. A renderer whose picture
    // isn't found has nothing to unload.
    if (!value && picture) {
        engine::ImageTable::Unload(picture->image);
    }
}

}  // namespace park
