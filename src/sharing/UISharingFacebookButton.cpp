#include "sharing/UISharingFacebookButton.h"

#include "analytics/AnalyticsController.h"
#include "analytics/AnalyticsWords.h"
#include "analytics/DTOFriends.h"
#include "core/util/Settings.h"
#include "sharing/SharingManager.h"

namespace sharing {

FIELDS(UISharingFacebookButton, link, analyticsShareScreenSource)
METHODS(UISharingFacebookButton, OnShareButtonAction)

void UISharingFacebookButton::SetCustomLink(const std::string& id,
                                            const OpenGraphSharingSettings::Keys& keys) {
    const auto& links = core::Settings::Get<OpenGraphSharingSettings>();
    link = links.GetCustomLink(id, keys);
    analyticsShareScreenSource = links.GetAnalyticsSourceId(id, keys);
}

void UISharingFacebookButton::OnShareButtonAction() {
    if (SharingManager* sharing = SharingManager::Instance()) {
        sharing->ShareToFaceBook(link, callback);
        analytics::AnalyticsController::Call(
            &analytics::ISocialHandler::Share,
            {.type = analytics::AnalyticsWords::SHARE_TYPE_FB,
             .screenSource = analyticsShareScreenSource,
             .triggeredBy = analytics::AnalyticsWords::SHARE_TRIGGERED_BY_USER});
    }
}

}  // namespace sharing
