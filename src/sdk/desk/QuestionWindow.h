#pragma once

#include <map>
#include <string>

#include "sdk/desk/BaseFaqListWindow.h"
#include "sdk/desk/ImagesScrollHelper.h"

namespace sdk {

// An answer, and whether it helped.
class QuestionWindow : public BaseFaqListWindow {
    REFLECTED(BaseFaqListWindow)
    using Images = std::map<std::string, engine::ImageId>;  // those that came, by their address

    engine::Ref<engine::Label> _title;
    engine::Ref<engine::ScrollView> _questionScroll;
    engine::Ref<engine::SceneObject> _articleRoot;  // its texts
    engine::Ref<engine::SceneObject> _imagesRoot;   // its pictures, beside them
    engine::Ref<engine::Template> _textElement;
    engine::Ref<engine::Template> _imageElement;

    engine::Ref<engine::SceneObject> _rateRoot;  // until the player has said so
    engine::Ref<engine::Button> _likeQuestionButton;
    engine::Ref<engine::Button> _dislikeQuestionButton;
    engine::Ref<engine::Button> _createTicketButton;  // in place of "yes" after a "no"
    engine::Ref<engine::SceneObject> _likeText;
    engine::Ref<engine::SceneObject> _dislikeText;

    engine::Event<bool> EvaluateQuestionEvent;  // it helped
    engine::Event<std::string> LinkClickEvent;  // to a question, by its id
    engine::Event<Pictures> OpenImageEvent;
    engine::Event<>& CreateNewTicketEvent() { return _createTicketButton->clicked; }

    void SetQuestion(EmojiService& emoji, const Question& question, const Images& images);

    void WhenCreated() override;

private:
    void CreateArticles(EmojiService& emoji, const Question& question, const Images& images);
    void CreateTextElement(EmojiService& emoji, std::string text);
    void CreateImageElement(const Article& article, const Images& images);

    void LikeClick();
    void DislikeClick();
    void SwitchLikeState(bool isLike);

    engine::Refs<engine::SceneObject> _articlesElements;
    bool _isLikeState = true;
};

}  // namespace sdk
