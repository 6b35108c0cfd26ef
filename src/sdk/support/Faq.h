#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/data/Fields.h"

namespace sdk {

struct FaqAddress {
    REFLECTED()
    std::string url;
    int modified = 0;  // a newer one has a higher number
};

// What the support desk says first: where its questions lie, and whether there are letters.
struct Faq {
    REFLECTED()
    FaqAddress faqData;
    bool isNeedCache = false;  // the device may keep the questions
    int messagesUnread = 0;
    int tickets = 0;
};

enum class ArticleType { Text, Title, Image, List };
enum class ListType { Dash, Number };

// A piece of an answer.
struct Article {
    REFLECTED()
    ArticleType type = ArticleType::Text;
    std::string text;  // links as <a href="...">words</a>: to a page, or to a question by its id
    std::vector<std::string> list;
    std::vector<std::string> images;  // their addresses
    ListType listType = ListType::Dash;
};

struct Question {
    REFLECTED()
    std::string id;  // no other has it, in no topic
    std::string title;
    std::string text;
    std::string keywords;  // what finds it, beside its title
    std::vector<Article> article;

    std::optional<bool> IsHelpful;  // what the player thinks of it, since the game was started
    std::string TopicTitle;
};

struct Topic {
    REFLECTED()
    std::string title;
    std::vector<Question> questions;

    std::string Id;  // the list of topics gives it
};

}  // namespace sdk
