/*
 * Declares the window with the player's applications, split over two containers, and the events by
 * which it reports clicks. It decides nothing itself: a caller sets the email, adds applications
 * after Open(), and listens to the events. AddToMyApps and AddToOtherApps differ only in the
 * container that they hand to Add.
 */
#pragma once

#include <optional>

#include "engine/scene/Template.h"
#include "sdk/kit/ApplicationView.h"
#include "sdk/kit/ObjectPool.h"
#include "sdk/kit/Window.h"

namespace sdk {

// The account: this game, and the others that the player has or could have.
class MainWindow : public Window {
    REFLECTED(Window)
    engine::Ref<engine::Template> _viewAppPrefab;
    engine::Ref<engine::SceneObject> _myGamesContainer;
    engine::Ref<engine::SceneObject> _otherGamesContainer;
    engine::Ref<engine::Label> _emailTextElement;

    engine::Event<> SettingsButtonClickEvent;
    engine::Event<> SignOutButtonClickEvent;
    // Carries the id of the application whose card was clicked, as does the install event below.
    engine::Event<std::int16_t> OpenAppButtonClickEvent;
    engine::Event<std::int16_t> InstallButtonClickEvent;

    void UpdateEmail(const std::string& email) { _emailTextElement->SetText(email); }
    void AddToMyApps(const UserApplicationData& app, ApplicationType type) {
        Add(*_myGamesContainer, app, type);
    }
    void AddToOtherApps(const UserApplicationData& app, ApplicationType type) {
        Add(*_otherGamesContainer, app, type);
    }

    void Open() override;

private:
    void Add(engine::SceneObject& container, const UserApplicationData& app, ApplicationType type);
    ApplicationView& MakeCard(engine::SceneObject& container);

    // The pool calls this lambda when it needs a new card. It holds this window's address, so the
    // pool mustn't outlive the window; as a member it doesn't.
    ObjectPool<ApplicationView> _viewAppPool{
        [this](engine::SceneObject& container) -> auto& { return MakeCard(container); }};
};

}  // namespace sdk
