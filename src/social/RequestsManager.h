#pragma once

#include <memory>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"
#include "social/RequestData.h"
#include "social/RequestInfo.h"

namespace social {

// The inbox: what the player may take when there is a use for it. What other players have sent
// comes from MessagesManager; lives that the game gives go there by themselves:
//
//     if (!social::RequestsManager::Keep(product)) product.Use();
class RequestsManager : public core::MonoSingleton<RequestsManager> {
    REFLECTED(core::MonoSingleton<RequestsManager>)
    using Requests = std::vector<std::shared_ptr<RequestInfo>>;

    Requests requests;
    static inline engine::Event<int> OnAddRequest;  // how many there are, after each change

    // Lives wait until the player needs one. False: this isn't one, or there is no inbox.
    static bool Keep(const game::Product& product);

    void Init() override;

    void AddPackRequest(const game::Product& product);
    // That product waits no more, as far as the save knows.
    void Forget(const game::Product& product);

    // What can't be had just now goes back into the inbox.
    static void Give(game::Product& product);

    void AddRequests(const Requests& added);
    void RemoveRequests(const Requests& removed);
    void RemoveRequest(const RequestInfo* removed);

    // What was saved, in place of what the game has put there until now.
    void FillRequests(std::vector<RequestData::SRequest>& saved);

private:
    void KeepLeftOver(int lives);
    void RequestsCountNotify() { OnAddRequest(static_cast<int>(requests.size())); }
};

}  // namespace social
