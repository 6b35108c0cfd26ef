#pragma once

#include <cstdint>
#include <string>

#include "engine/data/Fields.h"
#include "sdk/support/Tickets.h"

namespace sdk {

// What the support desk's server is asked, as it wants it.

struct SupportInitRequest {
    REFLECTED()
    std::string appId;
    int platform = 0;
    std::int64_t timestamp = 0;  // seconds since 1970
    std::string language;
};

struct FaqIdRequest {
    REFLECTED()
    std::string id;
};

struct TicketIdRequest {
    REFLECTED()
    std::string id;
};

// Goes with the metadata: SupportMetaData.
struct TicketRequest {
    REFLECTED()
    std::string name;
    std::string faqId;
    TicketType type = TicketType::Unknown;
    std::string subject;
    std::string email;
    std::string message;
};

struct MessageRequest {
    REFLECTED()
    std::string ticketId;
    std::string message;
    MessageType type = MessageType::Message;
};

struct TicketRateRequest {
    REFLECTED()
    std::string ticketId;
    int rating = 0;
};

struct TicketReadRequest {
    REFLECTED()
    std::string ticketId;
};

}  // namespace sdk
