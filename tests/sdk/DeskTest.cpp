#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Clock.h"
#include "engine/base/Device.h"
#include "engine/scene/World.h"
#include "sdk/desk/FaqListWindow.h"
#include "sdk/desk/NotificationWindow.h"
#include "sdk/desk/QuestionWindow.h"
#include "sdk/emoji/ActionTextHelper.h"
#include "sdk/kit/LinkText.h"
#include "sdk/kit/LocalizationManager.h"
#include "sdk/spare/ScrollRectNested.h"

namespace sdk {

// The windows of the support desk, without its server.
class DeskTest : public testing::Test {
protected:
    DeskTest() { assets::AssetBundlesLoader::LoadShippedBundles(); }

    template <class W>
    W& Make(const std::string& file) {
        return engine::Assets::Get<engine::Template>("windows/support/" + file)
            ->Make()
            .template Need<W>();
    }

    engine::World world;
    EmojiService emoji;
};

TEST_F(DeskTest, FindsQuestionsByWordsOfEveryLanguage) {
    Topic topic;
    for (const auto& [title, keywords] :
         {std::pair("Password reset", "passcode, login"), std::pair("Öffne das Tor", "schlüssel"),
          std::pair("Ещё один вопрос", "ЗВЁЗДЫ")}) {
        topic.questions.push_back({.id = title, .title = title, .keywords = keywords});
    }
    SupportRows rows;
    for (const Question& question : topic.questions) {
        rows.push_back(SupportRow::Of(question));
    }
    auto& window = Make<TopicWindow>("Topic");
    window.SetTopic(emoji, topic);
    window.SetQuestionIds(emoji, rows);
    window.Open();
    EXPECT_TRUE(window._content->IsOn());
    for (const auto& [text, found] :
         {std::pair("PASS", "1 found"), std::pair("passcode", "1 found"),
          std::pair("reset pass", "0 found"), std::pair("öFFNE", "1 found"),
          std::pair("SCHLÜSSEL", "1 found"), std::pair("еще", "1 found"),
          std::pair("звезды ", "1 found"), std::pair("e", "2 found")}) {
        window.SearchText(text);
        EXPECT_EQ(window._resultText->text, found) << text;
        EXPECT_EQ(window._askQuestionPanel->IsOn(), std::string(found) == "0 found") << text;
        EXPECT_FALSE(window._content->IsOn());
    }
    window.SearchText(" ");
    EXPECT_TRUE(window._content->IsOn());
    EXPECT_FALSE(window._resultPanel->IsOn());
}

TEST_F(DeskTest, TellsTheDayWhereThePlayerIs) {
    constexpr std::int64_t Noon = 1772712000;  // on 5 March 2026, in UTC
    constexpr std::int64_t Hour = 3600;
    engine::Clock::UseVirtual(Noon, 2 * Hour);
    for (const auto& [hoursAgo, text] :
         {std::pair(0, "Today 14:00"), std::pair(14, "Today 00:00"),
          std::pair(15, "Yesterday 23:00"), std::pair(39, "3 March, 23:00"),
          std::pair(24 * 64, "31 December, 14:00")}) {
        EXPECT_EQ(SupportButton::GetDateText((Noon - hoursAgo * Hour) * 1000), text);
    }
    LocalizationManager::Instance().UpdateLanguage("zh_cn");
    EXPECT_EQ(SupportButton::GetDateText((Noon - 39 * Hour) * 1000), "3月3日 23:00");
    engine::Clock::UseMachine();
}

TEST_F(DeskTest, ShowsAnAnswerAsItWasWritten) {
    auto& window = Make<QuestionWindow>("Question");
    std::string opened;
    engine::Device::SetLinkOpener([&](const std::string& link) { opened += link; });
    window.LinkClickEvent.Add(&window, [&](std::string id) { opened += "question " + id; });
    Question question;
    question.title = "[Why] <b>?";
    question.article = {
        {.text = R"(See [this] <b> <a href="two">page</a>, <a href="https://a.org/?b">that</a>)"
                 R"( or <a href="file:///etc">those</a> <a href="x">)"},
        {.type = ArticleType::List, .list = {"one", "two"}, .listType = ListType::Number},
        {.type = ArticleType::List, .list = {"dash"}},
        {.type = ArticleType::Title, .text = "nobody sees it"},
        {.type = ArticleType::Image, .images = {"http://a/missing.png"}},
    };
    window.Open();
    window.SetQuestion(emoji, question, {});
    std::string shown;
    std::vector<ActionText*> texts = window._articleRoot->FindAll<ActionText>();
    for (const ActionText* text : texts) {
        shown += text->text + "\n";
    }
    EXPECT_EQ(shown, "See [this] <b> page, that or those <a href=\"x\">\n1. one\n2. two\n- dash\n");
    EXPECT_FALSE(window._imagesRoot->IsOn());

    for (const char* word : {"page", "that", "those"}) {
        const ActionText& text = *texts[0];
        const auto unit = static_cast<int>(text.text.find(word)) + 1;
        const engine::Vec2 place = text.Layout().Caret(unit) -
                                   engine::Vec2(0, text.Layout().CaretHeight() / 2) +
                                   text.Area().Min();
        const engine::Vec3 onScreen = text.Object().ToWorld().Point({place.x, place.y, 0});
        texts[0]->WhenClicked({.place = onScreen.Flat()});
    }
    EXPECT_EQ(opened, "question twohttps://a.org/?bquestion file:///etc");
    engine::Device::SetLinkOpener(nullptr);
}

TEST_F(DeskTest, AsksWhatIsMissingAfterANo) {
    auto& window = Make<QuestionWindow>("Question");
    std::string told;
    window.EvaluateQuestionEvent.Add(&window,
                                     [&](bool isHelpful) { told += isHelpful ? "+" : "-"; });
    window.CreateNewTicketEvent().Add(&window, [&] { told += "letter"; });
    window.SetQuestion(emoji, {}, {});
    window._dislikeQuestionButton->Click();
    window._createTicketButton->Click();
    window._dislikeQuestionButton->Click();
    EXPECT_EQ(told, "-letter");
    EXPECT_TRUE(window._rateRoot->IsOn());
    window._likeQuestionButton->Click();
    EXPECT_EQ(told, "-letter+");
    EXPECT_FALSE(window._rateRoot->IsOn());
    Question voted;
    voted.IsHelpful = false;
    window.SetQuestion(emoji, {}, {});
    EXPECT_TRUE(window._rateRoot->IsOn());
    window.SetQuestion(emoji, voted, {});
    EXPECT_FALSE(window._rateRoot->IsOn());
}

TEST_F(DeskTest, SaysWhyTheServerCantBeReached) {
    auto& window = Make<NotificationWindow>("Notification");
    const std::string offline = "No connection. Please try again when you are online.";
    for (const auto& [code, message, text] :
         {std::tuple(0, "", offline), std::tuple(0, "it took too long", offline),
          std::tuple(0, "Request timeout",
                     std::string("That takes too long. Please try again in a moment.")),
          std::tuple(302, "Moved", std::string("Moved"))}) {
        window.SetData(code, message);
        EXPECT_EQ(window._text->text, text) << code << message;
    }
    window.SetData(ServerOutcome::Failed(503));
    EXPECT_THAT(window._text->text, testing::StartsWith("[503] Nobody"));
    window.SetData(ServerOutcome::Refused({404, "gone"}, 500));
    EXPECT_THAT(window._text->text, testing::StartsWith("[404] That didn't"));
}

// The inner list is at its end: the outer one goes on, until the finger turns back.
TEST_F(DeskTest, HandsADragToTheListAroundIt) {
    auto makePlace = [&](engine::SceneObject* parent, float content) -> engine::SceneObject& {
        engine::SceneObject& list = world.Create("list", parent);
        list.GetOrAdd<engine::RectTransform>().SetSize({100, 100});
        world.Create("content", &list).GetOrAdd<engine::RectTransform>().SetSize({100, content});
        return list;
    };
    auto& outer = makePlace(nullptr, 300).Add<engine::ScrollView>();
    engine::RectTransform* around = outer.content;
    auto& inner = makePlace(&around->Object(), 200).Add<ScrollRectNested>();
    engine::RectTransform* within = inner.content;
    outer.SetPosition(engine::Axis::Vertical, 1);
    inner.SetPosition(engine::Axis::Vertical, 1);
    inner._parentScrollRect = &outer;
    const float start = around->AnchoredPosition().y;
    engine::Pointer finger{.place = {50, 0}};
    inner.WhenDragBegins(finger);
    auto move = [&](float way) {
        finger.place.y += way;
        finger.motion = {0, way};
        inner.WhenDragged(finger);
    };
    move(100);
    EXPECT_EQ(around->AnchoredPosition().y, start);
    const float end = within->AnchoredPosition().y;
    move(30);
    move(30);
    EXPECT_EQ(around->AnchoredPosition().y, start + 30);  // it begins where it was taken over
    EXPECT_EQ(within->AnchoredPosition().y, end);
    move(-20);
    move(-20);
    EXPECT_EQ(around->AnchoredPosition().y, start + 30);
    EXPECT_EQ(within->AnchoredPosition().y, end - 20);
}

}  // namespace sdk
