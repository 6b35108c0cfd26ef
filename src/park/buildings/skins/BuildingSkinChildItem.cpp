#include "park/buildings/skins/BuildingSkinChildItem.h"

namespace park {

FIELDS(BuildingSkinChildItem)

void BuildingSkinChildItem::CollectChilds() {
    childs.clear();
    for (const auto& child : Object().Children()) {
        childs.emplace_back(child.get());
    }
    childCount = static_cast<int>(childs.size());
}

// One that was never switched on hasn't started, and looks for them now.
void BuildingSkinChildItem::SetSkin(bool value, BuildingTransitionType) {
    if (childs.empty()) {
        CollectChilds();
    }
    for (engine::SceneObject* child : childs) {
        child->SetActive(value);
    }
}

void BuildingSkinChildItem::CompleteTween() {
    if (tween.IsPlaying()) {
        tween.Complete();
    }
}

}  // namespace park
