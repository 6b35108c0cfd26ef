#pragma once

#include <functional>
#include <string>

#include "sdk/account/KorvaneIdService.h"

namespace sdk {

// Something that the game does with the account, without windows. It ends at once when the service
// of accounts hasn't begun. Until it ends, events of the SDK are blocked.
class AccountOperation : public Promise<KorvaneIdResult> {
public:
    AccountOperation(KorvaneIdService& service, std::string action, std::string serviceType);

    // Goes on when the server has said who the player is; ends when it doesn't.
    void AfterInit(std::function<void()> next) const;

    void Fail(KorvaneIdResultType type) const { Resolve(KorvaneIdResult::CreateErrorResult(type)); }
    void Fail(const ServerOutcome& answer) const {
        Resolve(KorvaneIdResult::CreateErrorResult(answer));
    }
    void Succeed() const {
        Resolve(KorvaneIdResult::CreateSuccessfulResult(Service().GetAccount()));
    }

    // The account of an answer becomes the player's.
    template <class Answer>
    void SwitchTo(const ServerResponse<Answer>& answer) const {
        if (answer.IsError()) {
            return Fail(answer);
        }
        Service().SwitchAccount(answer.data);
        Succeed();
    }

    void Track(const ServerOutcome& answer) const;

    KorvaneIdService& Service() const { return *service; }

private:
    engine::Ref<KorvaneIdService> service;
    std::string action;
    std::string serviceType;
};

}  // namespace sdk
