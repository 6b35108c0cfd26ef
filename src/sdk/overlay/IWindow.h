#pragma once

#include "engine/base/Event.h"
#include "sdk/requests/Promise.h"

namespace sdk {

// A window of the SDK.
class IWindow {
public:
    virtual ~IWindow() = default;
    virtual void Open() = 0;
    virtual void Close() = 0;
    virtual void ForceClose() = 0;  // without its animation
    virtual IPromise GetOpenAnimationPromise() = 0;
    virtual IPromise GetDisablePromise() = 0;  // it has closed and is switched off
};

// ... and the one in which the others lie.
class ICanvasWindow : public virtual IWindow {
public:
    virtual engine::Event<>& QuitButtonClickEvent() = 0;
    virtual engine::Event<>& EcsapeButtonClickEvent() = 0;

    // It covers all while the player is busy with another program, and gives that up.
    virtual engine::Event<>& OverlayButtonClickEvent() = 0;
    virtual void UpdateOverlayButtonVisibility(bool visible) = 0;

    virtual void UpdateBlackScreenVisibility(bool visible) = 0;
    virtual void RebuildByHeader(float height) = 0;
};

}  // namespace sdk
