#include "engine/scene/Template.h"
#include "ui/windows/ReferenceWindow.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

// A window of a bundle that is there from the start.
class DirectReferenceWindow : public ReferenceWindow {
    REFLECTED(ReferenceWindow)
    engine::Ref<engine::Template> asset;

    UIBaseWindow* GetSource() const override { return UIBaseWindow::In(asset); }
};

FIELDS(DirectReferenceWindow, asset)

}  // namespace ui
