#pragma once

#include <memory>

#include "engine/base/Ref.h"
#include "sdk/account/KorvaneIdService.h"
#include "sdk/support/SupportFactory.h"

namespace sdk {

// Keeps the way to the support desk's server in step with the player's account.
class SupportService : public engine::Referable {
public:
    SupportService(KorvaneIdService& idService, std::unique_ptr<ISupportFactory> factory);

    // Fetches the questions ahead of need. Nothing happens before there is an account.
    void InitFaq();
    // Awaits SupportOverlayController: ShowFaq() and ShowCreateTicket() open it.

    ISupportServer* Server() const { return server.get(); }  // null: there is no account yet

private:
    void CreateServer();
    void KeepFaq(const ServerResponse<Faq>& answer) const;

    engine::Ref<KorvaneIdService> _idService;
    std::unique_ptr<ISupportFactory> _factory;
    std::unique_ptr<ISupportServer> server;
};

}  // namespace sdk
