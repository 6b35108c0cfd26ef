#pragma once

#include <memory>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"
#include "social/RequestData.h"
#include "social/RequestInfo.h"

namespace social {

// What players send each other: lives, requests for some, and letters.
//
//     MessagesManager::Instance().SendRequest({id}, LIVES_PRODUCT_ID, Asks::Yes, 1, callback);
//
// The game may end and the server may go while something is taken. So the save notes it first, and
// until the server's list no longer has it. What is then missing there without having been received
// was taken, though nobody heard of it, and the player gets it now.
class MessagesManager : public core::SimpleMonoSingleton<MessagesManager> {
    REFLECTED(core::SimpleMonoSingleton<MessagesManager>)
    using Callback = SocialGameServer::Done;
    using Ids = std::vector<std::string>;

    static constexpr int LIVES_PRODUCT_ID = 2;
    enum class Asks { No, Yes };

    engine::Event<bool> onGotGifts;  // whether the server has told what waits

    // So much waits on the server: if that is news, it is fetched.
    void UpdateMessagesCount(int messagesCount);
    void GetGifts(Callback callback = nullptr);

    void SendRequest(const Ids& to, int typeId, Asks asks, int amount, Callback callBack);
    void SendLetter(const Ids& to, const ServerLetterInfo::BaseLetterInfo& letter,
                    Callback callBack);

    // Gives what is asked for, or receives what is given.
    void Accept(const GiftsResponseData& gift, Callback callback);

    // Null when this game doesn't know it.
    static game::Product* GetRequestProductById(int id);
    // ... and back, of one from that same pack; -1: it isn't from there.
    static int GetIdByRequestProduct(const game::Product& product);

    void BeginAnew();  // with another save

    void WhenCreated() override;

private:
    using Gift = std::shared_ptr<ServerRequestInfo>;

    void OnGifts(const GiftsResponse& response);
    void TakeIn(const std::vector<GiftsResponseData>& listed);
    Gift Find(const GiftsResponseData& gift) const;
    void Answer(const GiftsResponseData& gift, const Callback& callback);
    void AcceptRequest(const GiftsResponseData& gift, const Callback& callback);
    void Receive(RequestData::Taken& taken);

    std::vector<Gift> gifts;  // as the server has told them
    std::vector<Callback> waiting;
    bool requested = false;
    bool isUnsure = false;  // nobody knows how the last attempt to take something has ended
};

}  // namespace social
