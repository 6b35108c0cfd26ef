/*
 * Times how a world becomes a list of quads, for the interface alone and for a full screen with
 * sprites and particles too. Each benchmark loads pictures and fonts, fills its own World and
 * hands it to Measure, which runs the timed loop. The argument 0 or 1 says whether a step of the
 * world is timed along with the painting.
 */
#include "engine/draw/Painter.h"

#include <benchmark/benchmark.h>

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LineLayout.h"
#include "engine/data/Content.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Particles.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/World.h"
#include "engine/text/Font.h"

namespace engine {

static void OpenPictures() {
    Content::Open(Content::DefaultRoot());
    for (const std::string& bundle : Content::Bundles()) {
        Pictures::AddFolder(*Content::FolderOf(bundle));
    }
    Font::AddList(Content::DefaultRoot() / "shared/fonts.txt");
}

static void AddSprites(World& world, int count, const char* picture) {
    // Sixteen to a row, ten rows, half a unit apart: i = 37 is column 5 of row 2, at (-1.5, -1).
    // After 160 the places repeat.
    for (int i = 0; i < count; i++) {
        SceneObject& object = world.Create("sprite");
        object.SetPosition({i % 16 * 0.5f - 4, i / 16 % 10 * 0.5f - 2});
        object.Add<SpriteRenderer>().picture = picture;
    }
}

// In rows of ten, each with a text.
static void AddInterface(World& world, int images) {
    SceneObject& screen = world.Create("screen");
    screen.Add<Canvas>();
    for (int i = 0; i < images; i++) {
        if (i % 10 == 0) {
            SceneObject& row = world.Create("row", &screen);
            row.Add<RectTransform>().SetSize({1400, 80});
            row.Add<HorizontalLayout>();
            world.Create("text", &row).Add<RectTransform>();
            row.Children()[0]->Add<Label>().text = "Let me look first";
        }
        // The last child of the screen is the current row: i = 0 makes one before the first image
        // is placed, and nothing but rows goes right under the screen.
        SceneObject& image = world.Create("image", screen.Children().back().get());
        image.Add<RectTransform>();
        image.Add<Image>().picture = i % 2 ? "button-green" : "coin";
    }
}

static void Measure(benchmark::State& state, World& world, bool steps) {
    DrawList list;
    // Ten steps ahead of the timing keep the work of the first steps out of it.
    world.Steps(10);
    for (auto _ : state) {
        if (steps) {
            world.Step();
        }
        // The same list serves all iterations. Without this the quads would pile up, and the
        // counter below would no longer give those of one painting.
        list.Clear();
        PaintWorld(world, list);
    }
    state.counters["quads"] = static_cast<double>(list.Quads().size());
}

// With no speed and a very long life, the burst stays as it is, so each painting has the same
// number of particles to draw.
static void AddParticles(World& world, int count) {
    auto& sparks = world.Create("sparks").Add<Particles>();
    sparks.pictures = {"ui/star"};
    sparks.speed = {0};
    sparks.pictureSize = {0.2f};
    sparks.life = {1e6f};
    sparks.burst = count;
    sparks.Play();
}

// 160 pieces, 60 images of the interface, 300 particles.
static void PaintFullScreen(benchmark::State& state) {
    OpenPictures();
    World world;
    world.Create("camera").Add<Camera>();
    AddSprites(world, 160, "apple");
    AddParticles(world, 300);
    AddInterface(world, 60);
    Measure(state, world, state.range(0));
}
BENCHMARK(PaintFullScreen)->ArgName("withStep")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

static void PaintInterface(benchmark::State& state) {
    OpenPictures();
    World world;
    AddInterface(world, 60);
    Measure(state, world, state.range(0));
}
BENCHMARK(PaintInterface)->ArgName("withStep")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

}  // namespace engine
