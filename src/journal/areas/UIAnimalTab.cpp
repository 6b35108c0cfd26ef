#include "journal/areas/UIAnimalAreaContainer.h"
#include "journal/quests/UIQuestTab.h"

namespace journal {

// The journal's page of the animals' wishes: the areas, and the quests of the chosen one.
class UIAnimalTab : public UIQuestTab {
    REFLECTED(UIQuestTab)

    engine::Ref<UIAnimalAreaContainer> areas;

    void UpdateTab() override { areas->UpdateContainer(); }
};

FIELDS(UIAnimalTab, areas)

}  // namespace journal
