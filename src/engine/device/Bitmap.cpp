#include "engine/device/Bitmap.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cstring>
#include <memory>
#include <utility>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/draw/Picture.h"

namespace engine {

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

// Has the surface's own pixels, between whose rows nothing lies.
Bitmap BitmapOf(Surface surface) {
    Bitmap bitmap;
    bitmap.width = surface->w;
    bitmap.height = surface->h;
    const std::shared_ptr<SDL_Surface> owner = std::move(surface);
    bitmap.rgba = {owner, static_cast<std::uint8_t*>(owner->pixels)};
    bitmap.MultiplyByAlpha();
    return bitmap;
}

Bitmap ReadPixels(const std::string& file, const std::string& bytes, const char* type) {
    // Not from several threads at once.
    static const int formats = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);
    (void)formats;
    SDL_RWops* reader = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    Surface surface(IMG_LoadTyped_RW(reader, 1, type), SDL_FreeSurface);
    if (surface && surface->format->format != SDL_PIXELFORMAT_RGBA32) {
        surface.reset(SDL_ConvertSurfaceFormat(surface.get(), SDL_PIXELFORMAT_RGBA32, 0));
    }
    if (!surface) {
        Log::Error("{0} can't be read: {1}", file, SDL_GetError());
        return {};
    }
    return BitmapOf(std::move(surface));
}

// The reader draws an SVG at the size that the file names, so ours is written into the file. Later
// attributes hold.
Bitmap DrawSvg(const std::string& file, std::string text, int width, int height, Rows rows) {
    Rect box = SvgBox(text);
    float unitsInRow = box.height / height;
    std::string size = Format(
        " width=\"{0}\" height=\"{1}\" viewBox=\"{2} {3} {4} {5}\" preserveAspectRatio=\"none\"",
        width, rows.count, box.x, box.y + rows.first * unitsInRow, box.width,
        rows.count * unitsInRow);
    std::size_t tag = text.find("<svg");
    if (tag != text.npos) {
        text.insert(std::min(text.find('>', tag), text.size()), size);
    }
    return ReadPixels(file, text, "SVG");
}

// Each pixel is the mean of those that it covers.
Bitmap Shrink(const Bitmap& from, int width, int height, Rows rows) {
    Bitmap to(width, rows.count);
    for (int y = 0; y < rows.count; y++) {
        int top = (rows.first + y) * from.height / height;
        int bottom = std::max((rows.first + y + 1) * from.height / height, top + 1);
        for (int x = 0; x < width; x++) {
            int left = x * from.width / width;
            int right = std::max((x + 1) * from.width / width, left + 1);
            for (int channel = 0; channel < 4; channel++) {
                int sum = 0;
                for (int fromY = top; fromY < bottom; fromY++) {
                    for (int fromX = left; fromX < right; fromX++) {
                        sum += from.At(fromX, fromY)[channel];
                    }
                }
                to.At(x, y)[channel] =
                    static_cast<std::uint8_t>(sum / ((bottom - top) * (right - left)));
            }
        }
    }
    return to;
}

}  // namespace

void Bitmap::MultiplyByAlpha() {
    for (int at = 0; at < Bytes(); at += 4) {
        int alpha = rgba[at + 3];
        for (int channel = at; channel < at + 3; channel++) {
            rgba[channel] = static_cast<std::uint8_t>((rgba[channel] * alpha + 127) / 255);
        }
    }
}

bool Bitmap::IsOpaque() const {
    for (int alpha = 3; alpha < Bytes(); alpha += 4) {
        if (rgba[alpha] != 255) {
            return false;
        }
    }
    return true;
}

Bitmap Bitmap::WithFrame() const {
    Bitmap framed(width + 2, height + 2);
    for (int y = 0; y < framed.height; y++) {
        const std::uint8_t* row = At(0, std::clamp(y - 1, 0, height - 1));
        std::memcpy(framed.At(0, y), row, 4);
        std::memcpy(framed.At(1, y), row, width * 4);
        std::memcpy(framed.At(width + 1, y), row + (width - 1) * 4, 4);
    }
    return framed;
}

bool Bitmap::SavePng(const std::filesystem::path& file) const {
    Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(rgba.get(), width, height, 32, width * 4,
                                                       SDL_PIXELFORMAT_RGBA32),
                    SDL_FreeSurface);
    if (!surface || IMG_SavePNG(surface.get(), file.c_str()) != 0) {
        Log::Error("{0} can't be written: {1}", file.native(), SDL_GetError());
        return false;
    }
    return true;
}

Bitmap DrawPicture(const std::string& file, int width, int height, Rows rows) {
    std::optional<std::string> text = Files::Read(file);
    if (!text) {
        Log::Error("{0} can't be read", file);
        return {};
    }
    if (file.ends_with(".svg")) {
        return DrawSvg(file, std::move(*text), width, height, rows);
    }
    Bitmap whole = ReadPixels(file, *text, nullptr);
    return whole.IsEmpty() ? whole : Shrink(whole, width, height, rows);
}

}  // namespace engine
