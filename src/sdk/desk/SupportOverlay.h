#pragma once

#include <memory>

#include "sdk/overlay/IKorvaneIdOverlay.h"

namespace sdk {

// Has the windows of the support desk.
class ISupportOverlayFactory {
public:
    virtual ~ISupportOverlayFactory() = default;
    virtual IOverlay& GetCurrentOverlay() = 0;
};

// One set for all screens: each window says itself what is different while it stands upright.
class SupportOverlayFactory : public ISupportOverlayFactory {
public:
    IOverlay& GetCurrentOverlay() override;

private:
    std::unique_ptr<IOverlay> _overlay;
};

}  // namespace sdk
