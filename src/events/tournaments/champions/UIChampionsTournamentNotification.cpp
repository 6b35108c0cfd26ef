#include "account/GameServer.h"
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/tournaments/UITournamentNotification.h"
#include "events/tournaments/champions/ChampionsTournamentPart.h"

namespace events {

// The icon of the teams' cup: also in which round the player's team cooks, or that it is out.
// Without a connection nobody knows.
class UIChampionsTournamentNotification : public UITournamentWithFlyObjectNotification {
    REFLECTED(UITournamentWithFlyObjectNotification)

    engine::Ref<engine::SceneObject> roundNameObject;  // around the text
    engine::Ref<engine::Label> roundName;
    engine::Ref<engine::SceneObject> offlineObject;

    // With the last second the event may be gone, and the icon with it.
    void OnUpdateEvent() override {
        UpdateElements();
        UITournamentWithFlyObjectNotification::OnUpdateEvent();
    }
    // Each second: the connection comes and goes without a word.
    void UpdateTimerText() override {
        UpdateElements();
        UITournamentWithFlyObjectNotification::UpdateTimerText();
    }

private:
    void UpdateElements() {
        const bool isOffline =
            Tournament()->Offline() || !account::GameServer::Instance().IsOnline();
        const std::string text = RoundText();
        offlineObject->SetActive(isOffline);
        roundNameObject->SetActive(!isOffline && !text.empty());
        roundName->SetText(text);
    }
    std::string RoundText() const {
        const auto* cup = dynamic_cast<const ChampionsTournamentPart*>(Table());
        if (!cup || !cup->TeamExist || cup->Round == 0) {
            return "";
        }
        const auto say = [](const char* key) { return core::Language::Get(key, "Events"); };
        return cup->LoseRound > 0 ? say("TheGoldenLadle.Out")
                                  : engine::Format(say("TheGoldenLadle.Round"), cup->Round);
    }
};

FIELDS(UIChampionsTournamentNotification, roundNameObject, roundName, offlineObject)

}  // namespace events
