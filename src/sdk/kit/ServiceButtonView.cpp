/*
 * Shows one service as linked or not and turns presses into events. UpdateService stores the data
 * on which the rest depends: LinkService raises its event only without data, UnlinkService only
 * with it.
 */
#include "sdk/kit/ServiceButtonView.h"

#include "engine/base/Format.h"
#include "engine/scene/SceneObject.h"
#include "sdk/kit/LocalizationManager.h"

namespace sdk {

FIELDS(ServiceButtonView, FIELD_AS(_icon, "icon"), FIELD_AS(_nameTextElement, "name"),
       FIELD_AS(_unlinkTextElement, "question"))
METHODS(ServiceButtonView, ShowSubmitButtons, HideSubmitButtons, LinkService, UnlinkService)

void ServiceButtonView::UpdateService(std::optional<UserServiceData> data) {
    const LocalizationManager& texts = LocalizationManager::Instance();
    ServiceData = std::move(data);
    _nameTextElement->SetText(ServiceData ? ServiceData->userName
                                          : texts.GetText("Service." + serviceType));
    // Without data the question keeps its former text; UnlinkService raises no event in that
    // state.
    if (ServiceData) {
        _unlinkTextElement->SetText(
            engine::Format(texts.GetText("Settings.Unlink"), ServiceData->userName));
    }
    Object().Need<engine::Animator>().SetBool("Linked", ServiceData.has_value());
    // A question still open was about the former data, so an update takes it back.
    HideSubmitButtons();
}

bool ServiceButtonView::Shows(const std::string& type, const std::string& id) const {
    return serviceType == type && (ServiceData ? ServiceData->id : "") == id;
}

void ServiceButtonView::SetSubmit(bool asks) {
    Object().Need<engine::Animator>().SetBool("Submit", asks);
}

void ServiceButtonView::LinkService() {
    if (!ServiceData) {
        LinkButtonClickEvent(serviceType);
    }
}

void ServiceButtonView::UnlinkService() {
    // Taken back before the event, so that the question is already gone when the listeners run.
    HideSubmitButtons();
    if (ServiceData) {
        UnlinkButtonClickEvent(*ServiceData);
    }
}

}  // namespace sdk
