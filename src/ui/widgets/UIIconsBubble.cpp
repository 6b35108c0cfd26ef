#include "ui/widgets/UIIconsBubble.h"

#include "engine/draw/Picture.h"

namespace ui {

FIELDS(UIIconsBubble, icons)

void UIIconsBubble::SetData(const std::string& text) {
    constexpr const char* Between = ",.!?;: ";
    std::size_t at = 0;
    for (engine::Image* icon : icons) {
        at = text.find_first_not_of(Between, at);
        std::size_t end = at == text.npos ? at : text.find_first_of(Between, at);
        std::string picture =
            at == text.npos ? "" : "shared:ui/bubble-" + text.substr(at, end - at);
        at = end;
        bool isThere = !picture.empty() && engine::Pictures::Find(picture);
        icon->picture = isThere ? picture : "";
        icon->Object().SetActive(isThere);
    }
}

}  // namespace ui
