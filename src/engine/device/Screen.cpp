#include "engine/device/Screen.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <cmath>
#include <cstddef>

namespace engine {

namespace {

// A picture that has never been shown is worth waiting for, but not so long that one notices.
constexpr std::chrono::milliseconds Patience{8};
// At first nothing is there that could stand still.
constexpr std::chrono::milliseconds FirstPatience{250};

std::uint8_t ToByte(float part) {
    return static_cast<std::uint8_t>(std::clamp(part, 0.f, 1.f) * 255 + 0.5f);
}

bool LookAlike(const Material* a, const Material* b) {
    return a == b || (a && b && *a == *b);
}

void SetClip(const Batch& batch) {
    if (!batch.clipped) {
        glDisable(GL_SCISSOR_TEST);
        return;
    }
    auto pixel = [](float at) { return static_cast<int>(std::lround(at)); };
    int left = pixel(batch.clip.x);
    int bottom = pixel(batch.clip.y);
    glEnable(GL_SCISSOR_TEST);
    glScissor(left, bottom, pixel(batch.clip.Max().x) - left, pixel(batch.clip.Max().y) - bottom);
}

// Of the frame buffer in use, whose first row is the lowest.
Bitmap ReadPixels(int width, int height) {
    Bitmap lowestFirst(width, height);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, lowestFirst.rgba.get());
    Bitmap bitmap(width, height);
    for (int y = 0; y < height; y++) {
        std::copy_n(lowestFirst.At(0, height - 1 - y), width * 4, bitmap.At(0, y));
    }
    return bitmap;
}

}  // namespace

Screen::Screen(Window& window, const std::filesystem::path& effects, std::unique_ptr<Atlas> atlas)
    : window(window), atlas(std::move(atlas)), effects(effects) {
    glGenVertexArrays(1, &layout);
    glBindVertexArray(layout);
    glGenBuffers(1, &orderBuffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, orderBuffer);
    glGenBuffers(1, &cornerBuffer);
    glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
    auto input = [](int place, int count, GLenum type, bool isPart, std::size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, count, type, isPart, sizeof(Corner),
                              reinterpret_cast<void*>(offset));
    };
    input(0, 2, GL_FLOAT, false, offsetof(Corner, position));
    input(1, 2, GL_FLOAT, false, offsetof(Corner, place));
    input(2, 4, GL_FLOAT, false, offsetof(Corner, rectangle));
    input(3, 4, GL_UNSIGNED_BYTE, true, offsetof(Corner, tint));
    input(4, 1, GL_UNSIGNED_BYTE, false, offsetof(Corner, glow));
}

Screen::~Screen() {
    glDeleteBuffers(1, &cornerBuffer);
    glDeleteBuffers(1, &orderBuffer);
    glDeleteVertexArrays(1, &layout);
}

void Screen::Show(const DrawList& list) {
    atlas->BeginFrame();
    Prepare(list);
    if (atlas->IsLacking()) {
        atlas->Wait(isFirstFrame ? FirstPatience : Patience);
        Prepare(list);
    }
    isFirstFrame = false;
    if (window.IsHidden()) {
        DrawRuns(PictureBuffer());
        glFinish();  // as long as a window's frame takes
    } else {
        DrawRuns(0);
        window.Swap();
    }
}

Bitmap Screen::Draw(const DrawList& list) {
    atlas->BeginFrame();
    Prepare(list);
    atlas->Finish();
    Prepare(list);
    DrawRuns(PictureBuffer());
    return ReadPixels(picture->Pixels().Width(), picture->Pixels().Height());
}

unsigned Screen::PictureBuffer() {
    FitTarget(picture, static_cast<int>(window.Size().x), static_cast<int>(window.Size().y));
    return picture->Number();
}

void Screen::Prepare(const DrawList& list) {
    corners.clear();
    runs.clear();
    std::erase_if(photos, [](const auto& photo) { return !ImageTable::Has(photo.first); });
    for (const Batch& batch : list.Batches()) {
        for (std::uint32_t i = batch.first; i < batch.first + batch.count; i++) {
            if (batch.kind == Batch::Kind::Blur) {
                AddBlur(batch, list.Quads()[i]);
            } else if (batch.kind == Batch::Kind::Photo) {
                PreparePhoto(batch, list.Quads()[i].image);
            } else if (photos.contains(list.Quads()[i].image)) {
                AddPhoto(batch, list.Quads()[i]);
            } else {
                AddQuad(batch, list.Quads()[i]);
            }
        }
    }
}

// What can't be seen is found all the same: it may be about to appear.
void Screen::AddQuad(const Batch& batch, const Quad& quad) {
    const ImagePlace* place = atlas->Find(quad);
    const auto [least, most] =
        std::ranges::minmax(quad.colours, {}, [](Colour colour) { return colour.a; });
    const bool isPlain = !batch.material || batch.material->effect.empty();
    if (place && (!isPlain || ToByte(most.a) > 0)) {
        float width = static_cast<float>(place->texture->Width());
        float height = static_cast<float>(place->texture->Height());
        AddToRuns(batch, place->texture);
        Run& run = runs.back();
        run.isOpaque = (run.isOpaque || run.batch.count == 1) && place->isOpaque && isPlain &&
                       batch.blend == Blend::Normal && ToByte(least.a) == 255;
        AddCorners(
            quad, batch.blend,
            {place->x / width, place->y / height, place->width / width, place->height / height});
    }
}

