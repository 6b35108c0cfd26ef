#pragma once

#include <string>
#include <vector>

#include "shop/offers/SpecialOffersController.h"
#include "tests/TemporaryFolder.h"
#include "tests/shop/purchases/Buyer.h"
#include "tools/LocalServer.h"

namespace shop {

// A game whose player is offered something.
class OfferGame : public testing::Test {
protected:
    OfferGame() {
        engine::Files::Write(folder / "phone/content/ui_main/offers/Any.asset", "SpecialOfferSO\n");
    }

    // One start of the game. The player has reached level 20 and never paid.
    struct Start : Buyer {
        explicit Start(OfferGame& test)
            : Buyer(test.folder.path / "phone", test.server.Address(), test.folder / "accounts.db"),
              offers(&SpecialOffersController::CreateInstance(true)) {
            game.Progress().Match3Level = 20;
        }

        // Each is an offer for a dollar that anybody may have, but for what is said of it.
        void Offer(const std::vector<std::string>& changes) {
            engine::Json list = engine::Json::List();
            for (const std::string& text : changes) {
                engine::Json offer = *engine::Json::Parse(Plain);
                const engine::Json change = *engine::Json::Parse(text);
                for (const auto& [name, value] : change.GetMembers()) {
                    offer.Set(name, value);
                }
                list.Add(offer);
            }
            engine::Json data = engine::Json::Object(
                {{"segments", *engine::Json::Parse(Segments)}, {"list", list}});
            offers->AddOffersByJson(engine::Json::Object({{"data", data}}).Write());
            OpenStore();
            Wait(0.1);  // it knows the new prices a little later
        }
        bool CanHave(const std::string& id = "a",
                     SpecialOfferLocation where = SpecialOfferLocation::Game) {
            SpecialOffer* offer = offers->GetByKey(id);
            return offer && offer->IsAvailableOnLocation(where);
        }

        engine::Ref<SpecialOffersController> offers;
    };

    static constexpr const char* Plain =
        R"({"id": "a", "asset": "Any", "location": "Game", "reset": 1,
            "productKey": {"key": "one", "android": "one", "$android": "1.00"},
            "rewards": [{"id": "Coins", "amount": 100}]})";
    static constexpr const char* Segments =
        R"([{"id": "1", "regmax": 9}, {"id": "2", "isDepositor": true}])";

    TemporaryFolder folder;
    tools::LocalServer server{folder.path / "accounts.db",
                              Buyer::ServerOptions(folder.path / "server")};
};

}  // namespace shop
