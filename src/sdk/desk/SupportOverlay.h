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

// One set for all screens: the desk lies wide, as it is drawn.
class SupportOverlayFactory : public ISupportOverlayFactory {
public:
    IOverlay& GetCurrentOverlay() override;

private:
    std::unique_ptr<IOverlay> _overlay;
};

}  // namespace sdk
