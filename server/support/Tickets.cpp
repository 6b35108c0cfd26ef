#include "engine/base/Text.h"
#include "sdk/requests/ErrorCodes.h"
#include "server/support/Desk.h"
#include "server/support/TeamDesk.h"
#include "server/support/Visitor.h"

namespace server {

using engine::Json;
using sdk::ErrorCodes;
using sdk::MessageRole;

static Json DescribeTicket(const Json& ticket) {
    Json told = Json::Object({{"id", ticket["id"].Text()}, {"issue", ticket["id"]}});
    for (const char* fact : {"created", "updated", "subject", "lastMessage", "messages", "unread",
                             "status", "type", "rating"}) {
        told.Set(fact, ticket[fact]);
    }
    return told;
}

static Json DescribeMessage(const Json& message, const Json& ticket, const std::string& photo) {
    const bool isPlayers = message["role"].Whole() == static_cast<int>(MessageRole::User);
    return Json::Object(
        {{"id", message["id"].Text()},
         {"name", isPlayers ? ticket["name"].Text() : TeamDesk::SignatureFor(ticket)},
         {"time", message["time"]},
         {"text", message["text"]},
         {"role", message["role"]},
         {"type", message["type"]},
         {"agentPhoto", isPlayers ? "" : photo}});
}

// Nobody reads the letters of others.
static Json DemandTicket(Call& call, const char* key) {
    const User user = DemandVisitor(call);
    const Json ticket = Desk(*call.book).Ticket(call.data[key].Whole());
    if (ticket.IsNull() || ticket["user"].Whole() != user.id) {
        throw Refusal(ErrorCodes::ERROR_INVALID_INPUT, "there is no such letter");
    }
    return ticket;
}

static std::string DemandMessage(const Call& call) {
    const std::string message = call.data["message"].Text();
    if (engine::Trim(message).empty()) {
        throw Refusal(ErrorCodes::ERROR_INVALID_INPUT, "nothing is written there");
    }
    return message;
}

static const Command ticketCommands[] = {
    {"api/v2/ticket.list", Who::Account,
     [](Call& call) -> Reply {
         Json list = Json::List();
         for (const Json& ticket : Desk(*call.book).TicketsOf(DemandVisitor(call))) {
             list.Add(DescribeTicket(ticket));
         }
         return list;
     }},
    {"api/v2/ticket.messages", Who::Account,
     [](Call& call) -> Reply {
         const Json ticket = DemandTicket(call, "id");
         Json list = Json::List();
         for (const Json& message : Desk(*call.book).Messages(ticket["id"].Whole())) {
             list.Add(DescribeMessage(message, ticket,
                                      DeskAddress(call) + "picture/emil-at-the-desk.png"));
         }
         return list;
     }},
    {"api/v2/ticket.create", Who::Account,
     [](Call& call) -> Reply {
         const User user = DemandVisitor(call);
         Desk desk(*call.book);
         const std::int64_t ticket =
             desk.Write(user, {.name = call.data["name"].Text(),
                               .email = call.data["email"].Text(),
                               .subject = call.data["subject"].Text(),
                               .message = DemandMessage(call),
                               .question = call.data["faqId"].Text(),
                               .type = static_cast<sdk::TicketType>(call.data["type"].Whole()),
                               .device = call.data["metadata"]});
         return DescribeTicket(desk.Ticket(ticket));
     }},
    {"api/v2/ticket.post", Who::Account,
     [](Call& call) -> Reply {
         const Json ticket = DemandTicket(call, "ticketId");
         Desk(*call.book).WriteBack(ticket["id"].Whole(), DemandMessage(call));
         return Json::Object();
     }},
    {"api/v2/ticket.rate", Who::Account,
     [](Call& call) -> Reply {
         const Json ticket = DemandTicket(call, "ticketId");
         const std::int64_t stars = call.data["rating"].Whole();
         if (stars < 1 || stars > 5) {
             throw Refusal(ErrorCodes::ERROR_INVALID_INPUT, "there are one to five stars");
         }
         Desk(*call.book).Rate(ticket["id"].Whole(), stars);
         return Json::Object();
     }},
    {"api/v2/ticket.read", Who::Account, [](Call& call) -> Reply {
         const Json ticket = DemandTicket(call, "ticketId");
         Desk(*call.book).Read(ticket["id"].Whole());
         return Json::Object();
     }}};

}  // namespace server
