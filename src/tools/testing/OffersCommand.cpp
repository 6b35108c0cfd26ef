#include "engine/base/Files.h"
#include "engine/script/Script.h"
#include "shop/offers/SpecialOffersController.h"
#include "tools/LocalServer.h"
#include "tools/store/LocalStore.h"

namespace tools {

// The game asks for its offers anew, as after a long absence.
static void GiveOffers(engine::Script&, engine::Script::Words words) {
    auto* offers = shop::SpecialOffersController::Instance();
    auto list = words.empty() ? std::nullopt : engine::Files::Read(words[0].text);
    if (!offers || !list) {
        throw engine::ScriptError("a file of special offers, once the game has started");
    }
    engine::Files::Write(LocalStore::File.parent_path() / LocalServer::OffersOfScripts, *list);
    offers->Reset();
}

static const engine::ScriptCommand giveOffers{
    "offers FILE",
    "the game server has these special offers: offers content/tools/SpecialOffers.txt", GiveOffers};

}  // namespace tools
