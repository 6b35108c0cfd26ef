#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/ImageTable.h"
#include "sdk/support/Faq.h"
#include "sdk/support/Tickets.h"

namespace sdk {

// What a row in a list of the support desk shows: a topic, a question, or one of these below.
struct SupportButtonData {
    virtual ~SupportButtonData() = default;
    std::string title;
    std::string keywords;
    std::vector<Question> questions;
};

struct TicketButtonData : SupportButtonData {
    int number = 0;
    std::string lastMessage;
    std::int64_t date = 0;  // milliseconds since 1970
    int unreadCount = 0;
};

struct MessageButtonData : SupportButtonData {
    std::string name;
    std::int64_t date = 0;
    MessageRole role = MessageRole::User;
    int stars = 0;                               // when it is no text, but a rating
    engine::ImageId photo = engine::WhiteImage;  // that one: none
};

// A row of a list. No other in it has its id.
struct SupportRow {
    std::string id;
    std::shared_ptr<const SupportButtonData> data;

    static SupportRow Of(const Topic& topic);
    static SupportRow Of(const Question& question);
};
using SupportRows = std::vector<SupportRow>;

// On which side of a thread those with these roles are shown.
struct MessageRoleData {
    REFLECTED()
    std::vector<MessageRole> roles;
    bool isRightOrientation = false;
};

// What the player has written into the form of a letter.
struct TicketData {
    std::string faqId;  // of the question that didn't help; empty: none
    TicketType type = TicketType::Unknown;
    std::string name;
    std::string subject;
    std::string email;
    std::string message;
    std::string theme;  // stays here
};

}  // namespace sdk
