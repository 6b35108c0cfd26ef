#pragma once

#include "sdk/desk/ImagesScrollHelper.h"
#include "sdk/kit/ServiceWindows.h"

namespace sdk {

// Shows the pictures of an answer as large as the screen allows.
class ImageWindow : public ServiceWindow {
    REFLECTED(ServiceWindow)
    engine::Ref<ImagesScrollHelper> _imagesScrollHelper;

    void SetSprites(const Pictures& images) { _imagesScrollHelper->SetData(images); }

    void WhenCreated() override;
};

}  // namespace sdk
