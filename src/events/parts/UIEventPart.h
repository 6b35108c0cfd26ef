#pragma once

#include "events/BaseEventPart.h"
#include "events/windows/UIEventWindow.h"
#include "ui/windows/WindowName.h"

namespace events {

// What an event adds to a window of the game.
struct UIEventWindowInfo {
    REFLECTED()
    std::vector<ui::WindowName> m_WindowId;  // of several, it is always in the one that opened last
    std::string m_RootId;     // one of that window's AdditionalRoots; without it, beside the window
    bool m_AutoOpen = false;  // whenever that window opens
    bool m_AutoClose = false;                  // and closes
    bool m_Active = true;                      // below a root: it is there from the start
    bool m_CheckWindowOpening = false;         // another line here has the same window
    engine::Refs<engine::Template> m_Windows;  // files of UIEventWindows
};

// While its event runs, windows of the game have something of it in them.
class UIEventPart : public EventPart {
    REFLECTED(EventPart)

    std::vector<UIEventWindowInfo> m_Parts;

    void OnInit() override;
    void EndEvent() override { ClearWindows(); }
    void OnReset() override { ClearWindows(); }

protected:
    // A panel that opens and closes with any of these windows around a level.
    static UIEventWindowInfo Beside(std::vector<ui::WindowName> windows,
                                    const engine::Ref<engine::Template>& panel);

private:
    void AddUIToWindows(std::string windowId);
    void OpenUIWindows(ui::UIBaseWindow& host);
    void CreateEventWindows(const UIEventWindowInfo& info, const std::string& hostId);
    UIEventWindow& CreateEventWindow(const UIEventWindowInfo& info, ui::UIBaseWindow& host,
                                     UIEventWindow& original);
    void ClearWindows();

    std::vector<engine::Ref<UIEventWindow>> m_ControllableWindows;  // that this part has made
};

}  // namespace events
