#pragma once

#include <optional>

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/SceneObject.h"
#include "sdk/account/AccountAnswers.h"
#include "sdk/kit/AnimatedElement.h"

namespace sdk {

// The row of a service: it is linked to the account, or can be. Unlinking asks first. Its look is
// up to the animator on its object: "Linked", "Submit" and "Loading".
class ServiceButtonView : public LoaderView {
    REFLECTED(LoaderView)
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Label> _nameTextElement;
    engine::Ref<engine::Label> _unlinkTextElement;

    std::string serviceType;
    std::optional<UserServiceData> ServiceData;

    engine::Event<std::string> LinkButtonClickEvent;  // the type
    engine::Event<UserServiceData> UnlinkButtonClickEvent;

    void UpdateService(std::optional<UserServiceData> data);
    bool Shows(const std::string& type, const std::string& id) const;  // "": none yet

    void ShowSubmitButtons() { SetSubmit(true); }
    void HideSubmitButtons() { SetSubmit(false); }
    void LinkService();
    void UnlinkService();

private:
    void SetSubmit(bool asks);
};

}  // namespace sdk
