#pragma once

#include <cstdint>
#include <memory>

namespace engine {

// Pixels that the graphics card holds: some layers of one size. Even a single picture is a texture
// of one layer, so that one program draws them all.
class Texture {
public:
    Texture(int width, int height);
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    int Width() const { return width; }
    int Height() const { return height; }
    int Layers() const { return layers; }

    void Write(int x, int y, int layer, int width, int height, const std::uint8_t* rgba);
    void AddLayer();  // what is there stays
    void Bind() const;

private:
    friend class Target;
    void Create();

    int width;
    int height;
    int layers = 1;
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
