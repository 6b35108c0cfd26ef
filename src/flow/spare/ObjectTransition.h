#pragma once

#include <functional>

#include "engine/draw/Visual.h"

namespace flow {

// How an object of the park comes and goes. Whoever wants to know gets a call at the end.
class ObjectTransition : public engine::Component {
    REFLECTED(engine::Component)

    virtual void AnimateStart(std::function<void()> finished) {
        m_OnAnimateStartFinish = std::move(finished);
    }
    virtual void AnimateDestroy(std::function<void()> finished) {
        m_OnAnimateDestroyFinish = std::move(finished);
    }

protected:
    std::function<void()> m_OnAnimateStartFinish;
    std::function<void()> m_OnAnimateDestroyFinish;
};

class FadeObjectTransition : public ObjectTransition {
    REFLECTED(ObjectTransition)
    float duration = 1;                        // seconds
    engine::Ref<engine::Visual> meshRenderer;  // unless told, that on its object

    void AnimateStart(std::function<void()> finished) override;
    void AnimateDestroy(std::function<void()> finished) override;
    void Show(int shown);  // 1 fades in, 0 out
};

}  // namespace flow
