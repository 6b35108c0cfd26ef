#pragma once

#include <filesystem>
#include <string>
#include <string_view>

#include "engine/base/Vector.h"
#include "engine/draw/ImageTable.h"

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

// Every picture of the game, by name: "apple", or "effects/heart" with the folder it lies in.
// Where two folders have a picture of one name, only the long names tell them apart.
class Pictures {
public:
    // Takes in every SVG and PNG below the folder. Files are opened when they are first asked for.
    static void AddFolder(const std::filesystem::path& folder);
    // Their names are free for others.
    static void RemoveFolder(const std::filesystem::path& folder);

    // Null when there is none. The picture stays where it is for as long as the program runs.
    static const Picture* Find(const std::string& name);
};

}  // namespace engine
