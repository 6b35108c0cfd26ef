#include "engine/draw/ImageTable.h"

#include <algorithm>
#include <deque>
#include <utility>

namespace engine {

namespace {

struct ImageEntry {
    ImageSource source;
    bool removed = false;
    bool taken = false;  // a photo
};

// A deque: sources stay where they are while others are added.
std::deque<ImageEntry>& ImageEntries() {
    static std::deque<ImageEntry> entries{
        {{.kind = ImageSource::Kind::Pixels, .size = {1, 1}, .rgba = {255, 255, 255, 255}}}};
    return entries;
}

}  // namespace

ImageId ImageTable::Add(ImageSource source) {
    ImageEntries().push_back({std::move(source)});
    return static_cast<ImageId>(ImageEntries().size() - 1);
}

const ImageSource& ImageTable::Get(ImageId image) {
    return ImageEntries().at(image).source;
}

bool ImageTable::Has(ImageId image) {
    return image < ImageEntries().size() && !ImageEntries()[image].removed;
}

int ImageTable::Count() {
    return static_cast<int>(std::ranges::count(ImageEntries(), false, &ImageEntry::removed));
}

void ImageTable::Remove(ImageId image) {
    if (image != WhiteImage && Has(image)) {
        ImageEntries()[image] = {{}, true};
    }
}

static std::vector<ImageId>& UnloadedImages() {
    static std::vector<ImageId> images;
    return images;
}

void ImageTable::Unload(ImageId image) {
    if (std::ranges::find(UnloadedImages(), image) == UnloadedImages().end()) {
        UnloadedImages().push_back(image);
    }
}

std::vector<ImageId> ImageTable::TakeUnloaded() {
    return std::exchange(UnloadedImages(), {});
}

bool ImageTable::IsTaken(ImageId photo) {
    return Has(photo) && ImageEntries()[photo].taken;
}

void ImageTable::MarkTaken(ImageId photo) {
    ImageEntries().at(photo).taken = true;
}

}  // namespace engine
