#include "engine/device/Effects.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"

namespace engine {

namespace {

const char* const QuadCorners = R"(#version 300 es
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 place;
layout(location = 2) in vec4 rectangle;
layout(location = 3) in vec4 tint;
layout(location = 4) in float glow;
uniform vec2 ScreenSize;
out vec2 Place;
out vec4 Tint;
out highp vec2 Texel;
flat out vec4 Rectangle;
flat out float Glow;

void main() {
    Place = place;
    Tint = tint;
    Rectangle = rectangle;
    Texel = rectangle.xy + vec2(place.x, 1.0 - place.y) * rectangle.zw;
    Glow = glow;
    gl_Position = vec4(position / ScreenSize * 2.0 - 1.0, 0.0, 1.0);
}
)";

const char* const EffectStart = R"(#version 300 es
precision highp float;
uniform highp sampler2D Pixels;
in vec2 Place;
in vec4 Tint;
in vec2 Texel;
flat in vec4 Rectangle;
flat in float Glow;
out vec4 Result;

vec4 Picture(vec2 place) {
    vec2 inside = clamp(vec2(place.x, 1.0 - place.y), 0.0, 1.0);
    return texture(Pixels, Rectangle.xy + inside * Rectangle.zw);
}
#line 1
)";

// Light that is added covers nothing: its alpha is 0.
const char* const EffectEnd = R"(
void main() {
    vec4 colour = Effect(texture(Pixels, Texel) * Tint);
    Result = vec4(colour.rgb, colour.a * (1.0 - Glow));
}
)";

std::shared_ptr<Program> MakeEffect(const std::string& name, const std::string& text) {
    return std::make_shared<Program>(name, QuadCorners, EffectStart + text + EffectEnd);
}

}  // namespace

Effects::Effects(std::filesystem::path folder)
    : folder(std::move(folder)),
      plain(MakeEffect("The plain effect", "vec4 Effect(vec4 colour) { return colour; }")) {
    programs[""] = plain;
}

const Program& Effects::Find(const std::string& name) {
    std::shared_ptr<Program>& program = programs[name];
    if (!program) {
        std::filesystem::path file = folder / (name + ".glsl");
        if (std::optional<std::string> text = Files::Read(file)) {
            program = MakeEffect(file, *text);
        } else {
            Log::Error("There is no effect {0}: {1} can't be read", name, file.native());
        }
        if (!program || program->IsBroken()) {
            program = plain;
        }
    }
    return *program;
}

}  // namespace engine
