#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "sdk/emoji/LoadEmojiRequest.h"
#include "sdk/requests/LoadImageRequest.h"
#include "sdk/requests/ServerRequest.h"
#include "sdk/support/Faq.h"
#include "sdk/support/Tickets.h"

namespace sdk {

// The support desk's server. Each of these makes a request, for the caller to send.
class ISupportServer {
public:
    template <class T>
    using Request = ServerRequestPtr<T>;

    virtual ~ISupportServer() = default;

    virtual Request<Faq> Init() const = 0;
    virtual Request<std::vector<Topic>> LoadFaq(const std::string& url) const = 0;
    virtual Request<engine::Json> LikeQuestion(const std::string& faqId) const = 0;
    virtual Request<engine::Json> DislikeQuestion(const std::string& faqId) const = 0;
    virtual Request<engine::Json> ViewQuestion(const std::string& faqId) const = 0;

    virtual Request<std::vector<Ticket>> GetTickets() const = 0;
    virtual Request<std::vector<Message>> GetMessages(const std::string& ticketId) const = 0;
    // `faqId` is the question that didn't help; empty: none.
    virtual Request<Ticket> CreateTicket(const std::string& name, TicketType type,
                                         const std::string& message, const std::string& faqId,
                                         const std::string& email,
                                         const std::string& subject) const = 0;
    virtual Request<engine::Json> SendMessage(const std::string& ticketId,
                                              const std::string& message,
                                              MessageType type) const = 0;
    virtual Request<engine::Json> RateTicket(const std::string& ticketId,
                                             std::uint8_t rating) const = 0;
    virtual Request<engine::Json> ReadTicket(const std::string& ticketId) const = 0;

    virtual LoadImageRequest LoadImage(const std::string& url) const = 0;
    virtual LoadEmojiRequest LoadEmoji(const std::string& url) const = 0;
};

}  // namespace sdk
