/*
 * Keeps the inbox in step with the server and takes gifts in a way that outlives a lost answer. A
 * changed count leads to GetGifts, and its answer goes through OnGifts to TakeIn, which refreshes
 * the inbox and settles what was left open. Accept notes the gift in the save, Answer sends first
 * what was asked for, AcceptRequest tells the server and Receive hands the product over. The
 * records in RequestData::taken tie both paths together, and isUnsure says that the list must be
 * fetched before another try.
 */
#include "social/MessagesManager.h"

#include <algorithm>
#include <utility>

#include "account/GameServer.h"
#include "core/util/Settings.h"
#include "engine/scene/World.h"
#include "game/GameSteps.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "social/RequestsManager.h"
#include "social/RequestsSettings.h"

namespace social {

using account::GameServer;
using Taken = RequestData::Taken;

FIELDS(MessagesManager)

static const game::StartStep beginAnew(game::GameStart::CreateRequests, [](game::Start) {
    MessagesManager::Instance().BeginAnew();
});

static SocialGameServer Server() {
    return SocialGameServer(GameServer::Instance());
}

void MessagesManager::WhenCreated() {
    engine::World::Current().KeepAcrossScenes(Object());
    GameServer::Instance().OnMessagesCount.Add(this, &MessagesManager::UpdateMessagesCount);
}

void MessagesManager::BeginAnew() {
    gifts.clear();
    // One record that isn't received is enough to be unsure, as its taking may have been cut
    // short. With no records at all this is false.
    isUnsure = !std::ranges::all_of(game::Saved<RequestData>().taken, &Taken::received);
}

// --- sending

void MessagesManager::SendRequest(const Ids& to, int typeId, Asks asks, int amount,
                                  Callback callBack) {
    SendRequestData request;
    request.to = to;
    request.typeId = typeId;
    request.amount = amount;
    request.requests = asks == Asks::Yes;
    Server().Send(request, std::move(callBack));
}

void MessagesManager::SendLetter(const Ids& to, const ServerLetterInfo::BaseLetterInfo& letter,
                                 Callback callBack) {
    SendMessageData request;
    request.to = to;
    // WriteRecord gets a copy of its own, since the letter passed in is const.
    ServerLetterInfo::BaseLetterInfo copy = letter;
    request.message = engine::WriteRecord(copy);
    Server().Send(request, std::move(callBack));
}

// --- what waits

void MessagesManager::UpdateMessagesCount(int messagesCount) {
    // gifts also holds what can't be shown. Otherwise such a gift would make the count differ each
    // time, and the list would be fetched over and over.
    const bool isNews = messagesCount != static_cast<int>(gifts.size());
    if (RequestsManager::HasInstance() && (isNews || isUnsure)) {
        GetGifts();
    }
}

void MessagesManager::GetGifts(Callback callback) {
    if (callback) {
        waiting.push_back(std::move(callback));
    }
    // One request at a time: whoever calls while it runs just joins waiting and hears of the same
    // answer.
    if (!std::exchange(requested, true)) {
        Server().All([self = engine::Ref(this), player = GameServer::Instance().GetActualId()](
                         const GiftsResponse& response) {
            if (self && player == GameServer::Instance().GetActualId()) {
                self->OnGifts(response);
            } else if (self) {  // the list is that of who was there before
                // The flag must be cleared first, or GetGifts would take the dropped request for
                // one still running. The waiting callbacks stay and hear of the new list.
                self->requested = false;
                self->GetGifts();
            }
        });
    }
}

void MessagesManager::OnGifts(const GiftsResponse& response) {
    // Cleared before the callbacks run, so that one of them may call GetGifts again. The exchange
    // below empties waiting for the same reason: what is added meanwhile belongs to the next
    // answer.
    requested = false;
    const bool isAnswered = response.Status() == net::GameServerResponseStatus::Ok;
    if (isAnswered) {
        TakeIn(response.data);
    }
    for (const Callback& callback : std::exchange(waiting, {})) {
        callback(isAnswered);
    }
    onGotGifts(isAnswered);
}

game::Product* MessagesManager::GetRequestProductById(int id) {
    for (game::Product& product :
         core::Settings::Get<RequestsSettings>().DefaultPack().Products()) {
        if (product.Source()->ProductId() == id) {
            return &product;
        }
    }
    return nullptr;
}

int MessagesManager::GetIdByRequestProduct(const game::Product& product) {
    const int id = product.Source()->ProductId();
    // Compares addresses, not ids: a product of another pack may have the same id and still gets
    // -1.
    return GetRequestProductById(id) == &product ? id : -1;
}

static std::unique_ptr<game::Product> ProductOf(const GiftsResponseData& gift) {
    const game::Product* product = MessagesManager::GetRequestProductById(gift.typeId);
    return product ? product->Clone(gift.amount) : nullptr;
}

static std::shared_ptr<ServerRequestInfo> Make(const GiftsResponseData& gift) {
    return gift.message.empty() ? std::make_shared<ServerRequestInfo>(ProductOf(gift), gift)
                                : std::make_shared<ServerLetterInfo>(ProductOf(gift), gift);
}

// A gift that this game doesn't know stays on the server, for a newer one.
static bool CanBeShown(const ServerRequestInfo& info) {
    return info.Product || info.gift.isReq || !info.gift.message.empty();
}

MessagesManager::Gift MessagesManager::Find(const GiftsResponseData& gift) const {
    const auto found =
        std::ranges::find_if(gifts, [&gift](const Gift& one) { return one->gift.IsSame(gift); });
    return found == gifts.end() ? nullptr : *found;
}

// Points into the save's own vector, so adding or erasing records makes the result invalid. Look
// it up again after each answer of the server.
static Taken* FindTaken(const GiftsResponseData& gift) {
    auto& taken = game::Saved<RequestData>().taken;
    const auto found =
        std::ranges::find_if(taken, [&gift](const Taken& one) { return one.gift.IsSame(gift); });
    return found == taken.end() ? nullptr : &*found;
}

void MessagesManager::TakeIn(const std::vector<GiftsResponseData>& listed) {
    std::vector<Gift> now;
    for (const GiftsResponseData& gift : listed) {
        const Taken* taken = FindTaken(gift);
        if (taken && taken->received) {
            continue;  // the list is older than that
        }
        const Gift known = Find(gift);
        // A gift known already keeps its object, so whoever holds it still has the one that the
        // inbox shows.
        now.push_back(known ? known : Make(gift));
    }
    // gifts gets the whole list, and only then is now cut down to what can be shown. The old
    // objects leave the inbox before the new ones come, so those in both lists don't appear twice.
    const std::vector<Gift> before = std::exchange(gifts, now);
    std::erase_if(now, [](const Gift& gift) { return !CanBeShown(*gift); });
    RequestsManager::Instance()->RemoveRequests({before.begin(), before.end()});
    RequestsManager::Instance()->AddRequests({now.begin(), now.end()});

    isUnsure = false;
    auto isListed = [&listed](const Taken& taken) {
        return std::ranges::any_of(listed, [&](auto& gift) { return taken.gift.IsSame(gift); });
    };
    auto& taken = game::Saved<RequestData>().taken;
    // What was noted but is no longer listed has been taken on the server, so it is received now.
    // Receive returns at once for records that are done, and it must not add or erase records
    // while this loop runs.
    for (Taken& one : taken) {
        if (!isListed(one)) {
            Receive(one);
        }
    }
    constexpr std::ptrdiff_t Remembered = 20;
    // Drops the oldest records beyond 20, but none that is still listed, since that would let a
    // gift be taken anew. With 23 records over is 3: if the first is listed, the second, third and
    // fourth go. With 15 it is -5 and all stay.
    auto over = static_cast<std::ptrdiff_t>(taken.size()) - Remembered;
    std::erase_if(taken, [&](const Taken& one) { return over > 0 && !isListed(one) && over--; });
}

// --- taking it

void MessagesManager::Accept(const GiftsResponseData& gift, Callback callback) {
    if (game::StorageController::Instance()->IsReplaced()) {
        callback(false);
    } else if (!FindTaken(gift)) {
        // Noted and saved before the server hears of it. If the game ends in between, the record
        // is what lets TakeIn find out how it went.
        game::Saved<RequestData>().taken.push_back({gift});
        game::StorageController::Instance()->ForceSaveAll(game::FromMatch3::No);
        Answer(gift, callback);
    } else if (!isUnsure) {
        Answer(gift, callback);
    } else {
        // The last attempt may have worked unheard, so the list decides. If the gift is gone from
        // it, TakeIn has received it already and the callback hears true without a second request.
        GetGifts([this, gift, callback](bool isAnswered) {
            if (isAnswered && Find(gift)) {
                Answer(gift, callback);
            } else {
                callback(isAnswered);
            }
        });
    }
}

// Who asks for something is sent it first, and only once however often this must be tried.
void MessagesManager::Answer(const GiftsResponseData& gift, const Callback& callback) {
    const Taken* taken = FindTaken(gift);
    if (!gift.isReq || !taken || taken->given) {
        AcceptRequest(gift, callback);
        return;
    }
    SendRequest({std::to_string(gift.user)}, gift.typeId, Asks::No, gift.amount,
                [self = engine::Ref(this), gift, callback](bool success) {
                    // Looked up anew, as the records may have changed while the server was busy.
                    // given is set before the accepting starts, so if that fails, the next try
                    // doesn't send the product again.
                    if (Taken* sent = self && success ? FindTaken(gift) : nullptr) {
                        sent->given = true;
                        self->AcceptRequest(gift, callback);
                    } else {
                        callback(false);
                    }
                });
}

void MessagesManager::AcceptRequest(const GiftsResponseData& gift, const Callback& callback) {
    AcceptRequestData request;
    request.from = {std::to_string(gift.user)};
    request.typeId = gift.typeId;
    request.message = gift.message;
    request.requests = gift.isReq;
    Server().Accept(request, [self = engine::Ref(this), gift, callback](bool success) {
        if (!self) {
            return;
        }
        Taken* taken = FindTaken(gift);
        if (success && taken) {
            self->Receive(*taken);
        }
        // A failure may also be a lost answer. The flag stays until a list arrives, and a new try
        // at a noted gift fetches that first.
        self->isUnsure |= !success;
        callback(success);
    });
}

void MessagesManager::Receive(Taken& taken) {
    // The flag is set before anything is given, so a second call for the same record gives
    // nothing.
    if (std::exchange(taken.received, true)) {
        return;
    }
    const GiftsResponseData gift = taken.gift;
    if (const Gift info = Find(gift)) {
        // info shares ownership, so the object lives on through Remove although gifts has let go
        // of it.
        std::erase(gifts, info);
        info->Remove();
    }
    // A request brings the player nothing: what it names was sent to the one who asked.
    const std::unique_ptr<game::Product> product = gift.isReq ? nullptr : ProductOf(gift);
    if (product) {
        RequestsManager::Give(*product);
    }
    // Saves the received mark and what was given together.
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

}  // namespace social
