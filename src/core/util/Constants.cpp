#include "core/util/Constants.h"

namespace core {

static const char* OfEnvironment(Environment environment, const char* development,
                                 const char* production, const char* office) {
    switch (environment) {
        case Environment::Production:
            return production;
        case Environment::Office:
            return office;
        default:
            return development;
    }
}

const char* Constants::GetKeyGameId(Environment environment) {
    return OfEnvironment(environment, "game_id", "p_game_id", "office_game_id");
}

const char* Constants::GetKeyGameToken(Environment environment) {
    return OfEnvironment(environment, "game_token", "p_game_token", "office_game_token");
}

}  // namespace core
