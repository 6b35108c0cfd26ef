/*
 * Fills the palette with a button for each cell tool of the groups, remembers the chosen button
 * and passes clicked cells to it. What a tool throws ends up as text in the hint.
 */
#include "tools/palette/CreatorControlAssistant.h"

#include "tools/palette/CreatorFieldAssistant.h"

namespace tools {

FIELDS(CreatorControlAssistant, groups, button, hint)

void CreatorControlAssistant::Init() {
    for (ToolSelectionTool* group : groups) {
        for (const std::unique_ptr<CreatorTool>& tool : group->tools) {
            // A group may also hold tools that don't work on cells; those get no button.
            if (auto* forCells = dynamic_cast<CellTool*>(tool.get())) {
                button->Make(&Object()).Need<PaletteButton>().Init(*forCells);
            }
        }
    }
}

void CreatorControlAssistant::SetDelegate(PaletteButton& action) {
    // First off, then on: a button that is chosen again must end up highlighted.
    if (currentDelegate) {
        currentDelegate->DisActiveHover();
    }
    currentDelegate = &action;
    action.ActiveHover();
    hint->SetText(action.Tooltip());
}

void CreatorControlAssistant::DoAction(const CreatorSlot& cell) {
    if (!currentDelegate) {
        return;
    }
    CreatorFieldAssistant& level = *CreatorFieldAssistant::Instance();
    try {
        // Only a real change rebuilds the board and counts as unsaved.
        if (currentDelegate->DoAction(*level.level, cell)) {
            level.Change();
        }
    } catch (const std::exception& error) {
        hint->SetText(error.what());
    }
}

}  // namespace tools
