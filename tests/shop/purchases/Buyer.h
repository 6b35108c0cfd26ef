#pragma once

#include "account/GameServer.h"
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "game/GameController.h"
#include "game/Purse.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/StorageController.h"
#include "settings/GeneralSettings.h"
#include "shop/purchases/IapController.h"
#include "tests/StepUntil.h"
#include "tests/game/save/SavedGame.h"
#include "tools/store/LocalStore.h"

namespace shop {

// A game whose player buys coins. Another one on the same folder is its next start.
class Buyer {
public:
    Buyer(const std::filesystem::path& folder, const std::string& server,
          const std::filesystem::path& book)
        : game(WithPrices(folder)) {
        engine::Device::SetId(folder.filename());
        core::Settings::Get<settings::GeneralSettings>().serverBaseUrls = {server, server, server};
        tools::LocalStore::File = book;
        game::GameController::CreateInstance(true);
        purchases = &IapController::CreateInstance(true);
        Login();
    }

    static void Wait(double seconds) {
        StepUntil([] { return false; }, seconds);
    }
    // Of one that checks what the store says, and keeps its settings there.
    static std::vector<std::string> ServerOptions(const std::filesystem::path& folder) {
        engine::Files::Write(folder / "shared/DeploymentSettings.asset",
                             "DeploymentSettings\n  serverKey key\n");
        return {"--test", "--content", folder};
    }

    void OpenStore() {
        purchases->InitializePaymentSystem();
        EXPECT_TRUE(StepUntil([&] { return purchases->IsInitialized(); }));
    }

    void Buy(const std::string& key = "coins_1") {
        purchases->BuyProductID(*purchases->ProductsStorage.GetItemByProductKey(key));
    }
    // All that was paid for has arrived and is confirmed.
    bool IsSettled() const {
        for (const engine::Json& order : tools::LocalStore::Orders()) {
            if (!order["confirmed"].Bool()) {
                return false;
            }
        }
        return true;
    }
    // The server had a later save than this device. The game would begin anew with it; until then
    // nothing is saved, so nothing is confirmed.
    static bool IsReplaced() {
        const auto& current = game::DeviceSaves().CachedUserProgress;
        return current && current != game::StorageController::Instance()->data;
    }
    void WaitUntilSettled() {
        EXPECT_TRUE(StepUntil([&] {
            purchases->PaymentSystem->ValidateNext();
            return IsSettled() || IsReplaced();
        }));
    }
    int Coins() const { return game::Purse::Instance()->GetCoins(); }

    game::SavedGame game;
    engine::Ref<IapController> purchases;

private:
    static std::filesystem::path WithPrices(const std::filesystem::path& folder) {
        const std::filesystem::path settings = folder / "content/settings";
        if (!std::filesystem::exists(settings)) {
            const std::filesystem::path shipped = engine::Content::DefaultRoot() / "settings";
            std::filesystem::create_directories(settings);
            for (const char* name : {"products", "IAPSettings.asset", "StoreProductsData.asset"}) {
                std::filesystem::copy(shipped / name, settings / name);
            }
            engine::Files::Write(settings / "AdditionalStoreProductsData.asset",
                                 "StoreProductsData\n  productsData\n"
                                 "    - picnic, gpProductId picnic, price 1.99\n"
                                 "      rewards\n        - Coins 7\n"
                                 "    - hammers, gpProductId hammers, price 1.99\n"
                                 "      rewards\n        - BoosterHammer 3\n");
            engine::Files::Write(settings / "SpecialEventsSettings.asset",
                                 "SpecialEventSettings\n  items Picnic\n");
            engine::Files::Write(settings / "Picnic.asset",
                                 "SpecialEventItem\n  id Picnic\n  parts\n"
                                 "    - BuyIapEventPart iapProductKey picnic\n");
        }
        return folder;
    }

    static void Login() {
        bool settled = false;
        account::GameServer::Instance().Login([&settled] { settled = true; });
        EXPECT_TRUE(StepUntil([&settled] { return settled; }));
    }
};

}  // namespace shop
