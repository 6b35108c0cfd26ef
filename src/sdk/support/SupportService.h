#pragma once

#include <memory>

#include "engine/base/Ref.h"
#include "sdk/account/KorvaneIdService.h"
#include "sdk/desk/SupportOverlayController.h"
#include "sdk/support/SupportFactory.h"

namespace sdk {

// Keeps the way to the support desk's server in step with the player's account.
class SupportService : public engine::Referable {
public:
    SupportService(KorvaneIdService& idService, std::unique_ptr<ISupportFactory> factory);

    // Without an account there is no desk, and none of these does anything.
    bool IsReady() const;
    void InitFaq();  // fetches the questions ahead of need
    void ShowFaq();
    void ShowCreateTicket();

    ISupportServer* Server() const { return server.get(); }  // null: there is no account yet
    SupportOverlayController& Overlay();

private:
    void CreateServer();
    void KeepFaq(const ServerResponse<Faq>& answer) const;

    engine::Ref<KorvaneIdService> _idService;
    std::unique_ptr<ISupportFactory> _factory;
    std::unique_ptr<ISupportServer> server;
    std::unique_ptr<SupportOverlayController> _overlayController;
};

}  // namespace sdk
