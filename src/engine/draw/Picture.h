#pragma once

#include <filesystem>
#include <string>
#include <string_view>

#include "engine/base/Vector.h"
#include "engine/draw/ImageTable.h"
#include "engine/draw/PictureName.h"

namespace engine {

// How far the corners reach that keep their size when a picture is stretched, in its own units.
struct Borders {
    float left = 0;
    float bottom = 0;
    float right = 0;
    float top = 0;

    friend bool operator==(Borders, Borders) = default;
};

// What the game knows of a picture without ever drawing it.
struct Picture {
    std::string name;
    std::string file;
    Vec2 size;
    Borders borders;
    Vec2 pivot;  // from its lower left; its middle unless the file tells another: "pivot: 50 20"
    ImageId image = WhiteImage;
};

// The part of its own space that an SVG picture shows.
Rect SvgBox(std::string_view text);

// Every picture of the game, by name: "apple", or "effects/heart" with the folder it lies in, which
// tells two pictures of one bundle apart. Whose is meant without a bundle: see Meaning.
class Pictures {
public:
    // Takes in every SVG and PNG below a bundle's folder, which has the bundle's name, in place of
    // those that the bundle had. Files are opened when they are first asked for.
    static void AddFolder(const std::filesystem::path& folder);

    // Null when there is none. The picture stays where it is for as long as the program runs.
    static const Picture* Find(std::string_view name, std::string_view saidBy = "");
};

}  // namespace engine
