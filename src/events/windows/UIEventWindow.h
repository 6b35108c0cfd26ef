#pragma once

#include "core/util/InstantiateExtension.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace events {

class CompositeEventItem;

// A window that shows a live event: its own popup, or what it adds to other windows.
class UIEventWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    bool hideHUDOnOpen = false;                                // the park's buttons
    core::Sibling sibling = core::Sibling::SetAsFirstSibling;  // its place inside another window

    // When the event ends while this is open, `goodbye` takes the place of these, with the text
    // NightPicnic.End of the sheet Events.
    engine::Refs<engine::SceneObject> whileItRuns;
    engine::Ref<engine::SceneObject> clock;  // the same, and gone when the event has no end
    engine::Ref<engine::Label> goodbye;

    bool IsAutoOpen = false;  // by the game, not by the player; until it closes

    CompositeEventItem* Item() const { return m_Item; }
    virtual void Init(CompositeEventItem& item);

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;

    static void HideHUD();
    static void ShowHUD();

protected:
    // Below a window that brings something: from there the player comes back to the park.
    void CloseBelow();
    virtual void WhenOver() {}
    void ShowGoodbye(bool shown) const;
    // Again each second. An event without an icon has nobody else who sees its end.
    void ShowTimeLeft(engine::Label& text);

private:
    void WhenUpdated();

    engine::Ref<CompositeEventItem> m_Item;
    bool isOver = false;
};

}  // namespace events
