/*
 * Changes looks through skin components, which bring their own coming and going, instead of just
 * turning objects on and off. The plain class tells every component at each change. The
 * customizable one also remembers the last skin and state, to tell a repeated look from a new one
 * and to clear away what an earlier change left behind. ForceUpdateSkin sets that memory too, so
 * the next UpdateSkin compares with what is really shown.
 */
#include "park/buildings/BuildingSmartGameObject.h"

#include "park/buildings/skins/BuildingSkinChildItem.h"

namespace park {

FIELDS(BuildingSmartGameObject, buildingSkinComponents)
FIELDS(BuildingSmartCustomizableGameObject)

void BuildingSmartGameObject::ForceUpdateSkin(const std::string& skinName, BuildingTransitionType) {
    for (BuildingSkinComponent* skin : buildingSkinComponents) {
        skin->ForceSetSkin(skin->Object().Name() == skinName);
    }
}

void BuildingSmartGameObject::UpdateSkin(const std::string& skinName, BuildingTransitionType type) {
    for (BuildingSkinComponent* skin : buildingSkinComponents) {
        const bool chosen = skin->Object().Name() == skinName;
        // None means at once, so the component is forced and gets no type to animate by.
        if (type == BuildingTransitionType::None) {
            skin->ForceSetSkin(chosen);
        } else {
            skin->SetSkin(chosen, type);
        }
        if (chosen) {
            UpdateByState(skin->Object());
        }
    }
    FollowChange(skinName, type);
}

void BuildingSmartCustomizableGameObject::ForceUpdateSkin(const std::string& skinName,
                                                          BuildingTransitionType type) {
    BuildingSmartGameObject::ForceUpdateSkin(skinName, type);
    lastSkinName = skinName;
    lastState = Parent()->CurrentState();
}

// What stands there already comes again only where the player may choose the same look twice.
// Otherwise just its state may have changed.
void BuildingSmartCustomizableGameObject::UpdateSkin(const std::string& skinName,
                                                     BuildingTransitionType type) {
    if (type != BuildingTransitionType::FreeCustomization && skinName == lastSkinName) {
        for (BuildingSkinComponent* skin : buildingSkinComponents) {
            if (skin->Object().Name() == skinName) {
                UpdateByState(skin->Object());
            }
        }
        // The exchange stores the new state and yields the old one. Going from Building to
        // WaitingForButton therefore calls FollowChange once, and a second call in the same state
        // does not.
        const Building::State before = std::exchange(lastState, Parent()->CurrentState());
        if (lastState != before) {
            FollowChange(skinName, type);
        }
        return;
    }
    // Tweens still running from the last change are brought to their end before the skins are told
    // of the next.
    for (engine::SceneObject* holder : goTransitions) {
        if (auto* children = holder->Get<BuildingSkinChildItem>()) {
            children->CompleteTween();
        }
    }
    for (BuildingSkinComponent* skin : buildingSkinComponents) {
        const std::string& name = skin->Object().Name();
        skin->SetSkin(name == skinName, type);
        if (name == skinName) {
            // With B shown last and C chosen, C comes and B stays active so that it can leave in
            // its own way, while A, from a change before, is turned off at once even if it was
            // still leaving.
            UpdateByState(skin->Object());
        } else if (name != lastSkinName) {
            skin->Object().SetActive(false);
        }
    }
    FollowChange(skinName, type);
    // Written only now, because the loop above needs the former name.
    lastSkinName = skinName;
    lastState = Parent()->CurrentState();
}

}  // namespace park
