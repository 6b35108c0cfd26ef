#include "sdk/kit/LinkText.h"

#include "engine/base/Device.h"
#include "engine/base/Text.h"
#include "engine/input/HitTest.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

using engine::Vec2;

FIELDS(LinkText, FIELD_AS(_boundsOffset, "beyond"))
FIELDS(HyperlinkText, FIELD_AS(_links, "links"))
FIELDS(ActionText)

void LinkText::WhenCreated() {
    Label::WhenCreated();
    SetText(text);
}

// Brackets count in pairs, whatever their shape.
void LinkText::SetText(const std::string& newText) {
    std::u16string shown;
    std::vector<int> brackets;
    for (const char16_t letter : engine::ToUtf16(newText)) {
        if (letter == u'[' || letter == u']') {
            brackets.push_back(static_cast<int>(shown.size()));
        } else {
            shown += letter;
        }
    }
    std::vector<TextSpan> links;
    for (std::size_t i = 0; i + 1 < brackets.size(); i += 2) {
        links.push_back({brackets[i], brackets[i + 1]});
    }
    SetText(engine::ToUtf8(shown), std::move(links));
}

void LinkText::SetText(const std::string& newText, std::vector<TextSpan> links) {
    _spans = std::move(links);
    Label::SetText(newText);
}

bool LinkText::Covers(const TextSpan& span, Vec2 place) const {
    const engine::TextLayout& layout = Layout();
    for (const TextSpan::Part& part : span.Parts(layout)) {
        const float top = layout.Caret(part.first).y;
        const Vec2 low = Vec2(part.left, top - layout.CaretHeight()) - _boundsOffset;
        const Vec2 high = Vec2(part.right, top) + _boundsOffset;
        if (place.x > low.x && place.x < high.x && place.y > low.y && place.y < high.y) {
            return true;
        }
    }
    return false;
}

void LinkText::WhenClicked(const engine::Pointer& pointer) {
    const Vec2 place = engine::PlaceOn(*Object().Rect(), pointer.place) - Area().Min();
    for (std::size_t i = 0; i < _spans.size(); ++i) {
        if (Covers(_spans[i], place)) {
            Follow(i);
        }
    }
}

void HyperlinkText::Follow(std::size_t link) {
    if (link < _links.size()) {
        engine::Device::OpenLink(_links[link]);
    }
}

void ActionText::Follow(std::size_t link) {
    if (link < _actions.size()) {
        _actions[link]();
    }
}

}  // namespace sdk
