#pragma once

#include "sdk/desk/SupportList.h"
#include "sdk/kit/Window.h"

namespace sdk {

// A window of the desk in which one chooses from a list.
class BaseSupportListWindow : public Window {
    REFLECTED(Window)
    engine::Ref<SupportList> _list;

    engine::Event<std::string>& ElementSelectEvent() { return _list->selected; }
};

}  // namespace sdk