// The blurred picture holds the whole screen: each corner reads it where it lies itself.
void Screen::AddBlur(const Batch& batch, Quad quad) {
    for (int i = 0; i < 4; i++) {
        quad.texture[i] = {quad.corners[i].x / window.Size().x,
                           1 - quad.corners[i].y / window.Size().y};
    }
    AddToRuns(batch, nullptr);
    AddCorners(quad, batch.blend, {0, 0, 1, 1});
}

void Screen::PreparePhoto(const Batch& batch, ImageId photo) {
    Vec2 size = ImageTable::Get(photo).size;
    FitTarget(photos[photo], static_cast<int>(size.x), static_cast<int>(size.y));
    runs.push_back({batch, nullptr, photo});
}

// Its first row is the lowest.
void Screen::AddPhoto(const Batch& batch, Quad quad) {
    for (Vec2& at : quad.texture) {
        at.y = 1 - at.y;
    }
    AddToRuns(batch, &photos[quad.image]->Pixels());
    AddCorners(quad, batch.blend, {0, 0, 1, 1});
}

void Screen::TakePhoto(ImageId photo, unsigned frameBuffer) {
    const Target& target = *photos[photo];
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, frameBuffer);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target.Number());
    glBlitFramebuffer(0, 0, static_cast<int>(window.Size().x), static_cast<int>(window.Size().y), 0,
                      0, target.Pixels().Width(), target.Pixels().Height(), GL_COLOR_BUFFER_BIT,
                      GL_LINEAR);
    if (!atlas->IsLacking()) {  // else once more in the next frame
        if (const std::string& file = ImageTable::Get(photo).file; !file.empty()) {
            glBindFramebuffer(GL_FRAMEBUFFER, target.Number());
            ReadPixels(target.Pixels().Width(), target.Pixels().Height()).SavePng(file);
        }
        ImageTable::MarkTaken(photo);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
}

void Screen::AddCorners(const Quad& quad, Blend blend, Rect rectangle) {
    for (int i = 0; i < 4; i++) {
        Colour colour = quad.colours[i];
        corners.push_back({quad.corners[i],
                           quad.texture[i],
                           rectangle,
                           {ToByte(colour.r * colour.a), ToByte(colour.g * colour.a),
                            ToByte(colour.b * colour.a), ToByte(colour.a)},
                           blend == Blend::Add});
    }
}

void Screen::AddToRuns(const Batch& batch, const Texture* texture) {
    const Material* material =
        batch.material && !batch.material->effect.empty() ? batch.material : nullptr;
    if (!runs.empty() && texture && runs.back().texture == texture) {
        Batch& last = runs.back().batch;
        if (last.clipped == batch.clipped && last.clip == batch.clip &&
            LookAlike(last.material, material)) {
            last.count++;
            return;
        }
    }
    Run& run = runs.emplace_back(batch, texture);
    run.batch.material = material;
    run.batch.first = static_cast<std::uint32_t>(corners.size() / 4);
    run.batch.count = 1;
}

void Screen::DrawRuns(unsigned frameBuffer) {
    int width = static_cast<int>(window.Size().x);
    int height = static_cast<int>(window.Size().y);
    Upload();
    glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
    glViewport(0, 0, width, height);
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    for (const Run& run : runs) {
        if (run.photo != WhiteImage) {
            TakePhoto(run.photo, frameBuffer);
            continue;
        }
        const Texture* texture = run.texture;
        if (!texture) {
            glDisable(GL_SCISSOR_TEST);
            glDisable(GL_BLEND);
            texture = &blur.Take(frameBuffer, width, height, run.batch.blurRadius);
            glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
            glViewport(0, 0, width, height);
        }
        run.isOpaque ? glDisable(GL_BLEND) : glEnable(GL_BLEND);
        texture->Bind();
        DrawRun(run.batch);
    }
}

void Screen::DrawRun(const Batch& batch) {
    SetClip(batch);
    const Program& program = effects.Find(batch.material ? batch.material->effect : "");
    program.Use();
    program.Set("ScreenSize", window.Size());
    if (batch.material) {
        program.Set(*batch.material);
    }
    glDrawElements(GL_TRIANGLES, static_cast<int>(batch.count * 6), GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(batch.first * 6 * sizeof(std::uint32_t)));
}

void Screen::Upload() {
    // New storage each time: the card may still be reading the last frame's.
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(corners.size() * sizeof(Corner)),
                 corners.data(), GL_STREAM_DRAW);
    std::size_t quads = corners.size() / 4;
    if (quads <= orderedQuads) {
        return;
    }
    orderedQuads = std::max(quads, orderedQuads * 2);
    std::vector<std::uint32_t> order;
    for (std::uint32_t corner = 0; corner < orderedQuads * 4; corner += 4) {
        for (std::uint32_t next : {0, 1, 2, 0, 2, 3}) {
            order.push_back(corner + next);
        }
    }
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(order.size() * sizeof(order[0])),
                 order.data(), GL_STATIC_DRAW);
}

}  // namespace engine
