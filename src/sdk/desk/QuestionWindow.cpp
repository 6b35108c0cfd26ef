/*
 * Builds an answer from its articles and asks whether it helped. SetQuestion removes the elements
 * of the previous answer, makes new ones from the templates, resets the rating and scrolls to the
 * top. Web links are opened here, while links to questions, clicks on pictures and ratings leave
 * as events. _isLikeState holds which of the two looks the rating has.
 */
#include "sdk/desk/QuestionWindow.h"

#include "engine/base/Device.h"
#include "engine/base/Format.h"
#include "engine/canvas/LayoutGroup.h"
#include "sdk/emoji/ActionTextHelper.h"

namespace sdk {

FIELDS(QuestionWindow, FIELD_AS(_title, "title"), FIELD_AS(_questionScroll, "article"),
       FIELD_AS(_articleRoot, "texts"), FIELD_AS(_imagesRoot, "pictures"),
       FIELD_AS(_textElement, "text"), FIELD_AS(_imageElement, "picture"),
       FIELD_AS(_rateRoot, "rate"), FIELD_AS(_likeQuestionButton, "like"),
       FIELD_AS(_dislikeQuestionButton, "dislike"), FIELD_AS(_createTicketButton, "write"),
       FIELD_AS(_likeText, "helped"), FIELD_AS(_dislikeText, "missing"))

void QuestionWindow::WhenCreated() {
    _likeQuestionButton->clicked.Add(this, &QuestionWindow::LikeClick);
    _dislikeQuestionButton->clicked.Add(this, &QuestionWindow::DislikeClick);
}

void QuestionWindow::SetQuestion(EmojiService& emoji, const Question& question,
                                 const Images& images) {
    _title->SetText(question.title);
    CreateArticles(emoji, question, images);
    // A question that has been rated, either way, isn't asked about again.
    _rateRoot->SetActive(!question.IsHelpful.has_value());
    SwitchLikeState(true);
    // The layout must come first: the position is a share of the content's height, which the new
    // elements have just changed.
    engine::LayoutGroup::LayOut(Object());
    _questionScroll->SetPosition(engine::Axis::Vertical, 1);
}

// --- the answer

static std::string GetListMarker(ListType type, std::size_t place) {
    return type == ListType::Number ? engine::Format("{0}. ", place + 1) : "- ";
}

void QuestionWindow::CreateArticles(EmojiService& emoji, const Question& question,
                                    const Images& images) {
    // Texts and pictures lie under different roots, but this one list holds both, so whatever is
    // made for an answer must be added to it to be removed with it.
    for (engine::SceneObject* element : _articlesElements) {
        element->Destroy();
    }
    _articlesElements.clear();
    // Stays hidden until CreateImageElement has a picture to show.
    _imagesRoot->SetActive(false);
    for (const Article& article : question.article) {
        if (article.type == ArticleType::Text) {
            CreateTextElement(emoji, article.text);
        } else if (article.type == ArticleType::Image) {
            CreateImageElement(article, images);
        } else if (article.type == ArticleType::List) {
            // Each item becomes a text element of its own, so links work in lists too. Numbers
            // start at 1, as the marker adds one to the place.
            for (std::size_t i = 0; i < article.list.size(); ++i) {
                CreateTextElement(emoji, GetListMarker(article.listType, i) + article.list[i]);
            }
        }
    }
}

// <a href="not-arrived">words</a>. One that has no end is text like any other.
void QuestionWindow::CreateTextElement(EmojiService& emoji, std::string text) {
    constexpr std::string_view START_TAG = "<a href=\"", END_LINK = "\">", END_TAG = "</a>";
    std::vector<std::function<void()>> actions;
    // In "See " followed by a link to 42 with the words "this", start is 4, address 13, words 15
    // and end 21. The 21 characters from 4 to 24 give way to the new link.
    for (std::size_t start = 0; (start = text.find(START_TAG, start)) != text.npos;) {
        const std::size_t address = start + START_TAG.size();
        const std::size_t words = text.find(END_LINK, address);
        // If the address has no end, npos is passed on, so the one check below covers both missing
        // parts.
        const std::size_t end = words == text.npos ? words : text.find(END_TAG, words);
        if (end == text.npos) {
            break;
        }
        const std::string target = text.substr(address, words - address);
        const std::string link = ActionTextHelper::Link(
            text.substr(words + END_LINK.size(), end - words - END_LINK.size()));
        text.replace(start, end + END_TAG.size() - start, link);
        // Goes on behind the replacement, whose length differs from that of the original, so it
        // isn't searched again.
        start += link.size();
        // One action is added for each link, in the order of the text. The target is copied
        // because a click comes long after this function has returned.
        actions.push_back([this, target] {
            if (target.starts_with("http://") || target.starts_with("https://")) {
                engine::Device::OpenLink(target);
            } else {
                LinkClickEvent(target);
            }
        });
    }
    engine::SceneObject& element = _textElement->Make(_articleRoot);
    element.Need<ActionTextHelper>().SetData(emoji, std::move(actions), text);
    _articlesElements.push_back(&element);
}

void QuestionWindow::CreateImageElement(const Article& article, const Images& images) {
    Pictures pictures;
    for (const std::string& address : article.images) {
        // A picture that didn't arrive is left out. If none did, the article gets no element.
        if (const auto image = images.find(address); image != images.end()) {
            pictures.push_back(image->second);
        }
    }
    if (pictures.empty()) {
        return;
    }
    _imagesRoot->SetActive(true);
    engine::SceneObject& element = _imageElement->Make(_imagesRoot);
    auto& row = *element.Find<ImagesScrollHelper>();
    row.SetData(pictures);
    // A click hands over all pictures of the row, not just the one seen, from a copy that the
    // handler owns.
    row.clicked.Add(this, [this, pictures] { OpenImageEvent(pictures); });
    _articlesElements.push_back(&element);
}

// --- whether it helped

void QuestionWindow::LikeClick() {
    _rateRoot->SetActive(false);
    EvaluateQuestionEvent(true);
}

// Pressed again, it takes that back.
void QuestionWindow::DislikeClick() {
    // The first press turns true into false, sends the rating and offers to write a letter. The
    // second only brings back the first look and sends nothing.
    SwitchLikeState(!_isLikeState);
    if (!_isLikeState) {
        EvaluateQuestionEvent(false);
    }
}

// The dislike button isn't touched here, so it can be pressed in both looks.
void QuestionWindow::SwitchLikeState(bool isLike) {
    _isLikeState = isLike;
    _likeText->SetActive(isLike);
    _likeQuestionButton->Object().SetActive(isLike);
    _dislikeText->SetActive(!isLike);
    _createTicketButton->Object().SetActive(!isLike);
}

}  // namespace sdk
