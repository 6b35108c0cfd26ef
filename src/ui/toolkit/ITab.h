#pragma once

#include <string>

#include "engine/base/Ref.h"

namespace ui {

class TabGroup;

// One of several pages of a window. A component is a tab by having this as a further base; a
// TabGroup shows one of them at a time.
class ITab {
public:
    virtual ~ITab() = default;

    std::string id;

    // Set by the group.
    bool IsOpened = false;
    engine::Ref<TabGroup> ParentGroup;

    virtual bool IsAvailable() const { return true; }  // can be chosen
    virtual void InitTab() {}                          // once, when the group has found it
    virtual void UpdateTab() {}
    virtual void OpenTab() = 0;
    virtual void CloseTab() = 0;
};

}  // namespace ui
