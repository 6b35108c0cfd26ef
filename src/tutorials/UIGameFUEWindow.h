#pragma once

#include "engine/canvas/Label.h"
#include "tutorials/UIFUEObject.h"
#include "ui/anim/UITweenMoveAnimation.h"
#include "ui/highlight/UIFUEMaskController.h"

namespace tutorials {

// Nora explains something in the park: all is dark but what she talks about. Each tutorial is a
// file in settings_fue:FUEPrefabs:
//
//     UIGameFUEWindow::Show("open_journal");
//
// It ends by itself when what it shows is gone, and when the park has something else to say.
class UIGameFUEWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "GameFUE";

    engine::Ref<engine::SceneObject> fueObjectsRoot;
    engine::Ref<engine::SceneObject> handsRoot;
    engine::Ref<engine::SceneObject> textPanel;
    engine::Ref<ui::UITweenMoveAnimation> textPanelAnimation;  // of the speaker too
    engine::Ref<engine::Label> textElement;
    engine::Ref<engine::SceneObject> characterFigure;
    engine::Ref<engine::SceneObject> leftTail;
    engine::Ref<engine::SceneObject> rightTail;
    engine::Ref<ui::UIFUEMaskController> mask;

    engine::Event<> OnFUEComplete;  // each time that a tutorial ends

    // Queued, it waits until no other window is open and no scene plays. InScene: the scene that
    // plays has begun it.
    enum class Turn { Now, InQueue, InScene };
    // False without such a tutorial, and when the player has had it.
    static bool Show(const std::string& key, Turn turn = Turn::Now);
    // For one with a moment of its own. When it is broken off it doesn't come again in the park,
    // and there may be no such tutorial.
    static bool ShowHere(const std::string& key);
    static bool HasFUE(const std::string& key);
    void UnloadFUE() { CloseWindow(); }

    UIFUEObject* CurrentFUE() const { return current; }

    void ShowTextBox(const std::string& text);
    void HideTextBox();

    void OpenWindow() override;
    void CloseWindow() override;
    void HideWindowImmediately() override;
    void TryCloseWindowByEscapeButton() override { CloseWindowByMask(); }
    // Who doesn't do what he is shown may know it already: a second tap beside it ends it.
    void CloseWindowByMask();

    void EachLateStep() override;

protected:
    void CreateWindow() override;

private:
    void LoadFUE(const std::string& key);
    void EndFUE();
    void WhenOtherOpens(ui::UIBaseWindow& window);
    void WhenSceneBegins();
    void BreakOff();
    void PlaceText();
    std::optional<engine::Vec2> FreePlaceBeside(const engine::Rect& thing) const;
    void StandAt(float side, float aside);
    void SpeakAbove(const engine::Rect& thing);
    bool Covers(const engine::Rect& thing, float side, float aside) const;

    std::string next;  // is shown as soon as this opens
    bool isInScene = false;
    bool isBrokenOff = false;
    engine::Ref<UIFUEObject> current;
    float secondsInTheDark = 0;
    float wordsHeight = 0;  // where they are while nothing is in the way
};

}  // namespace tutorials
