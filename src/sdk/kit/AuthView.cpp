#include "sdk/kit/AuthView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace sdk {

FIELDS(AuthButtonView, FIELD_AS(_serviceType, "service"))
FIELDS(AuthView)

std::vector<AuthButtonView*> AuthView::Buttons() const {
    return Object().FindAll<AuthButtonView>(engine::Inactive::Include);
}

AuthButtonView* AuthView::Find(const std::string& serviceType) const {
    const std::vector<AuthButtonView*> buttons = Buttons();
    const auto found = std::ranges::find(buttons, serviceType, &AuthButtonView::_serviceType);
    return found == buttons.end() ? nullptr : *found;
}

void AuthView::WhenCreated() {
    for (AuthButtonView* button : Buttons()) {
        button->ButtonSelf().clicked.Add(this, [this, button] { _clicked(button->_serviceType); });
    }
}

void AuthView::UpdateServiceButtonVisibility(const std::vector<std::string>& serviceTypes) {
    for (AuthButtonView* button : Buttons()) {
        button->Object().SetActive(std::ranges::find(serviceTypes, button->_serviceType) !=
                                   serviceTypes.end());
    }
    for (const std::string& type : serviceTypes) {  // in this order
        if (AuthButtonView* button = Find(type)) {
            button->Object().SetSiblingIndex(static_cast<int>(Object().Children().size()));
        }
    }
}

void AuthView::EnableButtons(bool enabled) {
    for (AuthButtonView* button : Buttons()) {
        button->EnableButton(enabled);
    }
}

void AuthView::StartServiceAuthLoading(const std::string& serviceType) {
    EnableButtons(false);
    if (AuthButtonView* button = Find(serviceType)) {
        button->StartLoading();
    }
}

void AuthView::FinishServiceAuthLoading(const std::string& serviceType) {
    EnableButtons(true);
    if (AuthButtonView* button = Find(serviceType)) {
        button->FinishLoading();
    }
}

}  // namespace sdk
