#include <limits>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "engine/data/FieldText.h"
#include "engine/script/Script.h"
#include "flow/SceneLoader.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "game/Lives.h"
#include "game/Place.h"
#include "game/Purse.h"
#include "game/products/ProductsPackStorage.h"
#include "game/save/ProgressData.h"
#include "game/save/StorageController.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/lessons/FUEController.h"
#include "mainscreen/UIGameWindow.h"
#include "rewards/UIRewardPopupNew.h"
#include "story/graph/ActionManager.h"
#include "story/graph/QuestObject.h"
#include "story/quests/QuestSystem.h"
#include "tools/testing/PlayerProgress.h"
#include "tools/testing/StoryProgress.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using engine::Script;
using engine::ScriptError;
using game::Boosters;
using game::Purse;
using levelscreen::HUDController;

// Lives, Purse, Boosters
template <class T>
static T& Of() {
    if (!game::GameController::GameStarted()) {
        throw ScriptError("the game hasn't started yet");
    }
    return *T::Instance();
}

// What the HUD shows depends on both.
static void ShowChanges() {
    HUDController::RefreshBoosterButton();
    HUDController::ShowHUD();
    if (auto* park = ui::MadeWindow<mainscreen::UIGameWindow>()) {
        park->UpdateElements();
    }
}

static void ReachLevel(Script&, Script::Words words) {
    const int level = engine::ScriptNumber<int>(words, 0);
    Of<game::StorageController>();
    PlayerProgress::Reach(level);
    if (flow::SceneLoader::IsMainScene()) {
        StoryProgress::GoOnFor(level - 1);  // each level has brought a star
    }
    ShowChanges();
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

using core::BoosterType;
static constexpr BoosterType boosters[] = {
    BoosterType::Hammer,   BoosterType::Glove,     BoosterType::CrossRocket,
    BoosterType::TwoBombs, BoosterType::Lightning, BoosterType::DynamiteAndLightning};

static BoosterType BoosterIn(Script::Words words) {
    for (BoosterType type : boosters) {
        if (!words.empty() && words[0].text == engine::NameOf(type)) {
            return type;
        }
    }
    throw ScriptError("a kind of booster, like Hammer");
}

static void GiveBoosters(Script&, Script::Words words) {
    Of<Boosters>().AddBooster(BoosterIn(words), engine::ScriptNumber<int>(words, 1));
    ShowChanges();
}

static void LendBoosters(Script&, Script::Words words) {
    Of<Boosters>().ActivateUnlimBooster(BoosterIn(words), engine::ScriptNumber<int>(words, 1));
}

static void GiveCurrency(Script&, Script::Words words) {
    const std::string name = words.size() > 1 ? words[1].text : "Coins";
    auto currency = engine::TypeOf<core::SoftCurrencyType>().ValueNamed(name);
    if (!currency) {
        throw ScriptError("a currency, like Stars");
    }
    Of<Purse>().AddCurrency(engine::ScriptNumber<int>(words, 0),
                            static_cast<core::SoftCurrencyType>(*currency), game::IgnoreSave::Yes,
                            game::InvokeUpdate::Yes);
}

static void ShowReward(Script&, Script::Words words) {
    const std::string key = words.empty() ? "" : words[0].text;
    auto* pack = Of<game::GameController>().ProductPackStorage()->GetPack<game::ProductsPack>(key);
    if (!pack) {
        throw ScriptError("a pack of ProductsPackStorage, like trainingDay1Reward");
    }
    rewards::UIRewardPopupNew::Claim(pack);
}

// "Hammer 2, Glove 3"
static std::string OwnedBoosters() {
    std::string owned;
    for (BoosterType type : boosters) {
        if (int count = Of<Boosters>().GetBoosterCount(type); count > 0) {
            owned += engine::Format("{0}{1} {2}", owned.empty() ? "" : ", ", engine::NameOf(type),
                                    count);
        }
    }
    return owned;
}

static const engine::ScriptValue values[] = {
    {"boosters", OwnedBoosters},
    {"lives", [] { return std::to_string(Of<game::Lives>().GetHearts()); }},
    {"coins", [] { return std::to_string(Of<Purse>().GetCoins()); }},
    {"stars", [] { return std::to_string(Of<Purse>().GetStars()); }},
};

// A single word is a scene's name, several are a line of one.
static engine::DataAsset* FindScene(Script::Words words) {
    if (words.size() == 1) {
        return engine::Assets::Load("story:ActionsScriptableObjects/" + words[0].text);
    }
    std::string line;
    for (const engine::OutlineWord& word : words) {
        line += word.text + " ";
    }
    return &engine::Assets::Add("story:line", engine::Assets::ReadText(line, "story:line.story"));
}

// Some steps are about the quest that plays the scene: which day's present it is.
static story::Quest* WhoseScene(const std::string& name) {
    for (story::Quest* quest : Of<story::QuestSystem>().AllQuests()) {
        if (name == quest->ActionsOnFinish || name == quest->ActionsOnStart ||
            name == quest->ActionsOnAvailable) {
            return quest;
        }
    }
    return nullptr;
}

static void PlayScene(Script&, Script::Words words) {
    Of<game::Lives>();
    auto* scene = dynamic_cast<story::QuestObject*>(FindScene(words));
    if (!scene) {
        throw ScriptError("there is no such scene");
    }
    Of<story::ActionManager>().PlayQuestObject(*scene, WhoseScene(words[0].text),
                                               story::ActionManager::Clear::No);
}

static void ReloadPark(Script&, Script::Words) {
    Of<game::GameController>();
    game::Place::ReloadPark();
}

static void Teach(Script&, Script::Words) {
    levelscreen::FUEController::Skip();
    if (game::GameController::GameStarted()) {
        PlayerProgress::KnowTutorialsBefore(std::numeric_limits<int>::max());
    }
}

static void ForgetTutorials(Script&, Script::Words) {
    Of<game::Lives>();
    PlayerProgress::ForgetTutorials();
}

static const engine::ScriptCommand commands[] = {
    {"reload", "the park begins anew, as when the save of another device is taken over",
     ReloadPark},
    {"reach LEVEL", "the player has come so far; in the park, the story too", ReachLevel},
    {"taught", "the player knows all tutorials of levels", Teach},
    {"untaught", "the player has had no tutorial yet, however far he is", ForgetTutorials},
    {"earn COUNT [CURRENCY]", "the player has so many more coins, or of that: earn 3 Stars",
     GiveCurrency},
    {"give BOOSTER COUNT", "the player has so many more of them: give Hammer 3", GiveBoosters},
    {"lend BOOSTER SECONDS", "for so long it costs nothing: lend Lightning 7200", LendBoosters},
    {"story NAME | LINE", "plays a scene, or a line of one: story gate gets a new look", PlayScene},
    {"reward PACK", "the player gets this pack of products: reward trainingDay1Reward", ShowReward},
};

// The next level of the main line.
static const engine::ScriptValue reachedLevel("reached", [] {
    return std::to_string(game::GameController::GetProgress().Match3Level);
});

}  // namespace tools
