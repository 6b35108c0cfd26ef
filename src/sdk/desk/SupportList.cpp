/*
 * Shows rows of data in buttons that it keeps and reuses. CreateList fills the pool and passes
 * clicks on through selected. Search then hides and shows the filled rows, and both end at the top
 * of the list.
 */
#include "sdk/desk/SupportList.h"

#include "engine/canvas/LayoutGroup.h"

namespace sdk {

FIELDS(SupportList, FIELD_AS(_buttonPrefab, "row"), FIELD_AS(_contentRoot, "rows"))

void SupportList::CreateList(EmojiService& emoji, const SupportRows& data) {
    // The pool never shrinks: after 5 rows and then 3, the last 2 buttons are just hidden.
    while (_buttonsPool.size() < data.size()) {
        _buttonsPool.push_back(&_buttonPrefab->Make(_contentRoot).Need<SupportButton>());
    }
    // Search must stop at this count, or hidden buttons with old data could come back.
    _activeButtons = data.size();
    for (std::size_t i = 0; i < _buttonsPool.size(); ++i) {
        _buttonsPool[i]->Object().SetActive(i < data.size());
        if (i < data.size()) {
            _buttonsPool[i]->Object().SetName(data[i].id);
            _buttonsPool[i]->SetData(emoji, data[i], [this](std::string id) { selected(id); });
        }
    }
    SetNormalizedPosition(1);
}

int SupportList::Search(const std::string& text) {
    int found = 0;
    for (std::size_t i = 0; i < _activeButtons; ++i) {
        found += _buttonsPool[i]->SetActiveByText(text);
    }
    SetNormalizedPosition(1);
    return found;
}

void SupportList::SetNormalizedPosition(float position) {
    engine::LayoutGroup::LayOut(*_contentRoot);
    Scroll().SetPosition(engine::Axis::Vertical, position);
}

}  // namespace sdk
