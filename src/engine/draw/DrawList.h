#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/Vector.h"
#include "engine/draw/ImageTable.h"

namespace engine {

// How a picture's colours are changed on their way to the screen: the name of an effect (a small
// program of the device; "" draws them as they are) and the effect's numbers.
struct Material {
    std::string effect;
    std::vector<std::pair<std::string, float>> numbers;
    std::vector<std::pair<std::string, Colour>> colours;

    float Number(const std::string& name) const;
    void SetNumber(const std::string& name, float value);
    Colour GetColour(const std::string& name) const;
    void SetColour(const std::string& name, Colour value);

    friend bool operator==(const Material&, const Material&) = default;
};

enum class Blend : std::uint8_t { Normal, Add };

// One for each corner of a quad; a single colour is that of all four.
struct CornerColours : std::array<Colour, 4> {
    CornerColours(Colour all = {}) : array{all, all, all, all} {}
    CornerColours(Colour a, Colour b, Colour c, Colour d) : array{a, b, c, d} {}
};

// Four corners, counter-clockwise from the lower left, in pixels of the screen (origin bottom
// left). A triangle is a quad with two corners in one place.
struct Quad {
    ImageId image = WhiteImage;
    std::array<Vec2, 4> corners;
    std::array<Vec2, 4> texture{{{0, 0}, {1, 0}, {1, 1}, {0, 1}}};  // 0..1 of the image, y up
    CornerColours colours;
};

// Quads in a row that are drawn alike.
struct Batch {
    enum class Kind : std::uint8_t {
        Quads,
        // What is on the screen so far, blurred; `quads` then holds the one place it is drawn to.
        Blur,
        // What is on the screen so far is kept as the image of the one quad; nothing is drawn.
        Photo
    };

    Kind kind = Kind::Quads;
    Blend blend = Blend::Normal;
    bool clipped = false;
    Rect clip;                           // in pixels; nothing outside is drawn
    const Material* material = nullptr;  // null: colours as they are
    std::uint32_t first = 0;
    std::uint32_t count = 0;
    float blurRadius = 0;  // in pixels
};

// One frame as plain data: whoever draws it needs nothing else, and nobody needs to draw it.
class DrawList {
public:
    void Clear();

    // State for the quads that follow.
    void SetMaterial(const Material* material) { state.material = material; }
    void SetBlend(Blend blend) { state.blend = blend; }
    Rect PushClip(Rect clip);  // narrows the clip in force, and gives it back
    void PopClip();

    void Add(const Quad& quad);
    void AddBlur(Rect place, float radius, Colour tint);
    void TakePhoto(ImageId photo);

    const std::vector<Quad>& Quads() const { return quads; }
    const std::vector<Batch>& Batches() const { return batches; }

private:
    Batch& Open(Batch::Kind kind);

    std::vector<Quad> quads;
    std::vector<Batch> batches;
    std::vector<Rect> clips;
    Batch state;
};

}  // namespace engine
