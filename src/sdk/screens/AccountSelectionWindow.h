#pragma once

#include "engine/canvas/Label.h"
#include "engine/scene/Template.h"
#include "sdk/kit/ButtonView.h"
#include "sdk/kit/ObjectPool.h"
#include "sdk/kit/Window.h"

namespace sdk {

// Somebody who was here before.
class AccountView : public LoaderView {
    REFLECTED(LoaderView)
    engine::Ref<engine::Button> _selectButton;
    engine::Ref<engine::Button> _removeButton;
    engine::Ref<engine::Label> _emailTextElement;

    const std::string& Email() const { return _emailTextElement->text; }
    void SetEmail(const std::string& email) { _emailTextElement->SetText(email); }
    void EnableButtons(bool enabled);
};

// Who is playing?
class AccountSelectionWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::Button> _connectAccountButton;
    engine::Ref<ButtonView> _playGuestButton;
    engine::Ref<engine::Template> _viewAccountPrefab;
    engine::Ref<engine::SceneObject> _viewAccountContainer;
    engine::Ref<engine::SceneObject> _nobody;  // in place of the rows while there are none

    engine::Event<std::string> SelectAccountButtonClickEvent;  // with the address
    engine::Event<std::string> RemoveAccountButtonClickEvent;
    engine::Event<>& ConnectAccountButtonClickEvent() { return _connectAccountButton->clicked; }
    engine::Event<>& PlayGuestButtonClickEvent() { return _playGuestButton->ButtonSelf().clicked; }

    void AddSavedAccount(const std::string& email);
    void RemoveSavedAccount(const std::string& email);
    void StartAccountLoading(const std::string& email);
    void FinishAccountLoading(const std::string& email);
    void ShowPlayGuestButton(bool shown) { _playGuestButton->Object().SetActive(shown); }
    void StartGuestLoading();
    void FinishGuestLoading();

    void Open() override;
    void EachStep() override;

private:
    AccountView* Find(const std::string& email) const;
    AccountView& MakeRow(engine::SceneObject& container);
    void EnableButtons(bool enabled);

    ObjectPool<AccountView> _viewAccountPool{
        [this](engine::SceneObject& container) -> auto& { return MakeRow(container); }};
};

}  // namespace sdk
