#pragma once

#include "core/util/MonoSingleton.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Template.h"
#include "tools/editor/toolbar/ToolSelectionTool.h"
#include "tools/palette/PaletteButton.h"

namespace tools {

// The palette: a button for each tool of some groups, and which one is in use.
class CreatorControlAssistant : public core::MonoSingleton<CreatorControlAssistant> {
    REFLECTED(core::MonoSingleton<CreatorControlAssistant>)

    engine::Refs<ToolSelectionTool> groups;
    engine::Ref<engine::Template> button;
    engine::Ref<engine::Label> hint;  // what the chosen one does, or why it can't

    engine::Ref<PaletteButton> currentDelegate;  // null before the first

    void SetDelegate(PaletteButton& action);
    void DoAction(const CreatorSlot& cell);  // that was clicked

    void Init() override;
};

}  // namespace tools
