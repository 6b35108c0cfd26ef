#include "events/CompositeEventItem.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"

namespace events {

struct CharacterIdlesData {
    REFLECTED()
    std::string name;
    std::string idleChapter;  // the end of his idle file's name: KasimirDefaultIdle_Picnic
};

// People of the park do other things than usual while the event lasts.
class CharacterIdlePart : public EventPart {
    REFLECTED(EventPart)

    std::vector<CharacterIdlesData> characterDatas;

    void OnInit() override { StartIdle(); }
    void StartEvent() override { StartIdle(); }
    void UpdateEvent() override { StartIdle(); }  // the park may have been made anew
    void EndEvent() override { Say(Lasts::No); }
    void StartIdle() { Say(EventItem->IsEventEnd() ? Lasts::No : Lasts::Yes); }

private:
    enum class Lasts { No, Yes };
    // Whoever knows it already isn't disturbed.
    void Say(Lasts lasts) {
        for (const CharacterIdlesData& data : characterDatas) {
            park::BaseCharacter* character = park::Characters::GetCharacterByName(data.name);
            auto* mind = character ? character->Object().Get<park::MainCharacterAI>() : nullptr;
            const std::string idle = lasts == Lasts::Yes ? data.idleChapter : "";
            if (mind && mind->idleChapter != idle) {
                mind->idleChapter = idle;
                mind->LoadStartGameActions();
            }
        }
    }
};

FIELDS(CharacterIdlesData, name, idleChapter)
FIELDS(CharacterIdlePart, characterDatas)

}  // namespace events
