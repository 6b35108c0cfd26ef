#include "match3/levels/mechanics/BlacklistModule.h"

#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(BlacklistModule)

static const KnownMechanic blacklist({.name = "Blacklist",
                                      .type = BlacklistModule::StaticType,
                                      .place = 102});

BlacklistModule* BlacklistModule::Current() {
    const LevelLogic* level = SessionAssistant::Logic();
    return level ? level->GetMatch3MiniLogic<BlacklistModule>() : nullptr;
}

void BlacklistModule::ResetAll() {
    LevelMiniLogic::ResetAll();
    Clear();
}

AimedAt::AimedAt(Slot& target) : target(&target) {
    target.ShowSelection();
    if (BlacklistModule* banned = BlacklistModule::Current()) {
        banned->Ban(&target);
    }
}

AimedAt::~AimedAt() {
    if (!target) {
        return;
    }
    target->HideSelection();
    if (BlacklistModule* banned = BlacklistModule::Current()) {
        banned->Unban(target);
    }
}

bool AimedAt::Anybody(const Slot& slot) {
    const BlacklistModule* banned = BlacklistModule::Current();
    return banned && std::ranges::count(banned->GetList(), &slot) > 0;
}

}  // namespace match3
