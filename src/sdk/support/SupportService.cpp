#include "sdk/support/SupportService.h"

#include "engine/base/Format.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/support/FaqCache.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

SupportService::SupportService(KorvaneIdService& idService,
                               std::unique_ptr<ISupportFactory> factory)
    : _idService(&idService), _factory(std::move(factory)) {
    idService.AccountChanged.Add(this, &SupportService::CreateServer);
    idService.TokenChanged.Add(this, &SupportService::CreateServer);
    CreateServer();
}

void SupportService::CreateServer() {
    if (const AccountPtr account = _idService->GetAccount()) {
        server = _factory->CreateServer(account->Token());
    }
}

bool SupportService::IsReady() const {
    return server && _idService && _idService->IsInitialized() && _idService->GetAccount();
}

SupportOverlayController& SupportService::Overlay() {
    if (!_overlayController) {
        _overlayController =
            std::make_unique<SupportOverlayController>(*this, _factory->CreateOverlayFactory());
    }
    return *_overlayController;
}

void SupportService::ShowFaq() {
    if (IsReady()) {
        Overlay().ShowFaq();
    }
}

void SupportService::ShowCreateTicket() {
    if (IsReady()) {
        Overlay().ShowCreateTicket();
    }
}

void SupportService::InitFaq() {
    if (!IsReady()) {
        return;
    }
    server->Init()->Send().Done([self = engine::Ref(this)](const ServerResponse<Faq>& answer) {
        if (self) {
            self->KeepFaq(answer);
        }
    });
}

void SupportService::KeepFaq(const ServerResponse<Faq>& answer) const {
    if (answer.HasServerRecord()) {
        KorvaneDebug::LogError(
            SupportConstants::LOG_TYPE,
            engine::Format("Error code: {0}, message: {1}", answer.internalClientError.code,
                           answer.internalClientError.msg));
    } else if (answer.IsError()) {
        KorvaneDebug::LogError(SupportConstants::LOG_TYPE,
                               "No internet connection! Initialization is failed");
    } else if (answer.data.isNeedCache) {
        FaqCache().Load(*server, answer.data);
    }
}

}  // namespace sdk
