#include "events/parts/UIEventPart.h"

#include <algorithm>
#include <utility>

#include "events/CompositeEventItem.h"
#include "ui/windows/UIMainController.h"

namespace events {

using ui::UIBaseWindow;
using ui::UIMainController;

FIELDS(UIEventWindowInfo, m_WindowId, m_RootId, m_AutoOpen, m_AutoClose, m_Active,
       m_CheckWindowOpening, m_Windows)
FIELDS(UIEventPart, m_Parts)

UIEventWindowInfo UIEventPart::Beside(std::vector<ui::WindowName> windows,
                                      const engine::Ref<engine::Template>& panel) {
    return {.m_WindowId = std::move(windows),
            .m_RootId = "beside",
            .m_AutoOpen = true,
            .m_AutoClose = true,
            .m_Windows = {panel}};
}

void UIEventPart::OnInit() {
    if (EventItem->IsEventEnd()) {
        return;
    }
    UIMainController::OnWindowAdded.Add(this, &UIEventPart::AddUIToWindows);
    UIMainController::OnWindowOpened.Add(this, &UIEventPart::OpenUIWindows);
    for (const UIEventWindowInfo& info : m_Parts) {
        for (const ui::WindowName& host : info.m_WindowId) {
            CreateEventWindows(info, host);
        }
    }
}

void UIEventPart::AddUIToWindows(std::string windowId) {
    for (const UIEventWindowInfo& info : m_Parts) {
        if (std::ranges::count(info.m_WindowId, windowId) > 0) {
            CreateEventWindows(info, windowId);
        }
    }
}

static UIEventWindow* In(const engine::Template& file) {
    return file.Root().Get<UIEventWindow>();
}

static void MoveInto(UIBaseWindow& host, const std::string& rootId, UIBaseWindow& window) {
    window.ParentWindow = &host;
    for (engine::SceneObject* root : host.AdditionalRoots) {
        if (root->Name() == rootId) {
            window.Object().SetParent(root, engine::Keep::LocalPlace);
        }
    }
}

void UIEventPart::CreateEventWindows(const UIEventWindowInfo& info, const std::string& hostId) {
    UIBaseWindow* host = UIMainController::FindMadeWindow(hostId);
    for (const engine::Template* file : info.m_Windows) {
        UIEventWindow* original = In(*file);
        if (!host || !original) {
            continue;
        }
        UIBaseWindow* window = UIMainController::FindMadeWindow(original->nameId);
        if (window) {
            MoveInto(*host, info.m_RootId, *window);
        } else {
            window = &CreateEventWindow(info, *host, *original);
        }
        if (info.m_AutoOpen) {
            host->OnWindowOpen.Add(window, &UIBaseWindow::OpenWindow);
        }
        if (info.m_AutoClose) {
            host->OnWindowClosed.Add(window, [window, host] {
                if (window->ParentWindow == host) {  // else it is in the next one already
                    window->CloseWindow();
                }
            });
        }
    }
}

UIEventWindow& UIEventPart::CreateEventWindow(const UIEventWindowInfo& info, UIBaseWindow& host,
                                              UIEventWindow& original) {
    UIMainController& manager = *UIMainController::Instance();
    UIEventWindow* made = nullptr;
    if (info.m_RootId.empty()) {
        made = &manager.LoadWindowByPrefab<UIEventWindow>(
            original, UIMainController::AttachToUIRoot::Yes, -1);
        made->ParentWindow = &host;
    } else {
        made = host.AddChildWindow(original, info.m_RootId, original.sibling,
                                   info.m_Active ? core::CopyIs::On : core::CopyIs::Off);
        manager.AddWindow(*made);
    }
    made->Init(*EventItem);
    m_ControllableWindows.push_back(made);
    return *made;
}

// Several windows share one that moves between them.
void UIEventPart::OpenUIWindows(UIBaseWindow& host) {
    for (const UIEventWindowInfo& info : m_Parts) {
        const bool moves = info.m_CheckWindowOpening || info.m_WindowId.size() > 1;
        if (!moves || std::ranges::count(info.m_WindowId, host.nameId) == 0) {
            continue;
        }
        for (const engine::Template* file : info.m_Windows) {
            UIEventWindow* original = In(*file);
            if (auto* window =
                    original ? UIMainController::FindMadeWindow(original->nameId) : nullptr) {
                MoveInto(host, info.m_RootId, *window);
            }
        }
    }
}

void UIEventPart::ClearWindows() {
    UIMainController::OnWindowAdded.RemoveAll(this);
    UIMainController::OnWindowOpened.RemoveAll(this);
    if (!UIMainController::HasInstance()) {
        return;
    }
    for (engine::Ref<UIEventWindow>& window : std::exchange(m_ControllableWindows, {})) {
        if (window) {
            UIMainController::Instance()->RemoveWindow(*window);
        }
    }
}

}  // namespace events
