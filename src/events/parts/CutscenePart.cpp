/*
 * Plays the scene of an event through the story's ActionManager, at once or after the main scene
 * has loaded, and leaves it to the event's Afterwards to call OnComplete, which marks it viewed.
 */
#include "events/parts/CutscenePart.h"

#include "engine/base/Log.h"
#include "events/CompositeEventItem.h"
#include "game/GameController.h"
#include "game/Place.h"
#include "story/graph/ActionManager.h"

namespace events {

FIELDS(CutscenePart, cutScene)

void CutscenePart::PlayInPark() {
    if (game::Place::IsAway()) {
        game::GameController::Instance()->OnMainSceneLoaded.Add(this, &CutscenePart::Play);
    } else {
        Play();
    }
}

void CutscenePart::PlayCutScene(story::QuestObject* scene) {
    using story::ActionManager;
    if (!EventItem->IsStarted() || m_Viewed) {
        return;
    }
    // Returns before OnComplete is handed over, so a missing scene isn't counted as viewed.
    if (!scene) {
        engine::Log::Warning("Cutscene is null");
        return;
    }
    ActionManager::Instance()->PlayQuestObject(*scene, nullptr, ActionManager::Clear::No);
    EventItem->Afterwards([this] { OnComplete(); });
}

}  // namespace events
