#include "engine/device/Atlas.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <thread>
#include <utility>

#include "engine/draw/UnseenPictures.h"
#include "engine/text/Glyph.h"

namespace engine {

namespace {

constexpr int PageSize = 1024;  // 4 MB; larger ones stand half empty
constexpr std::size_t ManyPages = 32;
constexpr int LargestSide = 4096;
constexpr int LargestInPages = 120'000;    // pixels; beyond that a picture gets its own texture
constexpr int MostOwnPixels = 24'000'000;  // 96 MB
constexpr int PixelsInPart = 400'000;      // large pictures are drawn by several workers
constexpr float Coarse = 1.5f;             // so far a picture may be enlarged while it moves
constexpr int FramesOfRest = 3;
constexpr int FramesUntilOld = 600;
constexpr int FramesUntilUnseen = 60;

float DoubleArea(const std::array<Vec2, 4>& corners, Vec2 unit) {
    Vec2 a = (corners[2] - corners[0]) * unit;
    Vec2 b = (corners[3] - corners[1]) * unit;
    return std::abs(a.x * b.y - a.y * b.x);
}

bool FitsPages(int width, int height) {
    return width * height <= LargestInPages && std::max(width, height) <= PageSize - 2;
}

// The inner parts of a stretched picture are upright and reach none of its corners, which keep
// their shape. What is cut round has no corners either, but nothing of it is stretched.
bool MayBeStretched(const Quad& quad) {
    const auto& at = quad.texture;
    const bool isUpright = at[0].x == at[3].x && at[1].x == at[2].x && at[0].y == at[1].y;
    return isUpright && std::ranges::none_of(at, [](Vec2 corner) {
               return (corner.x == 0 || corner.x == 1) && (corner.y == 0 || corner.y == 1);
           });
}

float TimesApart(float a, float b) {
    return std::max(a / b, b / a);
}

float LargestScale(const ImageSource& source) {
    bool hasOwnPixels = !source.file.ends_with(".svg");
    return hasOwnPixels ? 1 : LargestSide / std::max(source.size.x, source.size.y);
}

Bitmap GlyphBitmap(const ImageSource& source) {
    GlyphPixels glyph = DrawGlyph(source);
    Bitmap bitmap(glyph.box.width, glyph.box.height);
    for (int at = 0; at < bitmap.Bytes(); at++) {
        bitmap.rgba[at] = glyph.coverage[at / 4];
    }
    return bitmap;
}

Bitmap GivenBitmap(const ImageSource& source) {
    Bitmap bitmap(static_cast<int>(source.size.x), static_cast<int>(source.size.y));
    std::copy_n(source.rgba.begin(), std::min<std::size_t>(source.rgba.size(), bitmap.Bytes()),
                bitmap.rgba.get());
    bitmap.MultiplyByAlpha();
    return bitmap;
}

int CountOfWorkers() {
    return std::clamp(static_cast<int>(std::thread::hardware_concurrency()) - 1, 1, 8);
}

}  // namespace

Atlas::Atlas() : workers(CountOfWorkers()) {}

void Atlas::Foresee(const DrawList& list) {
    for (const Quad& quad : list.Quads()) {
        if (ImageTable::Has(quad.image) &&
            ImageTable::Get(quad.image).kind == ImageSource::Kind::File) {
            Find(quad);
        }
    }
}

void Atlas::BeginFrame() {
    frame++;
    lacking = false;
    Wait(std::chrono::milliseconds(0));
    for (ImageId id : ImageTable::TakeUnloaded()) {
        for (std::size_t i = 0; id < images.size() && i < images[id].prints.size(); i++) {
            if (images[id].prints[i].state == Print::State::Ready) {
                Forget(images[id].prints[i]);
            }
        }
    }
    if (UnseenPictures::TakeUnloaded()) {
        framesToTidy = FramesUntilUnseen;
    }
    if (framesToTidy > 0 && --framesToTidy == 0) {
        ForgetUnseen();
        GatherPages();
    } else if (frame % FramesUntilUnseen == 0) {
        ForgetOtherSizes();
    }
}

const ImagePlace* Atlas::Find(const Quad& quad) {
    if (!ImageTable::Has(quad.image)) {
        return nullptr;
    }
    if (quad.image >= images.size()) {
        images.resize(quad.image + 1);
    }
    Image& image = images[quad.image];
    const ImageSource& source = ImageTable::Get(quad.image);
    if (source.kind == ImageSource::Kind::File) {
        return FindPicture(quad, source);
    }
    if (image.prints.empty()) {
        image.prints.emplace_back();
    }
    Print& print = image.prints[0];
    if (print.state != Print::State::Ready && !image.isEmpty) {
        MakeNow(source, image);
    }
    print.lastFrame = frame;
    return image.isEmpty ? nullptr : &print.place;
}

const ImagePlace* Atlas::FindPicture(const Quad& quad, const ImageSource& source) {
    Image& image = images[quad.image];
    float shown = DoubleArea(quad.corners, {1, 1});
    float units = DoubleArea(quad.texture, source.size);
    if (image.isEmpty || shown == 0 || units == 0) {
        return nullptr;
    }
    if (image.scale == 0 || !MayBeStretched(quad)) {
        image.scale = std::min(std::sqrt(shown / units), LargestScale(source));
    }
    Print& print = PrintFor(image, image.scale);
    if (print.lastFrame != frame) {
        // What slows down has not come to rest: it would be drawn again and again on its way.
        const bool rests = TimesApart(print.shownScale, image.scale) < 1.002f;
        print.framesInRow = rests && print.lastFrame == frame - 1 ? print.framesInRow + 1 : 1;
        print.lastFrame = frame;
        print.shownScale = image.scale;
    }
    if (print.state == Print::State::Ready) {
        return &print.place;
    }
    if (print.state == Print::State::Asked) {
        if (print.framesInRow >= FramesOfRest) {
            Order(quad.image, source, print);
        } else {
            OrderForMotion(quad.image, source);
        }
    }
    Print* other = StandIn(image);
    if (!other) {
        lacking = true;
        return nullptr;
    }
    other->lastFrame = frame;
    return &other->place;
}

// While a picture grows or shrinks it makes do with what is there, unless that is too coarse. Then
// it gets more than it needs, for the frames to come.
void Atlas::OrderForMotion(ImageId id, const ImageSource& source) {
    Image& image = images[id];
    float finest = 0;
    for (const Print& print : image.prints) {
        if (print.state != Print::State::Asked) {
            finest = std::max(finest, print.scale);
        }
    }
    if (finest * Coarse >= image.scale) {
        return;
    }
    float needed = finest == 0 ? image.scale : image.scale * Coarse;
    Order(id, source, PrintFor(image, std::min(needed, LargestScale(source))));
}

// The print of that size, or nearly: nobody sees a difference of two percent.
Atlas::Print& Atlas::PrintFor(Image& image, float scale) {
    Print* idle = nullptr;
    for (Print& print : image.prints) {
        if (TimesApart(print.scale, scale) < 1.02f) {
            return print;
        }
        if (print.state == Print::State::Asked && print.lastFrame < frame - 1) {
            idle = &print;
        }
    }
    Print& print = idle ? *idle : image.prints.emplace_back();
    print = {.number = ++prints, .scale = scale, .shownScale = scale, .lastFrame = frame};
    return print;
}

// The nearest in size of those that are ready.
Atlas::Print* Atlas::StandIn(Image& image) {
    Print* best = nullptr;
    for (Print& print : image.prints) {
        if (print.state == Print::State::Ready &&
            (!best ||
             TimesApart(print.scale, image.scale) < TimesApart(best->scale, image.scale))) {
            best = &print;
        }
    }
    return best;
}

void Atlas::Order(ImageId id, const ImageSource& source, Print& print) {
    int width = std::max(static_cast<int>(std::lround(source.size.x * print.scale)), 1);
    int height = std::max(static_cast<int>(std::lround(source.size.y * print.scale)), 1);
    bool shared = FitsPages(width, height);
    print.place = {.width = width, .height = height, .isOpaque = !shared};
    print.state = Print::State::Ordered;
    int rowsInPart = shared ? height : std::max(PixelsInPart / width, 1);
    for (int row = 0; row < height; row += rowsInPart) {
        Rows rows{row, std::min(rowsInPart, height - row)};
        print.missingParts++;
        outstanding++;
        workers.Add(
            [this, id, number = print.number, file = source.file, width, height, rows, shared] {
                Bitmap pixels = DrawPicture(file, width, height, rows);
                if (shared && !pixels.IsEmpty()) {
                    pixels = pixels.WithFrame();
                }
                bool isOpaque = !shared && pixels.IsOpaque();
                std::lock_guard lock(mutex);
                finished.push_back({id, number, rows.first, std::move(pixels), isOpaque});
                arrived.notify_one();
            });
    }
}

// Letters and small given pixels cost less than the way to a worker and back.
void Atlas::MakeNow(const ImageSource& source, Image& image) {
    Bitmap pixels =
        source.kind == ImageSource::Kind::Glyph ? GlyphBitmap(source) : GivenBitmap(source);
    image.isEmpty = pixels.IsEmpty();
    if (!image.isEmpty) {
        Print& print = image.prints[0];
        print.place = {.width = pixels.width, .height = pixels.height};
        print.missingParts = 1;
        Write(print, 0, FitsPages(pixels.width, pixels.height) ? pixels.WithFrame() : pixels);
    }
}

void Atlas::FindRoom(Print& print) {
    ImagePlace& place = print.place;
    if (FitsPages(place.width, place.height)) {
        FindRoomInPages(print);
        return;
    }
    ownPixels += place.width * place.height;
    while (ownPixels > MostOwnPixels && ForgetOldest(true, 1)) {
    }
    print.own = std::make_unique<Texture>(place.width, place.height);
    place.texture = print.own.get();
}

void Atlas::FindRoomInPages(Print& print) {
    ImagePlace& place = print.place;
    while (true) {
        for (std::unique_ptr<Page>& page : pages) {
            if (auto spot = page->shelves.Take(place.width + 2, place.height + 2)) {
                print.page = page.get();
                place.texture = &page->pixels;
                place.x = spot->x + 1;
                place.y = spot->y + 1;
                return;
            }
        }
        bool many = pages.size() >= ManyPages;
        if (!ForgetOldest(false, many ? 1 : FramesUntilOld)) {
            pages.emplace_back(new Page{{PageSize, PageSize}, Shelves(PageSize)});
        }
    }
}

// Gives back the room of what was not shown for the longest time. False when nothing has been away
// for so many frames.
bool Atlas::ForgetOldest(bool withOwnTexture, int frames) {
    Print* oldest = nullptr;
    int lastFrame = frame - frames;
    for (Image& image : images) {
        for (Print& print : image.prints) {
            bool hasOwnTexture = print.own != nullptr;
            if (print.state == Print::State::Ready && hasOwnTexture == withOwnTexture &&
                print.lastFrame < lastFrame) {
                oldest = &print;
                lastFrame = print.lastFrame;
            }
        }
    }
    if (!oldest) {
        return false;
    }
    Forget(*oldest);
    return true;
}

void Atlas::ForgetUnseen() {
    for (Image& image : images) {
        for (Print& print : image.prints) {
            if (IsUnseen(print)) {
                Forget(print);
            }
        }
    }
}

// What is left on all pages finds room on a few.
void Atlas::GatherPages() {
    const std::vector<std::unique_ptr<Page>> old = std::exchange(pages, {});
    for (Image& image : images) {
        for (Print& print : image.prints) {
            if (print.state == Print::State::Ready && !print.own) {
                const ImagePlace from = print.place;
                FindRoomInPages(print);
                print.page->pixels.Copy(*from.texture, from.x - 1, from.y - 1, from.width + 2,
                                        from.height + 2, print.place.x - 1, print.place.y - 1);
            }
        }
    }
}

// A picture that has come to rest needs none of the sizes that it had on its way.
void Atlas::ForgetOtherSizes() {
    for (Image& image : images) {
        const bool isSeen = std::ranges::any_of(image.prints, [&](const Print& print) {
            return print.state == Print::State::Ready && !IsUnseen(print);
        });
        for (Print& print : image.prints) {
            if (isSeen && IsUnseen(print)) {
                Forget(print);
            }
        }
    }
}

bool Atlas::IsUnseen(const Print& print) const {
    return print.state == Print::State::Ready && print.lastFrame <= frame - FramesUntilUnseen;
}

void Atlas::Forget(Print& print) {
    const ImagePlace& place = print.place;
    if (print.own) {
        ownPixels -= place.width * place.height;
        print.own.reset();
    } else {
        print.page->shelves.Give({place.x - 1, place.y - 1}, place.width + 2);
    }
    print.state = Print::State::Asked;
}

void Atlas::Write(Print& print, int firstRow, const Bitmap& pixels) {
    if (!print.place.texture) {
        FindRoom(print);
    }
    const ImagePlace& place = print.place;
    int frameWidth = print.own ? 0 : 1;
    Texture& texture = print.own ? *print.own : print.page->pixels;
    texture.Write(place.x - frameWidth, place.y - frameWidth + firstRow, pixels.width,
                  pixels.height, pixels.rgba.get());
    if (--print.missingParts == 0) {
        print.state = Print::State::Ready;
    }
}

void Atlas::TakeIn(const std::vector<Part>& parts) {
    for (const Part& part : parts) {
        Image& image = images[part.image];
        Print& print = *std::ranges::find(image.prints, part.print, &Print::number);
        if (part.pixels.IsEmpty()) {
            image.isEmpty = true;
        } else {
            Write(print, part.firstRow, part.pixels);
            print.place.isOpaque &= part.isOpaque;
        }
    }
}

void Atlas::Wait(std::chrono::milliseconds longest) {
    std::vector<Part> parts;
    {
        std::unique_lock lock(mutex);
        arrived.wait_for(lock, longest,
                         [&] { return finished.size() == static_cast<std::size_t>(outstanding); });
        parts.swap(finished);
    }
    outstanding -= static_cast<int>(parts.size());
    TakeIn(parts);
}

void Atlas::Finish() {
    for (ImageId id = 0; id < images.size(); id++) {
        for (Print& print : images[id].prints) {
            if (print.state == Print::State::Asked && print.lastFrame == frame &&
                ImageTable::Has(id)) {
                Order(id, ImageTable::Get(id), print);
            }
        }
    }
    while (outstanding > 0) {
        Wait(std::chrono::seconds(1));
    }
    lacking = false;
}

}  // namespace engine
