#include "sdk/support/SupportServer.h"

#include "core/types/Platform.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "sdk/core/CoreSDK.h"
#include "sdk/kit/LocalizationManager.h"
#include "sdk/support/SupportConstants.h"
#include "sdk/support/SupportMetaData.h"
#include "sdk/support/SupportRequests.h"

namespace sdk {

using engine::Json;

// Empty texts stay empty texts: the server tells them from none.
template <class Record>
static Json ToJson(Record record) {
    return Json::Parse(engine::WriteRecord(record)).value();
}

static std::string LanguageCode() {
    const std::string language = CoreSDK::GetLanguage();
    return language.empty() ? LocalizationManager::Instance().LanguageCode : language;
}

SupportServer::Platform SupportServer::GetCurrentPlatform() {
    switch (core::ThisPlatform) {
        case core::Platform::Android:
            return Platform::Android;
        case core::Platform::IPhone:
            return Platform::IOS;
        default:
            return Platform::PC;
    }
}

SupportServer::SupportServer(std::string baseUrl, std::string appId, const std::string& token)
    : _baseUrl(std::move(baseUrl)),
      _appId(std::move(appId)),
      _headers{{"User-Agent", SupportConstants::GetUserAgentString()},
               {"Authorization", "Token " + token}} {}

std::string SupportServer::AddressOf(const char* command) const {
    return engine::Format("{0}/{1}?app_id={2}", _baseUrl, command, _appId);
}

template <class Answer>
SupportServer::Request<Answer> SupportServer::Get(const std::string& url) const {
    return std::make_shared<ServerGetRequest<Answer>>(url, _headers, SupportConstants::LOG_TYPE);
}

template <class Answer>
SupportServer::Request<Answer> SupportServer::Post(const std::string& url, const Json& data) const {
    return std::make_shared<ServerPostRequest<Answer>>(url, data, _headers,
                                                       SupportConstants::LOG_TYPE);
}

// --- questions

SupportServer::Request<Faq> SupportServer::Init() const {
    return Post<Faq>(_baseUrl + "/support.init",
                     ToJson(SupportInitRequest{_appId, static_cast<int>(GetCurrentPlatform()),
                                               engine::Clock::Now(), LanguageCode()}));
}

SupportServer::Request<std::vector<Topic>> SupportServer::LoadFaq(const std::string& url) const {
    return Get<std::vector<Topic>>(url);
}

SupportServer::Request<Json> SupportServer::LikeQuestion(const std::string& faqId) const {
    return Post<Json>(AddressOf("faq.like"), ToJson(FaqIdRequest{faqId}));
}

SupportServer::Request<Json> SupportServer::DislikeQuestion(const std::string& faqId) const {
    return Post<Json>(AddressOf("faq.dislike"), ToJson(FaqIdRequest{faqId}));
}

SupportServer::Request<Json> SupportServer::ViewQuestion(const std::string& faqId) const {
    return Post<Json>(AddressOf("faq.view"), ToJson(FaqIdRequest{faqId}));
}

// --- letters

SupportServer::Request<std::vector<Ticket>> SupportServer::GetTickets() const {
    return Get<std::vector<Ticket>>(AddressOf("ticket.list"));
}

SupportServer::Request<std::vector<Message>> SupportServer::GetMessages(
    const std::string& ticketId) const {
    return Post<std::vector<Message>>(AddressOf("ticket.messages"),
                                      ToJson(TicketIdRequest{ticketId}));
}

SupportServer::Request<Ticket> SupportServer::CreateTicket(const std::string& name, TicketType type,
                                                           const std::string& message,
                                                           const std::string& faqId,
                                                           const std::string& email,
                                                           const std::string& subject) const {
    Json letter = ToJson(TicketRequest{name, faqId, type, subject, email, message});
    letter.Set("metadata", SupportMetaData::Collect().ConverToJson());
    return Post<Ticket>(AddressOf("ticket.create"), letter);
}

SupportServer::Request<Json> SupportServer::SendMessage(const std::string& ticketId,
                                                        const std::string& message,
                                                        MessageType type) const {
    return Post<Json>(AddressOf("ticket.post"), ToJson(MessageRequest{ticketId, message, type}));
}

SupportServer::Request<Json> SupportServer::RateTicket(const std::string& ticketId,
                                                       std::uint8_t rating) const {
    return Post<Json>(AddressOf("ticket.rate"), ToJson(TicketRateRequest{ticketId, rating}));
}

SupportServer::Request<Json> SupportServer::ReadTicket(const std::string& ticketId) const {
    return Post<Json>(AddressOf("ticket.read"), ToJson(TicketReadRequest{ticketId}));
}

LoadImageRequest SupportServer::LoadImage(const std::string& url) const {
    return LoadImageRequest(url);
}

LoadEmojiRequest SupportServer::LoadEmoji(const std::string& url) const {
    return LoadEmojiRequest(url);
}

}  // namespace sdk
