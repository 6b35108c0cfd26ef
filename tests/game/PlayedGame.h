#pragma once

#include "analytics/AnalyticsController.h"
#include "engine/base/Clock.h"
#include "flow/SceneLoader.h"
#include "game/GameController.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/save/ProgressData.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace game {

// What was reported of products, in short: "Lives 1 of 5".
class ProductRecorder : public engine::Referable, public analytics::IProductHandler {
public:
    std::vector<game::DTOProduct> movements;

    void ProductMovements(const game::DTOProduct& product) override {
        movements.push_back(product);
    }
    std::vector<std::string> Texts() const {
        std::vector<std::string> texts;
        for (const game::DTOProduct& product : movements) {
            texts.push_back(engine::Format("{0} {1} of {2}", product.productName, product.amount,
                                           product.product_balance));
        }
        return texts;
    }
};

// A game on a clock of its own that can be closed, left alone for a time, and started again.
class PlayedGame : public testing::Test {
protected:
    PlayedGame() {
        Write("BoosterSettings",
              "BoostersSettings\n  boosterItems\n"
              "    - type Hammer, minMatch3Level 3, autoReward, price 240\n");
        // What the game ships with.
        for (const char* name : {"products", "ProductsPackStorage.asset"}) {
            std::filesystem::copy(engine::Content::DefaultRoot() / "settings" / name,
                                  folder.path / "content/settings" / name);
        }
        engine::Clock::UseVirtual(Begin);
        Start();
    }

    void Write(const std::string& name, const std::string& text) {
        engine::Files::Write(folder.path / "content/settings" / (name + ".asset"), text);
        engine::Content::AddBundle(folder.path / "content/settings");
    }

    ~PlayedGame() { session->world.Step(); }  // what is to be saved is

    // From now on, in each session.
    void Listen(analytics::IAnalyticsHandler& handler) {
        handlers.push_back(&handler);
        analytics::AnalyticsController::AddHandler(&handler);
    }

    void Start() {
        session = std::make_unique<SavedGame>(folder.path);
        GameController::CreateInstance(true);
        for (analytics::IAnalyticsHandler* handler : handlers) {
            analytics::AnalyticsController::AddHandler(handler);
        }
        session->world.Step();
    }

    enum class Saved { No, Yes };  // No: it was killed between two steps
    void StartAgain(Saved saved, double secondsLater = 0) {
        session->world.Step();
        if (saved == Saved::Yes) {
            session->world.SetPaused(true);
        }
        double now = engine::Clock::ExactNow();
        session.reset();
        engine::Clock::UseVirtual(now + secondsLater);
        Start();
    }

    void Wait(double seconds) {
        engine::Clock::Advance(seconds);
        session->world.Step();
    }

    void GoTo(const std::string& scene) {
        std::string before = flow::Scenes::Active();
        session->world.SetActiveScene(session->world.AddScene(scene));
        flow::SceneLoader::OnSceneChanged(before, scene);
    }

    GameController& Game() { return *GameController::Instance(); }
    ProgressData& Progress() { return Game().GetProgress(); }
    static int Coins() { return Purse::Instance()->GetCoins(); }

    static constexpr int Begin = 1'800'000'000;
    TemporaryFolder folder;
    ProductRecorder recorder;
    std::vector<analytics::IAnalyticsHandler*> handlers{&recorder};
    std::unique_ptr<SavedGame> session;
};

}  // namespace game
