#pragma once

#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "engine/scene/RectTransform.h"
#include "ui/toolkit/ITab.h"
#include "ui/windows/UIBaseWindow.h"

namespace ui {

// Shows one of several tabs. Its window calls Init() once and opens the first.
class TabGroup : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::RectTransform> tabsRoot;  // tabs lie directly below it
    std::vector<engine::Ref<ITab>> tabs;
    engine::Ref<UIBaseWindow> parentWindow;  // in which they lie; for their own use

    engine::Event<ITab*> OnTabAdded;
    engine::Event<ITab*> OnTabRemoved;
    engine::Event<ITab*> OnTabOpened;
    engine::Event<ITab*> OnTabClosed;

    virtual void Init();
    virtual void SetActive(bool active);

    // Null when there is none. All others ignore a tab that isn't there.
    ITab* GetTab(const std::string& id) const { return GetTab(IndexOf(id)); }
    ITab* GetTab(int index) const;
    // The first open one and its place; null and -1 when all are closed.
    ITab* GetCurrentOpenedTab(int& index) const;

    // Closes all others. All are told, also those that were closed or open already.
    void OpenTab(const std::string& id) { OpenTab(IndexOf(id)); }
    virtual void OpenTab(int index);
    void CloseTab(const std::string& id) { CloseTab(IndexOf(id)); }
    virtual void CloseTab(int index);
    virtual void CloseAll();
    bool IsTabOpened(const std::string& id) const { return IsTabOpened(IndexOf(id)); }
    bool IsTabOpened(int index) const;
    virtual void UpdateTabs();

    virtual void AddTab(ITab& tab);
    virtual void RemoveTab(ITab& tab);

protected:
    // -1 when there is none.
    int IndexOf(const std::string& id) const;
    int IndexOf(const ITab* tab) const;
    int Count() const { return static_cast<int>(tabs.size()); }
};

}  // namespace ui
