#include "game/save/OwnerData.h"

#include "game/save/SavePart.h"
#include "sdk/account/KorvaneId.h"

namespace game {

FIELDS(OwnerData, user, isRegistered, isBegunAnew)

static const SavePart<OwnerData> ownerData("ownerData");

// Whoever signs in takes along what they have played as a guest. A guest whom nobody has asked for
// follows a server that has lost its accounts: he goes on with what is there.
bool OwnerData::BelongsToAnother() const {
    const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
    return account && isRegistered && user != 0 && user != account->InternalUserId() &&
           (account->IsRegistered() || account->internalAccount->followsSignOut);
}

void OwnerData::GiveToPlayer() {
    if (const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount()) {
        user = account->InternalUserId();
        isRegistered = account->IsRegistered();
    }
}

void OwnerData::Update() {
    if (!BelongsToAnother()) {
        GiveToPlayer();
    }
}

}  // namespace game
