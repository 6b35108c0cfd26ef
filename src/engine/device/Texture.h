#pragma once

#include <cstdint>
#include <memory>

namespace engine {

// Pixels that the graphics card holds.
class Texture {
public:
    Texture(int width, int height);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }

    void Write(int x, int y, int width, int height, const std::uint8_t* rgba);
    // A part of another one.
    void Copy(const Texture& from, int fromX, int fromY, int width, int height, int x, int y);
    void Bind() const;

    // Of all textures that there are.
    static int Megabytes() { return static_cast<int>(bytes >> 20); }

private:
    friend class Target;

    static inline std::int64_t bytes = 0;

    int width;
    int height;
    unsigned number = 0;
};

// A texture that can be drawn into.
class Target {
public:
    Target(int width, int height);
    ~Target();
    Target(const Target&) = delete;
    Target& operator=(const Target&) = delete;

    const Texture& Pixels() const { return texture; }
    unsigned Number() const { return number; }  // OpenGL's name of the frame buffer
    void Bind() const;                          // from now on, drawing goes here

private:
    Texture texture;
    unsigned number = 0;
};

// Makes a new target, unless there is one of that size.
void FitTarget(std::unique_ptr<Target>& target, int width, int height);

}  // namespace engine
