#include "match3/levels/BlacklistModule.h"

#include "match3/levels/MiniLogics.h"

namespace match3 {

FIELDS(BlacklistModule)

static const KnownMechanic blacklist(Mechanic::Blacklist, BlacklistModule::StaticType);

void BlacklistModule::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    _complete = true;
}

void BlacklistModule::ResetAll() {
    LevelMiniLogic::ResetAll();
    _complete = true;
    Clear();
}

}  // namespace match3
