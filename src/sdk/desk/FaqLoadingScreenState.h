#pragma once

#include "sdk/desk/SupportOverlayState.h"
#include "sdk/kit/Window.h"
#include "sdk/support/FaqCache.h"

namespace sdk {

// While the questions are fetched. Without a connection, those of the last time will do.
class FaqLoadingScreenState : public SupportOverlayState {
public:
    void OnEnterState(SupportOverlayController& controller) override;
    void OnExitState() override;

private:
    void OnInit(const ServerResponse<Faq>& response);
    void OnLongWait();
    bool ShowKeptFaq();  // false: there is none
    void OnFaq(const ServerResponse<FaqCache::Topics>& response);
    void ShowFaqList(const FaqCache::Topics& topics);
    void OnNotificationWindowClose();

    engine::Ref<Window> _loadingScreen;
};

}  // namespace sdk
