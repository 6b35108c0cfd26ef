#pragma once

#include "engine/base/Event.h"
#include "tools/editor/fields/UIClassInspector.h"
#include "ui/anim/UITweenMoveAnimation.h"

namespace tools {

// The inspector within the window of the level editor. It is open to look at a record, and while
// somebody edits it the board is covered:
//
//     inspector.Init(...); inspector.Open(); inspector.StartEdit();
//
// Whoever waits for the end of the edit listens to onEndEdit.
class InspectPopup : public UIClassInspector {
    REFLECTED(UIClassInspector)

    engine::Ref<ui::UITweenMoveAnimation> expandAnimation;
    engine::Ref<engine::SceneObject> inputBlocker;  // over the rows while nobody edits
    engine::Ref<engine::SceneObject> fieldBlocker;  // over the board while somebody does
    engine::Ref<engine::Toggle> all;                // whether it shows all fields
    engine::Event<> onEndEdit;

    static InspectPopup* GetInstance();  // that of the editor's window

    void Open();
    void Close();
    void StartEdit();
    void EndEdit();

    bool IsEditing() const { return active; }
    bool SkipDefault() const { return skipDefaultValues; }
    void SkipDefault(bool skip) { all->SetOn(!skip); }
    void ShowAll(bool showsAll);  // also fields that are as in a new record

    void WhenCreated() override;

private:
    bool active = false;
};

}  // namespace tools
