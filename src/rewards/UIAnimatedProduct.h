#pragma once

#include <functional>

#include "engine/motion/Animator.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/Routine.h"
#include "game/products/Product.h"
#include "game/products/UIBaseProduct.h"

namespace rewards {

// A closed gift. Tapped, it opens, shows what was in it and lets that fly to its counter.
class UIAnimatedProduct : public engine::Component {
    REFLECTED(engine::Component)

    static constexpr const char* OPEN_GIFT_ANIMATION = "Open";
    static constexpr const char* CLOSE_GIFT_ANIMATION = "Close";
    static constexpr float START_TWEEN_DURATION = 1;  // seconds
    static constexpr float FLY_TO_POINT_DURATION = 0.666f;
    static constexpr float FLY_TO_POINT_DELAY = 0.1f;

    engine::Ref<engine::Animator> animController;
    engine::Ref<engine::SceneObject> showPosition;
    engine::Ref<engine::SceneObject> spawnPosition;
    std::function<void(UIAnimatedProduct&)> callback;  // when what was in it begins to fly
    engine::Ref<game::Product> Origin;

    game::UIBaseProduct* Gift() const { return gift; }
    bool IsPlaying() const { return m_IsPlaying; }

    void OnGiftClick();
    engine::Routine PlayAnimation();

    virtual engine::Routine SendGiftStart();
    virtual engine::Routine SendGiftEnd();
    virtual engine::Routine OpenGift();
    virtual void CloseGift();
    virtual void Spawn();
    virtual void Clear();

    void WhenDisabled() override { m_IsPlaying = false; }

protected:
    engine::Sequence sequence;

private:
    engine::Ref<game::UIBaseProduct> gift;
    bool m_IsPlaying = false;
};

}  // namespace rewards
