#pragma once

#include "engine/base/Meaning.h"

namespace ui {

class UIBaseWindow;

// A window is called like its file in windows/, and there is one of that name in the whole game.
using WindowName = engine::Name<UIBaseWindow>;
engine::Meaning FindNamed(UIBaseWindow*, std::string_view name, std::string_view saidBy);

}  // namespace ui
