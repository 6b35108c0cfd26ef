#pragma once

#include <chrono>
#include <condition_variable>
#include <memory>
#include <mutex>
#include <vector>

#include "engine/device/Bitmap.h"
#include "engine/device/Shelves.h"
#include "engine/device/Texture.h"
#include "engine/device/Workers.h"
#include "engine/draw/DrawList.h"

namespace engine {

// Where an image's pixels lie.
struct ImagePlace {
    const Texture* texture = nullptr;
    int x = 0;
    int y = 0;
    int width = 0;
    int height = 0;
    bool isOpaque = false;  // known only of those with a texture of their own
};

// Turns images into pixels, at the sizes at which they are shown. Small ones share large pages, so
// that a whole board is drawn with few calls; large ones have textures of their own.
class Atlas {
public:
    Atlas();

    // Begins with the pictures of a frame before there is a window to show them in.
    void Foresee(const DrawList& list);

    // Takes in what the workers have finished since the last frame.
    void BeginFrame();

    // Null when there is nothing to show yet. The picture at another size stands in for the right
    // one until that is drawn. The place holds until the next call.
    const ImagePlace* Find(const Quad& quad);

    // True when this frame has nothing at all to show for some picture.
    bool IsLacking() const { return lacking; }

    // Waits for what the workers are drawing, but no longer than so.
    void Wait(std::chrono::milliseconds longest);

    // Waits until every picture of this frame is there, at its right size.
    void Finish();

private:
    struct Page {
        Texture pixels;
        Shelves shelves;
    };
    // An image's pixels at one size.
    struct Print {
        enum class State { Asked, Ordered, Ready };

        int number = 0;
        float scale = 1;       // pixels in a unit of the picture
        float shownScale = 1;  // at which it was last asked for
        State state = State::Asked;
        int lastFrame = 0;
        int framesInRow = 0;  // in which it was asked for
        int missingParts = 0;
        ImagePlace place;
        Page* page = nullptr;  // or a texture of its own
        std::unique_ptr<Texture> own;
    };
    struct Image {
        float scale = 0;       // of its corners, when last drawn
        bool isEmpty = false;  // a blank, or a broken file
        std::vector<Print> prints;
    };
    // What a worker sends back.
    struct Part {
        ImageId image;
        int print;
        int firstRow;
        Bitmap pixels;
        bool isOpaque;
    };

    const ImagePlace* FindPicture(const Quad& quad, const ImageSource& source);
    Print& PrintFor(Image& image, float scale);
    Print* StandIn(Image& image);
    void OrderForMotion(ImageId id, const ImageSource& source);
    void Order(ImageId id, const ImageSource& source, Print& print);
    void MakeNow(const ImageSource& source, Image& image);

    void FindRoom(Print& print);
    void FindRoomInPages(Print& print);
    void Forget(Print& print);
    bool ForgetOldest(bool withOwnTexture, int frames);
    bool IsUnseen(const Print& print) const;
    void ForgetUnseen();
    void GatherPages();
    void ForgetOtherSizes();
    void Write(Print& print, int firstRow, const Bitmap& pixels);
    void TakeIn(const std::vector<Part>& parts);

    std::vector<Image> images;  // by ImageId
    std::vector<std::unique_ptr<Page>> pages;
    int frame = 0;
    int prints = 0;
    int ownPixels = 0;  // in all textures that hold a single picture
    bool lacking = false;
    int framesToTidy = 0;  // until all goes that wasn't shown since

    std::mutex mutex;
    std::condition_variable arrived;
    std::vector<Part> finished;
    int outstanding = 0;  // parts that the workers still owe us
    Workers workers;      // last: they end before what they use
};

}  // namespace engine
