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

void SupportService::InitFaq() {
    if (!server || !_idService || !_idService->IsInitialized()) {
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
