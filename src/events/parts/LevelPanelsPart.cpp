#include "core/util/UIConstants.h"
#include "events/parts/UIEventPart.h"

namespace events {

// What an event shows beside the windows around a level: `wanted` beside its goals, `found` beside
// what it has brought, `lost` when it has to be tried again. A `both` moves from the first to the
// second.
//
//     - LevelPanelsPart wanted parts/ClickWanted, found parts/ClickFound
class LevelPanelsPart : public UIEventPart {
    REFLECTED(UIEventPart)

    engine::Ref<engine::Template> wanted;
    engine::Ref<engine::Template> found;
    engine::Ref<engine::Template> lost;
    engine::Ref<engine::Template> both;

    void OnInit() override {
        constexpr const char* Goals = core::UIConstants::WINDOW_TASK_FOR_LEVEL;
        constexpr const char* Won = "LevelComplete";
        m_Parts.clear();
        Add({Goals}, wanted);
        Add({Won}, found);
        Add({"TryLevelAgain"}, lost);
        Add({Goals, Won}, both);
        UIEventPart::OnInit();
    }

private:
    void Add(std::vector<ui::WindowName> windows, const engine::Ref<engine::Template>& panel) {
        if (panel) {
            m_Parts.push_back(Beside(std::move(windows), panel));
        }
    }
};

FIELDS(LevelPanelsPart, wanted, found, lost, both)

}  // namespace events
