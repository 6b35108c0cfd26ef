#include <algorithm>

#include "events/CompositeEventItem.h"
#include "events/parts/CutscenePart.h"
#include "events/parts/LevelEventPart.h"
#include "game/Place.h"

namespace events {

struct CutSceneData {
    REFLECTED()
    engine::Ref<story::QuestObject> cutScene;
    int level = 0;  // it plays when a level after this one is won

    bool Viewed() const { return m_Viewed; }
    void SetViewed(bool viewed) { m_Viewed = viewed; }

private:
    bool m_Viewed = false;
};

// Scenes between the levels of an event, one at a time. It stands before the LevelEventPart, so
// that the event's window opens behind the scene:
//
//     - CutscenesPart
//       - cutScene ActionsScriptableObjects/duck_bush, level 3
class CutscenesPart : public EventPart {
    REFLECTED(EventPart)

    std::vector<CutSceneData> cutScenesData;

    void OnInit() override {
        m_LevelPart = EventItem->GetPart<LevelEventPart>();
        TryStartCutScenes();  // the game was closed before it could play
    }
    void UpdateEvent() override { TryStartCutScenes(); }

    void Load(const EventData::SEvent& record) override {
        for (std::size_t i = 0; i < cutScenesData.size(); ++i) {
            cutScenesData[i].SetViewed(std::ranges::count(record.cutscenes, static_cast<int>(i)));
        }
    }
    void Save(EventData::SEvent& record) const override {
        record.cutscenes.clear();
        for (std::size_t i = 0; i < cutScenesData.size(); ++i) {
            if (cutScenesData[i].Viewed()) {
                record.cutscenes.push_back(static_cast<int>(i));
            }
        }
    }

private:
    // In a level nobody sees it: the next update, back in the park, brings it. And a line that
    // wasn't begun anew yet is still that of last time.
    void TryStartCutScenes() {
        if (!m_LevelPart || !EventItem->IsStarted() || game::Place::IsAway()) {
            return;
        }
        const int won = m_LevelPart->GetCurrentLevel();
        for (CutSceneData& due : cutScenesData) {
            if (due.cutScene && due.level < won && !due.Viewed()) {
                due.SetViewed(true);
                due.cutScene->ShowCutscene();
                return;
            }
        }
    }

    engine::Ref<LevelEventPart> m_LevelPart;
};

FIELDS(CutSceneData, cutScene, level)
FIELDS(CutscenesPart, cutScenesData)

}  // namespace events
