#pragma once

#include <cstdint>
#include <string>

#include "engine/data/Fields.h"

namespace sdk {

enum class TicketStatus { New = 1, Open, Pending, OnHold, Reassignment, Solved, Rejected, Closed };
enum class TicketType { Unknown, Purchases, TechnicalIssues, Gameplay, Update, Other };

// A letter to the support desk, with all that was written back and forth. Times are milliseconds
// since 1970.
struct Ticket {
    REFLECTED()
    std::string id;
    int issue = 0;  // the number that the player sees
    std::int64_t created = 0;
    std::int64_t updated = 0;
    std::string subject;
    std::string lastMessage;
    int messages = 0;
    int unread = 0;
    TicketStatus status = TicketStatus::New;
    TicketType type = TicketType::Unknown;
    int rating = 0;  // in stars; 0: none yet
};

enum class MessageRole { User = 1, Suppport, Bot, System };
enum class MessageType {
    Message = 1,
    InstantReplay,
    Rating,
    Merge,
    Assign,
    Reassign,
    Rules,
    ReOpen,
    GameServerUpdate,
    Status
};

struct Message {
    REFLECTED()
    std::string id;
    std::string name;  // who wrote it
    std::int64_t time = 0;
    std::string text;
    MessageRole role = MessageRole::User;
    MessageType type = MessageType::Message;
    std::string agentPhoto;  // its address; players have none
};

}  // namespace sdk
