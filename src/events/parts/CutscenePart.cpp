#include "events/parts/CutscenePart.h"

#include "core/util/Whereabouts.h"
#include "engine/base/Log.h"
#include "events/CompositeEventItem.h"
#include "game/GameController.h"
#include "story/graph/ActionManager.h"

namespace events {

FIELDS(CutscenePart, cutScene)

void CutscenePart::PlayInPark() {
    if (core::Whereabouts::IsInLevel()) {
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
    if (!scene) {
        engine::Log::Warning("Cutscene is null");
        return;
    }
    ActionManager::Instance()->PlayQuestObject(*scene, nullptr, ActionManager::Clear::No);
    EventItem->Afterwards([this] { OnComplete(); });
}

}  // namespace events
