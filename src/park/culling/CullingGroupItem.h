#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "park/culling/CullingManager.h"

namespace park {

// Its object is on as long as its group is seen.
class CullingGroupItem : public engine::Component, public ICullingItem {
    REFLECTED(engine::Component)
    std::string groupName;

    void EnableCulling();
    void DisableCulling();  // it stays on

    void SetActive(bool value) override;
    void WhenStarted() override { EnableCulling(); }
};

// A large picture also gives its memory back meanwhile.
class CullingGroupItemWithUnload : public CullingGroupItem {
    REFLECTED(CullingGroupItem)
    engine::Ref<engine::SpriteRenderer> renderer;  // unless told, its object's own

    void SetActive(bool value) override;
};

}  // namespace park
