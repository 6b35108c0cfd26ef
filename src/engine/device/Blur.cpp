#include "engine/device/Blur.h"

#include <GLES3/gl3.h>

namespace engine {

namespace {

// One triangle that covers the whole target.
const char* const WholeTarget = R"(#version 300 es
out vec2 At;

void main() {
    At = vec2(gl_VertexID == 1 ? 2 : 0, gl_VertexID == 2 ? 2 : 0);
    gl_Position = vec4(At * 2.0 - 1.0, 0.0, 1.0);
}
)";

// A bell curve along one direction. Between two pixels lies their mean, so that each reading
// counts for two.
const char* const SpreadAlong = R"(#version 300 es
precision highp float;
uniform highp sampler2D Pixels;
uniform vec2 Direction;
uniform float Radius;
in vec2 At;
out vec4 Result;

void main() {
    vec3 sum = texture(Pixels, At).rgb;
    float weights = 1.0;
    for (float step = 1.5; step < Radius * 2.5; step += 2.0) {
        float weight = 2.0 * exp(-step * step / (2.0 * Radius * Radius));
        vec2 offset = Direction * step;
        sum += weight * (texture(Pixels, At + offset).rgb +
                         texture(Pixels, At - offset).rgb);
        weights += 2.0 * weight;
    }
    Result = vec4(sum / weights, 1.0);
}
)";

// Below that, a shrunk picture would show its pixels.
constexpr float SmallestRadius = 1.5f;

}  // namespace

Blur::Blur() : program("The blur", WholeTarget, SpreadAlong) {}

const Texture& Blur::Take(unsigned frameBuffer, int width, int height, float radius) {
    std::size_t count = 0;
    do {
        int halfWidth = (width + 1) / 2;
        int halfHeight = (height + 1) / 2;
        if (halves.size() == count) {
            halves.emplace_back();
        }
        std::unique_ptr<Target>& half = halves[count++];
        FitTarget(half, halfWidth, halfHeight);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, frameBuffer);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, half->Number());
        glBlitFramebuffer(0, 0, width, height, 0, 0, halfWidth, halfHeight, GL_COLOR_BUFFER_BIT,
                          GL_LINEAR);
        frameBuffer = half->Number();
        width = halfWidth;
        height = halfHeight;
        radius /= 2;
    } while (radius / 2 >= SmallestRadius);

    const Target& small = *halves[count - 1];
    FitTarget(spread, width, height);
    Spread(small, *spread, {1.f / width, 0}, radius);
    Spread(*spread, small, {0, 1.f / height}, radius);
    return small.Pixels();
}

void Blur::Spread(const Target& from, const Target& to, Vec2 direction, float radius) {
    to.Bind();
    from.Pixels().Bind();
    program.Use();
    program.Set("Direction", direction);
    program.Set("Radius", radius);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

}  // namespace engine
