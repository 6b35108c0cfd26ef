#pragma once

#include <vector>

#include "engine/draw/ImageTable.h"
#include "engine/scene/Template.h"
#include "ui/toolkit/UIScrollRect.h"

namespace sdk {

using Pictures = std::vector<engine::ImageId>;

// Pictures side by side, one of which is seen, and a dot for each of them. It lies on their row.
class ImagesScrollHelper : public ui::UIScrollRect {
    REFLECTED(ui::UIScrollRect)
    engine::Ref<engine::Template> _page;
    engine::Ref<engine::Template> _toggle;
    engine::Ref<engine::SceneObject> _toggleRoot;
    // Becomes as high as the first picture wants. Without it, they fit into the room that is there.
    engine::Ref<engine::RectTransform> _scrollView;

    engine::Event<> clicked;

    void SetData(const Pictures& images);

    // One that goes up or down is for what lies around it.
    bool WantsDrag(const engine::Pointer& pointer) const override;

private:
    void AddPage(engine::ImageId image, int place);

    engine::Refs<engine::SceneObject> _images;
};

}  // namespace sdk
