#include "game/save/OwnerData.h"

#include "game/save/SavePart.h"
#include "sdk/account/KorvaneId.h"

namespace game {

FIELDS(OwnerData, user, isRegistered)

static const SavePart<OwnerData> ownerData("ownerData");

// A guest whom nobody has asked for follows a server that has lost its accounts: he goes on with
// what is there.
OwnerData::Relation OwnerData::ToPlayer() const {
    const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
    if (!account || user == 0 || user == account->InternalUserId()) {
        return Relation::Own;
    }
    if (!isRegistered) {
        return account->IsRegistered() ? Relation::OfGuest : Relation::Own;
    }
    const bool isAskedFor = account->IsRegistered() || account->internalAccount->followsSignOut;
    return isAskedFor ? Relation::OfAnother : Relation::Own;
}

void OwnerData::Update() {
    const sdk::AccountPtr account = sdk::KorvaneId::CurrentAccount();
    if (account && ToPlayer() != Relation::OfAnother) {
        user = account->InternalUserId();
        isRegistered = account->IsRegistered();
    }
}

}  // namespace game
