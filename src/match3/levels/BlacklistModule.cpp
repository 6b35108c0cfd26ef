/*
 * Ties the module to its mechanic and lifts all bans when the level's logic is reset.
 */
#include "match3/levels/BlacklistModule.h"

#include "match3/levels/MiniLogics.h"

namespace match3 {

FIELDS(BlacklistModule)

static const KnownMechanic blacklist(Mechanic::Blacklist, BlacklistModule::StaticType);

void BlacklistModule::ResetAll() {
    LevelMiniLogic::ResetAll();
    Clear();
}

}  // namespace match3
