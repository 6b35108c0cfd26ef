#pragma once

#include <vector>

#include "engine/canvas/ScrollView.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "sdk/desk/SupportButton.h"

namespace sdk {

// Beside a scroll view: a list of the desk. Its rows are made once, and filled anew each time.
//
//     list: ScrollView content rows, fill
//       + SupportList row parts/DeskQuestion, rows rows
//       rows: VerticalLayout spacing 16, at top, across 0, pivot top
//         + ContentFitter Height
class SupportList : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Template> _buttonPrefab;
    engine::Ref<engine::SceneObject> _contentRoot;

    engine::Event<std::string> selected;  // with the row's id

    void CreateList(EmojiService& emoji, const SupportRows& data);

    // Leaves those in which the text stands, and says how many they are.
    int Search(const std::string& text);

    engine::ScrollView& Scroll() const { return Object().Need<engine::ScrollView>(); }
    // 1 is the top, 0 the end.
    void SetNormalizedPosition(float position);

private:
    std::vector<engine::Ref<SupportButton>> _buttonsPool;  // the first ones are shown
    std::size_t _activeButtons = 0;
};

}  // namespace sdk
