#pragma once

#include "sdk/support/ISupportServer.h"

namespace sdk {

class SupportServer : public ISupportServer {
public:
    enum class Platform { Android = 1, IOS, Web, PC };
    static Platform GetCurrentPlatform();

    // `baseUrl` ends without a slash. The token says who the player is.
    SupportServer(std::string baseUrl, std::string appId, const std::string& token);

    Request<Faq> Init() const override;
    Request<std::vector<Topic>> LoadFaq(const std::string& url) const override;
    Request<engine::Json> LikeQuestion(const std::string& faqId) const override;
    Request<engine::Json> DislikeQuestion(const std::string& faqId) const override;
    Request<engine::Json> ViewQuestion(const std::string& faqId) const override;

    Request<std::vector<Ticket>> GetTickets() const override;
    Request<std::vector<Message>> GetMessages(const std::string& ticketId) const override;
    Request<Ticket> CreateTicket(const std::string& name, TicketType type,
                                 const std::string& message, const std::string& faqId,
                                 const std::string& email,
                                 const std::string& subject) const override;
    Request<engine::Json> SendMessage(const std::string& ticketId, const std::string& message,
                                      MessageType type) const override;
    Request<engine::Json> RateTicket(const std::string& ticketId,
                                     std::uint8_t rating) const override;
    Request<engine::Json> ReadTicket(const std::string& ticketId) const override;

    LoadImageRequest LoadImage(const std::string& url) const override;
    LoadEmojiRequest LoadEmoji(const std::string& url) const override;

private:
    template <class Answer>
    Request<Answer> Get(const std::string& url) const;
    template <class Answer>
    Request<Answer> Post(const std::string& url, const engine::Json& data) const;
    std::string AddressOf(const char* command) const;

    std::string _baseUrl;
    std::string _appId;
    Headers _headers;
};

}  // namespace sdk
