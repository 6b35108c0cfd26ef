#include "sdk/support/SupportRequests.h"

namespace sdk {

FIELDS(SupportInitRequest, appId, platform, timestamp, language)
FIELDS(FaqIdRequest, id)
FIELDS(TicketIdRequest, id)
FIELDS(TicketRequest, name, faqId, type, subject, email, message)
FIELDS(MessageRequest, ticketId, message, type)
FIELDS(TicketRateRequest, ticketId, rating)
FIELDS(TicketReadRequest, ticketId)

}  // namespace sdk
