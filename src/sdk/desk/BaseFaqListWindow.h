#pragma once

#include "sdk/desk/BaseSupportListWindow.h"

namespace sdk {

// ... and in which one can search all questions. What is found takes the place of everything else.
class BaseFaqListWindow : public BaseSupportListWindow {
    REFLECTED(BaseSupportListWindow)
    engine::Ref<engine::SceneObject> _content;      // while nobody searches
    engine::Ref<engine::SceneObject> _resultPanel;  // while somebody does
    engine::Ref<engine::Label> _resultText;         // how many are found
    engine::Ref<SupportList> _searchList;
    engine::Ref<engine::SceneObject> _askQuestionPanel;  // nothing is found
    engine::Ref<engine::Button> _askQuestionButton;
    // How far the found questions have moved up when the search makes room for them, and how far
    // when it comes back.
    float _maximalZone = 0;
    float _minimalZone = 0;

    engine::Event<std::string>& SearchElementSelectEvent() { return _searchList->selected; }
    engine::Event<>& AskQuestionEvent() { return _askQuestionButton->clicked; }
    engine::Event<bool> ScrollChangeStateEvent;  // the search makes room, or comes back

    void SetQuestionIds(EmojiService& emoji, const SupportRows& questions);
    void SearchText(std::string text);

    void Open() override;
    void WhenCreated() override;

private:
    void OnScroll(engine::Vec2 position);

    bool _isMinimizeState = false;
};

}  // namespace sdk
