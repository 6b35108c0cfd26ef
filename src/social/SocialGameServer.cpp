#include "social/SocialGameServer.h"

#include "engine/base/Log.h"

namespace social {

FIELDS(SendRequestData, to, typeId, amount, requests)
FIELDS(SendMessageData, message)
FIELDS(AcceptRequestData, from, typeId, message, requests)
FIELDS(ListRequestData, requests)
FIELDS(GiftsResponseData, user, name, fbid, aid, message, typeId, amount, isReq, date)

void SocialGameServer::All(Received callback) {
    Server.Post(net::GameServerPostRequest<engine::Json, GiftsResponse>(
        SocialGameServerConstants::GIFTS_ALL, std::nullopt, std::move(callback)));
}

void SocialGameServer::List(const ListRequestData& which, const Received& callback) {
    Server.Post(net::GameServerPostRequest<ListRequestData, GiftsResponse>(
        SocialGameServerConstants::GIFTS_LIST, which, [callback](GiftsResponse response) {
            callback(response);
            engine::Log::Info("{0}", engine::WriteRecord(response));
        }));
}

}  // namespace social
