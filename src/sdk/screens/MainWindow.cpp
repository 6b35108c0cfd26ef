/*
 * Fills the account window with application cards. Cards come from one pool that both containers
 * share, and MakeCard builds a new one when none is free. A click on a card goes out through the
 * window's own events, so listeners needn't know the cards.
 */
#include "sdk/screens/MainWindow.h"

namespace sdk {

FIELDS(MainWindow, FIELD_AS(_viewAppPrefab, "card"), FIELD_AS(_myGamesContainer, "mine"),
       FIELD_AS(_otherGamesContainer, "others"), FIELD_AS(_emailTextElement, "email"))

void MainWindow::Open() {
    Window::Open();
    // Cards of the last opening go back to the pool, so both lists have to be filled again after
    // this.
    _viewAppPool.FreeAll();
}

void MainWindow::Add(engine::SceneObject& container, const UserApplicationData& app,
                     ApplicationType type) {
    _viewAppPool.GetFreeOrCreateNew(container).SetAppData(app, type);
}

ApplicationView& MainWindow::MakeCard(engine::SceneObject& container) {
    auto& card = _viewAppPrefab->Make(&container).Need<ApplicationView>();
    card._settingsButton->clicked.Add(this, [this] { SettingsButtonClickEvent(); });
    card._signOutButton->clicked.Add(this, [this] { SignOutButtonClickEvent(); });
    // The id is read at the click, not here: a pooled card may show another application by then.
    card._openAppButton->clicked.Add(this, [this, &card] { OpenAppButtonClickEvent(card.Id()); });
    card._installButton->clicked.Add(this, [this, &card] { InstallButtonClickEvent(card.Id()); });
    return card;
}

}  // namespace sdk
