/*
 * Makes the desk's overlay on the first request and hands out the same one afterwards, with view
 * names looked up below "windows/support/".
 */
#include "sdk/desk/SupportOverlay.h"

#include "sdk/kit/OverlayImpl.h"

namespace sdk {

namespace {

class SupportFiles : public IResourceMapper {
public:
    std::string GetResourcePath(const std::string& viewName) const override {
        return "windows/support/" + viewName;
    }
};

}  // namespace

IOverlay& SupportOverlayFactory::GetCurrentOverlay() {
    if (!_overlay) {
        _overlay = std::make_unique<OverlayImpl>(std::make_unique<SupportFiles>());
    }
    return *_overlay;
}

}  // namespace sdk
