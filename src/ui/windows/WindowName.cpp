#include "ui/windows/WindowName.h"

namespace ui {

// One that isn't there yet is no fault: see NeedsWindow. It keeps its short name, by which the
// manager knows it.
engine::Meaning FindNamed(UIBaseWindow*, std::string_view name, std::string_view) {
    return {std::string(name), ""};
}

}  // namespace ui
