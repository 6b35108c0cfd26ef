#pragma once

#include "engine/scene/Template.h"
#include "sdk/kit/ObjectPool.h"
#include "sdk/kit/ServiceButtonView.h"
#include "sdk/kit/Window.h"

namespace sdk {

// The ways to sign in: a row for each service that is linked, and for each that could be.
class SettingsWindow : public Window {
    REFLECTED(Window)
    // What a service looks like here. One that has none isn't shown.
    struct ServiceLook {
        REFLECTED()
        std::string type;
        engine::PictureName picture;
    };
    std::vector<ServiceLook> _services;
    engine::Ref<engine::Template> _serviceButtonPrefab;
    engine::Ref<engine::SceneObject> _buttonsContainer;
    engine::Ref<engine::Label> _emailTextElement;

    engine::Event<std::string> LinkServiceButtonClickEvent;
    engine::Event<UserServiceData> UnlinkServiceButtonClickEvent;

    void UpdateEmail(const std::string& email) { _emailTextElement->SetText(email); }
    void UpdateServices(const std::vector<UserServiceData>& linked,
                        const std::vector<std::string>& supportedTypes);
    void AddService(const UserServiceData& service);
    void RemoveService(const UserServiceData& service);
    // Of the row that shows this service; without an id, of the one that could.
    void SetLoading(const std::string& type, const std::string& id, bool isLoading);

    void Open() override;

private:
    void AddRow(const ServiceLook& look, std::optional<UserServiceData> service);
    ServiceButtonView& MakeRow(engine::SceneObject& container);
    ServiceButtonView* FindRow(const std::string& type, const std::string& id) const;

    ObjectPool<ServiceButtonView> _serviceButtonsPool{
        [this](engine::SceneObject& container) -> auto& { return MakeRow(container); }};
};

}  // namespace sdk
