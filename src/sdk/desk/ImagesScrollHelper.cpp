#include "sdk/desk/ImagesScrollHelper.h"

#include <algorithm>
#include <cmath>

#include "engine/canvas/Button.h"
#include "engine/canvas/RawImage.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

using engine::Vec2;

FIELDS(ImagesScrollHelper, FIELD_AS(_page, "page"), FIELD_AS(_toggle, "dot"),
       FIELD_AS(_toggleRoot, "dotRow"), FIELD_AS(_scrollView, "frame"))

void ImagesScrollHelper::SetData(const Pictures& images) {
    for (engine::SceneObject* page : _images) {
        page->Destroy();
    }
    _images.clear();
    if (_scrollView && !images.empty()) {
        const Vec2 first = engine::ImageTable::Get(images.front()).size;
        _scrollView->SetSize(engine::Axis::Vertical, _scrollView->Size().x * first.y / first.x);
    }
    for (const engine::ImageId image : images) {
        AddPage(image, static_cast<int>(_images.size()));
    }
    while (dots.size() < images.size()) {
        dots.push_back(&_toggle->Make(_toggleRoot).Need<ui::UIScrollRectPageDot>());
    }
    Init();
}

void ImagesScrollHelper::AddPage(engine::ImageId image, int place) {
    const Vec2 room = Object().Rect()->Size();
    const Vec2 size = engine::ImageTable::Get(image).size;
    engine::SceneObject& page = _page->Make(&Object());
    page.Need<engine::RawImage>().image = image;
    page.Rect()->SetSize(size * std::min(room.x / size.x, room.y / size.y));
    page.Rect()->SetAnchoredPosition({room.x * static_cast<float>(place), 0});
    page.Need<engine::Button>().clicked.Add(this, [this] { clicked(); });
    _images.push_back(&page);
}

bool ImagesScrollHelper::WantsDrag(const engine::Pointer& pointer) const {
    const Vec2 way = pointer.place - pointer.pressedPlace;
    return size > 1 && std::abs(way.x) > std::abs(way.y);
}

}  // namespace sdk
