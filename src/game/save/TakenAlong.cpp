#include "game/save/TakenAlong.h"

namespace game {

static engine::Registry<std::string, TakenAlong::Put>& Known() {
    static engine::Registry<std::string, TakenAlong::Put> known("what players take along");
    return known;
}

TakenAlong::TakenAlong(const char* name, Put put, const engine::Claim& claim)
    : known(Known().Add(name, put, claim)) {}

void TakenAlong::PutAll(SaveUserData& left, SaveUserData& next, Left whose) {
    Known().Each([&](const std::string&, Put put) { put(left, next, whose); });
}

}  // namespace game
