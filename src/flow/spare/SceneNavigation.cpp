/*
 * Lets the player move between the scenes of the park, by a popup with a row for each, by plain
 * buttons, or by a component that asks first. They all end in SceneLoader::ChangeMainScene, and
 * the popup's rows and the asking component compare names with the main scene to see where the
 * player is. The popup brings itself up to date on each opening: Init adds rows that are still
 * missing, then UpdateElements sets the pointer on every row.
 */
#include "flow/spare/SceneNavigation.h"

#include "flow/SceneLoader.h"
#include "flow/SceneQuestion.h"
#include "game/save/SavePart.h"
#include "mainscreen/UIGameWindow.h"
#include "park/ScenesData.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainController.h"

namespace flow {

FIELDS(SceneNavigationItemSO, realSceneName, mainImage, prefab, sceneNameSheet, sceneNameKey)
FIELDS(SceneNavigationItem, image, title, currentPointer)
METHODS(SceneNavigationItem, LoadScene)
FIELDS(UISceneNavigationPopup, sceneItemParent, comingSoonItem, mainSceneData, scenesData)

static std::string MainSceneName() {
    const SceneSettings* scene = SceneLoader::MainSceneSettings();
    // Without a main scene the name is empty, which matches no row that has a name.
    return scene ? scene->sceneName : "";
}

// --- one of them

void SceneNavigationItem::Init(const SceneNavigationItemSO& item) {
    sceneName = item.realSceneName;
    image->picture = item.mainImage;
    title->SetTextKey(item.sceneNameKey, item.sceneNameSheet);
    title->UpdateLocalizedText();
}

void SceneNavigationItem::UpdateElements() {
    currentPointer->SetActive(sceneName == MainSceneName());
}

void SceneNavigationItem::LoadScene() {
    // Choosing the scene that the player is already in does nothing. The active scene is compared
    // as well, as it need not be the main one.
    if (sceneName != MainSceneName() && sceneName != Scenes::Active()) {
        SceneLoader::Instance()->ChangeMainScene(sceneName);
    }
}

// --- all

void UISceneNavigationPopup::Init() {
    CreateSceneItem(*mainSceneData);
    for (const SceneNavigationItemSO* scene : scenesData) {
        if (game::Saved<park::ScenesData>().HasScene(scene->realSceneName)) {
            CreateSceneItem(*scene);
        }
    }
    // Shown while at most one further scene is configured, whether or not the player has reached
    // it.
    comingSoonItem->SetActive(scenesData.size() <= 1);
    // Set after the rows are made, so that it is placed behind them.
    comingSoonItem->SetSiblingIndex(static_cast<int>(sceneItemParent->Children().size()));
}

void UISceneNavigationPopup::CreateSceneItem(const SceneNavigationItemSO& item) {
    // Rows outlive the closing of the window. Without this test, each opening would add them all
    // again.
    bool isThere = std::ranges::any_of(createdItems, [&item](const SceneNavigationItem* one) {
        return one->SceneName() == item.realSceneName;
    });
    if (!isThere) {
        auto* made = item.prefab->Make(sceneItemParent).Get<SceneNavigationItem>();
        made->Init(item);
        createdItems.emplace_back(made);
    }
}

void UISceneNavigationPopup::OpenWindow() {
    Init();
    for (SceneNavigationItem* item : createdItems) {
        // Rows made earlier need this too, since the player may have changed scene since then.
        item->UpdateElements();
    }
    UIPopupWindow::OpenWindow();
}

void UISceneNavigationPopup::CloseWindow() {
    if (auto* park = ui::MadeWindow<mainscreen::UIGameWindow>()) {
        park->ShowBottomElements();
    }
    UIPopupWindow::CloseWindow();
}

// --- on objects of the park

// There only when there is anywhere to go.
class SceneNavigationButton : public engine::Component {
    REFLECTED(engine::Component)

    void WhenStarted() override {
        SceneLoader::OnSceneChanged.Add(this, &SceneNavigationButton::OnSceneChanged);
        // The event tells only of later changes, so the first state is set by hand. The names are
        // not used.
        OnSceneChanged("", "");
    }

private:
    void OnSceneChanged(std::string, std::string) {
        Object().SetActive(game::Saved<park::ScenesData>().AdditionalScenesCount() > 0);
    }
};

class SceneButton : public engine::Component {
    REFLECTED(engine::Component)

    void LoadScene(std::string name) {
        // A press while the story plays is dropped, not kept for later.
        if (!story::ActionManager::Plays()) {
            SceneLoader::Instance()->ChangeMainScene(name);
        }
    }
};

// Asks before it takes the player to another scene.
class ChangeSceneWithBreakDialogueComponent : public engine::Component {
    REFLECTED(engine::Component)
    std::string sceneName;
    engine::Event<> onAccept;  // the player is there
    engine::Event<> onDeny;

    // Ends in onAccept or onDeny. If the player is already there, onAccept comes at once, without
    // a question.
    void SwitchScene() {
        if (sceneName == MainSceneName()) {
            return onAccept();
        }
        // The answer may come after this component is gone, hence the reference that is tested
        // before use.
        const bool isAsked = AskToChangeScene([self = engine::Ref(this)](bool goes) {
            if (self) {
                goes ? self->Go() : self->onDeny();
            }
        });
        // No question could be put, which counts as a refusal.
        if (!isAsked) {
            onDeny();
        }
    }

private:
    void Go() {
        // Added before the change is asked for, so that the news can't be missed even if it comes
        // during the call.
        SceneLoader::OnSceneChanged.Add(this,
                                        &ChangeSceneWithBreakDialogueComponent::OnSceneChanged);
        SceneLoader::Instance()->ChangeMainScene(sceneName);
    }
    void OnSceneChanged(std::string, std::string next) {
        if (next == sceneName) {
            // Changes to other scenes are passed over. Once the right one has come, listening
            // stops first, so that later visits don't call onAccept again.
            SceneLoader::OnSceneChanged.RemoveAll(this);
            onAccept();
        }
    }
};

FIELDS(SceneNavigationButton)
FIELDS(SceneButton)
METHODS(SceneButton, LoadScene)
FIELDS(ChangeSceneWithBreakDialogueComponent, sceneName, onAccept, onDeny)
METHODS(ChangeSceneWithBreakDialogueComponent, SwitchScene)

}  // namespace flow
