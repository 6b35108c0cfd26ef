/*
 * Lists the fields of tickets and messages for the reflection in engine/data.
 */
#include "sdk/support/Tickets.h"

namespace sdk {

FIELDS(Ticket, id, issue, created, updated, subject, lastMessage, messages, unread, status, type,
       rating)
FIELDS(Message, id, name, time, text, role, type, agentPhoto)

}  // namespace sdk
