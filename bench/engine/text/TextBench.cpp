/*
 * Times the stages of showing a text: laying it out at a fixed size or at one to be found,
 * painting a finished layout, and drawing a single letter. All of them go through SpeechStyle(),
 * which also loads the fonts.
 */
#include <benchmark/benchmark.h>

#include "engine/data/Content.h"
#include "engine/text/TextPainter.h"

namespace engine {

namespace {

constexpr const char* Speech =
    "The red pandas need a new home. Shall we build it by the pond, where the reeds are tall "
    "and soft? Yes";  // 100 letters

const TextStyle& SpeechStyle() {
    // A static, so the fonts are added once, at the first call, however many benchmarks ask for
    // the style.
    static const bool ready = Font::AddList(Content::DefaultRoot() / "shared/fonts.txt");
    static const TextStyle style{.size = 42, .contour = 0.1f, .shadow = {0, -0.1f}};
    benchmark::DoNotOptimize(ready);
    return style;
}

void LayOutText(benchmark::State& state) {
    for (auto _ : state) {
        benchmark::DoNotOptimize(TextLayout(Speech, SpeechStyle(), {}, {800, 240}));
    }
}
BENCHMARK(LayOutText);

void LayOutTextAtItsLargestSize(benchmark::State& state) {
    // With a range from 20 to 60 the layout has a size to look for, which the benchmark above
    // doesn't ask of it.
    TextFlow flow{.smallest = 20, .largest = 60};
    for (auto _ : state) {
        benchmark::DoNotOptimize(TextLayout(Speech, SpeechStyle(), flow, {800, 240}));
    }
}
BENCHMARK(LayOutTextAtItsLargestSize);

void PaintText(benchmark::State& state) {
    TextLayout layout(Speech, SpeechStyle(), {}, {800, 240});
    TextPainter painter;
    DrawList list;
    for (auto _ : state) {
        list.Clear();
        painter.Paint(list, layout, SpeechStyle(), {}, 1);
    }
}
BENCHMARK(PaintText);

void DrawLetter(benchmark::State& state) {
    // The comma in .file calls SpeechStyle() just for its side effect: the fonts must be there
    // before Font::Find looks for one.
    ImageSource source{.kind = ImageSource::Kind::Glyph,
                       .file = (SpeechStyle(), Font::Find("").File()),
                       .letter = 'g',
                       .pixels = 42,
                       .outline = state.range(0) / 10.f};
    for (auto _ : state) {
        benchmark::DoNotOptimize(DrawGlyph(source));
    }
}
// 7 and 42 become outlines of 0.7 and 4.2 pixels; the larger is a tenth of the letter's 42 pixels.
BENCHMARK(DrawLetter)->ArgName("contour in tenths of a pixel")->Arg(7)->Arg(42);

}  // namespace

}  // namespace engine
