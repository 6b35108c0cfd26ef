#include "story/graph/ActionNode.h"
#include "ui/windows/UIMainController.h"

namespace story {

class RemoveWindowNode : public InstantNode {
    REFLECTED(InstantNode)

    std::string NameId;

    void Apply() override {
        if (ui::UIBaseWindow* window = ui::UIMainController::FindMadeWindow(NameId)) {
            ui::UIMainController::Instance()->RemoveWindow(*window);
        }
    }
};

FIELDS(RemoveWindowNode, NameId)

}  // namespace story
