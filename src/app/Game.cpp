#include "app/Game.h"

#include <memory>
#include <random>
#include <stdexcept>

#include "core/localization/Language.h"
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Template.h"
#include "engine/sound/SoundLibrary.h"
#include "engine/text/Font.h"

namespace app {

namespace {

void OpenContent() {
    std::filesystem::path content = engine::Content::DefaultRoot();
    engine::Content::Open(content);
    engine::Pictures::AddFolder(content);
    engine::SoundLibrary::AddFolder(content);
    engine::Font::AddList(content / "shared/fonts.txt");
}

}  // namespace

Game::Game(const Options& options) {
    engine::Random::Seed(options.seed ? options.seed : std::random_device()());
    engine::Preferences::Open(options.data);
    OpenContent();
    auto* scene = engine::Assets::Get<engine::Template>(options.scene);
    if (!scene) {
        throw std::runtime_error("The scene " + options.scene + " can't be opened.");
    }
    scene->Make();
    core::Language::Init(std::make_unique<core::LanguageLoader>());
}

Game::~Game() {
    engine::Preferences::Flush();
}

const engine::DrawList& Game::Paint() {
    frame.Clear();
    PaintWorld(world, frame);
    return frame;
}

}  // namespace app
