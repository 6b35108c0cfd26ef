#include "engine/draw/Picture.h"

#include <charconv>
#include <deque>
#include <optional>
#include <unordered_map>

#include "engine/base/BeginAnew.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"

namespace engine {

namespace {

struct PictureFile {
    Picture picture;
    bool opened = false;
};

struct PictureNames {
    std::deque<PictureFile> files;
    // Null where a name has more than one meaning.
    std::unordered_map<std::string, PictureFile*> byName;
    std::unordered_map<std::string, PictureFile*> byFile;
};

PictureNames& KnownPictures() {
    static PictureNames pictures;
    return pictures;
}

void NamePicture(PictureFile& file) {
    const std::string& longName = file.picture.name;
    for (const std::string& name : {longName.substr(longName.rfind('/') + 1), longName}) {
        auto [place, isNew] = KnownPictures().byName.try_emplace(name, &file);
        if (!isNew) {
            place->second = nullptr;
        }
    }
}

std::string_view Between(std::string_view text, std::string_view start, std::string_view end) {
    std::size_t from = text.find(start);
    if (from == text.npos) {
        return {};
    }
    text.remove_prefix(from + start.size());
    return text.substr(0, text.find(end));
}

// The next number in a text, which loses everything up to its end.
float TakeNumber(std::string_view& text) {
    float number = 0;
    text.remove_prefix(std::min(text.find_first_of("-.0123456789"), text.size()));
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    text.remove_prefix(end - text.data());
    return number;
}

float NumberAfter(std::string_view text, std::string_view word) {
    std::string_view rest = Between(text, word, ",");
    return TakeNumber(rest);
}

// <!-- nine-slice: left 20, right 20; whatever else there is to say -->
// <!-- nine-slice: 96 on every side -->
Borders SvgBorders(std::string_view text) {
    std::string_view note = Between(text, "nine-slice:", "-->");
    note = note.substr(0, std::min(note.find(';'), note.find(". ")));
    if (note.find("every side") != note.npos) {
        float all = TakeNumber(note);
        return {all, all, all, all};
    }
    return {NumberAfter(note, "left"), NumberAfter(note, "bottom"), NumberAfter(note, "right"),
            NumberAfter(note, "top")};
}

// Width and height stand at fixed places, highest byte first.
Vec2 PngSize(std::string_view bytes) {
    auto number = [&](std::size_t at) {
        unsigned value = 0;
        for (char byte : bytes.substr(at, 4)) {
            value = value << 8 | static_cast<unsigned char>(byte);
        }
        return static_cast<float>(value);
    };
    return bytes.size() < 24 ? Vec2() : Vec2{number(16), number(20)};
}

void OpenPicture(PictureFile& file) {
    file.opened = true;
    Picture& picture = file.picture;
    std::string text = Files::Read(picture.file).value_or("");
    if (picture.file.ends_with(".png")) {
        picture.size = PngSize(text);
    } else {
        picture.size = SvgBox(text).Size();
        picture.borders = SvgBorders(text);
    }
    picture.pivot = picture.size / 2;
    if (std::string_view note = Between(text, "<!-- pivot:", "-->"); !note.empty()) {
        picture.pivot = {TakeNumber(note), TakeNumber(note)};
    }
    if (picture.size.x > 0 && picture.size.y > 0) {
        picture.image = ImageTable::Add({.file = picture.file, .size = picture.size});
    } else {
        Log::Error("{0}: not a picture with a size", picture.file);
    }
}

}  // namespace

Rect SvgBox(std::string_view text) {
    std::string_view tag = Between(text, "<svg", ">");
    std::string_view box = Between(tag, "viewBox=\"", "\"");
    if (box.empty()) {
        return {0, 0, NumberAfter(tag, " width=\""), NumberAfter(tag, " height=\"")};
    }
    // In braces, the numbers are taken from left to right.
    return {TakeNumber(box), TakeNumber(box), TakeNumber(box), TakeNumber(box)};
}

void Pictures::AddFolder(const std::filesystem::path& folder) {
    PictureNames& known = KnownPictures();
    for (const char* ending : {".svg", ".png"}) {
        for (const std::filesystem::path& path : Files::List(folder, ending)) {
            if (known.byFile.contains(path)) {
                continue;
            }
            PictureFile& file = known.files.emplace_back();
            file.picture.name = path.parent_path().filename() / path.stem();
            file.picture.file = path;
            known.byFile[path] = &file;
            NamePicture(file);
        }
    }
}

void Pictures::RemoveFolder(const std::filesystem::path& folder) {
    PictureNames& known = KnownPictures();
    std::erase_if(known.byFile, [start = folder.native() + "/"](const auto& file) {
        return file.first.starts_with(start);
    });
    known.byName.clear();
    for (auto& [path, file] : known.byFile) {
        NamePicture(*file);
    }
}

const Picture* Pictures::Find(const std::string& name) {
    auto found = KnownPictures().byName.find(name);
    if (found == KnownPictures().byName.end()) {
        return nullptr;
    }
    PictureFile* file = found->second;
    if (!file) {
        Log::Warning("More than one picture is called {0}: put the folder before it", name);
        return nullptr;
    }
    if (!file->opened) {
        OpenPicture(*file);
    }
    return file->picture.image == WhiteImage ? nullptr : &file->picture;
}

// Of bundles that only a test had.
static const BeginAnew pictures([] {
    KnownPictures().byName.clear();
    KnownPictures().byFile.clear();
});

}  // namespace engine
