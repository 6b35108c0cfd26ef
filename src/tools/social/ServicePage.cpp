#include "tools/social/ServicePage.h"

#include "engine/canvas/Canvas.h"
#include "engine/draw/Display.h"
#include "engine/input/Input.h"

namespace tools {

FIELDS(ServicePage)
METHODS(ServicePage, Cancel)

void ServicePage::Cancel() {
    Object().Destroy();
}

void ServicePage::WhenCreated() {
    engine::Input::WantBackKey(*this);
}

bool ServicePage::WhenBackKeyPressed() {
    Cancel();
    return true;
}

void ServicePage::EachStep() {
    auto& canvas = Object().Need<engine::Canvas>();
    const engine::Vec2 screen = engine::Display::Size();
    const bool isNarrow = screen.x * canvas.reference.y < screen.y * canvas.reference.x;
    canvas.match = isNarrow ? 0 : 1;
}

}  // namespace tools
