#pragma once

#include "engine/motion/Sequence.h"
#include "rewards/chests/UIChest.h"

namespace rewards {

// What is in it comes out, gathers beside it and flies on to where it is counted.
class UISendingChest : public UIChest {
    REFLECTED(UIChest)

    engine::Ref<engine::SceneObject> m_TooltipPosition;
    engine::Ref<engine::SceneObject> m_ProductsRoot;  // below it they fly
    engine::Ref<engine::SceneObject> m_SpawnPosition;
    engine::Refs<engine::SceneObject> m_Placements;
    float startMoveDuration = 0.3f;  // seconds to those
    float endMoveDuration = 1;       // ... and on

    ChestEvent OnSendStart;
    ChestEvent OnSendComplete;

    virtual void SendRewards();

protected:
    virtual void StartSend() { OnSendStart(*this); }
    virtual void CompleteSend() { OnSendComplete(*this); }

private:
    engine::Sequence FlightOf(const game::Product& product, engine::SceneObject& view,
                              std::size_t number) const;

    engine::Sequence sequence;
};

}  // namespace rewards
