#pragma once

#include <string>

#include "engine/canvas/RawImage.h"
#include "sdk/kit/AnimatedElement.h"
#include "sdk/requests/LoadImageRequest.h"

namespace sdk {

// The icon of a game, which appears when it has come from the web.
class ApplicationIconView : public AnimatedElement {
    REFLECTED(AnimatedElement)
    engine::Ref<engine::RawImage> _image;

    void SetIconUrl(const std::string& url);  // may be empty

private:
    void OnTextureLoaded(const LoadImageResponse& icon);

    std::string _iconUrl;
};

}  // namespace sdk
