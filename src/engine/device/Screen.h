#pragma once

#include <cstdint>
#include <filesystem>
#include <map>
#include <memory>
#include <vector>

#include "engine/data/Content.h"
#include "engine/device/Atlas.h"
#include "engine/device/Blur.h"
#include "engine/device/Effects.h"
#include "engine/device/Window.h"

namespace engine {

// Draws frames into a window.
class Screen {
public:
    explicit Screen(Window& window,
                    const std::filesystem::path& effects = Content::DefaultRoot() / "effects",
                    std::unique_ptr<Atlas> atlas = std::make_unique<Atlas>());
    ~Screen();

    // Pictures that aren't ready appear in a later frame.
    void Show(const DrawList& list);

    // The frame as a picture, complete in any case. The window doesn't change.
    Bitmap Draw(const DrawList& list);

    // How often the graphics card was called for the last frame.
    int DrawCalls() const { return static_cast<int>(runs.size()); }

private:
    struct Corner {
        Vec2 position;
        Vec2 place;      // in the image
        Rect rectangle;  // of the image in its texture, 0..1
        std::uint8_t tint[4];
        std::uint8_t glow;  // 1 adds light
        std::uint8_t unused[3];
    };
    // Quads that are drawn with one call.
    struct Run {
        Batch batch;             // its numbers count the quads that are really drawn
        const Texture* texture;  // null: what is on the screen, blurred
        ImageId photo = WhiteImage;
        bool isOpaque = false;  // covers whatever lies below it
    };

    void Prepare(const DrawList& list);
    void AddQuad(const Batch& batch, const Quad& quad);
    void AddBlur(const Batch& batch, Quad quad);
    void AddPhoto(const Batch& batch, Quad quad);  // one that was taken
    void PreparePhoto(const Batch& batch, ImageId photo);
    void TakePhoto(ImageId photo, unsigned frameBuffer);
    void AddCorners(const Quad& quad, Blend blend, Rect rectangle);
    void AddToRuns(const Batch& batch, const Texture* texture);

    void DrawRuns(unsigned frameBuffer);
    void DrawRun(const Batch& batch);
    void Upload();
    unsigned PictureBuffer();

    Window& window;
    std::unique_ptr<Atlas> atlas;
    Effects effects;
    Blur blur;
    std::unique_ptr<Target> picture;  // for frames that no window shows
    std::map<ImageId, std::unique_ptr<Target>> photos;
    bool isFirstFrame = true;

    std::vector<Corner> corners;  // four a quad
    std::vector<Run> runs;
    unsigned layout = 0;
    unsigned cornerBuffer = 0;
    unsigned orderBuffer = 0;
    std::size_t orderedQuads = 0;
};

}  // namespace engine
