/*
 * Opens a list of windows by name, either at once or when the game reports ready, and remembers
 * those it got so that it can close them when it is destroyed itself.
 */
#include "game/GameController.h"
#include "ui/windows/UIMainController.h"

namespace flow {

// Opens a scene's own windows, and closes them with the scene.
class UIScenePreloader : public engine::Component {
    REFLECTED(engine::Component)
    std::vector<std::string> preloadPrefabs;  // their names
    bool onGameReady = true;                  // not before

    void WhenCreated() override {
        if (onGameReady) {
            game::GameController::OnGameReady.Add(this, &UIScenePreloader::Open);
        } else {
            Open();
        }
    }

    void WhenDestroyed() override {
        for (ui::UIBaseWindow* window : opened) {
            // A window may be gone before this component, and at shutdown the main controller too.
            if (window && ui::UIMainController::HasInstance()) {
                window->CloseWindow();
            }
        }
    }

private:
    void Open() {
        for (const std::string& name : preloadPrefabs) {
            // Names that yield no window are skipped and not remembered.
            if (ui::UIBaseWindow* window = ui::UIMainController::Instance()->GetWindow(name)) {
                window->OpenWindow();
                opened.emplace_back(window);
            }
        }
    }

    std::vector<engine::Ref<ui::UIBaseWindow>> opened;
};

FIELDS(UIScenePreloader, preloadPrefabs, onGameReady)

}  // namespace flow
