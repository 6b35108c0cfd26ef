#include "engine/draw/Picture.h"

#include <charconv>
#include <deque>
#include <map>
#include <optional>
#include <span>

#include "engine/base/BeginAnew.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "engine/draw/PngSize.h"
#include "engine/draw/PutPicture.h"

namespace engine {

namespace {

struct PictureFile {
    Picture picture;
    bool opened = false;
};

struct PictureNames {
    std::deque<PictureFile> files;
    std::map<std::string, PictureFile*> byFile;
    // By bundle and name; more than one where two folders have a picture of that name.
    using Named = std::map<std::string, std::vector<PictureFile*>, std::less<>>;
    std::map<std::string, Named, std::less<>> byBundle;
};

PictureNames& KnownPictures() {
    static PictureNames pictures;
    return pictures;
}

std::span<PictureFile* const> PicturesNamed(std::string_view bundle, std::string_view name) {
    auto& bundles = KnownPictures().byBundle;
    auto there = bundles.find(bundle);
    if (there == bundles.end()) {
        return {};
    }
    auto named = there->second.find(name);
    return named == there->second.end() ? std::span<PictureFile* const>() : named->second;
}

void NamePicture(PictureFile& file) {
    auto [bundle, longName] = SplitName(file.picture.name);
    auto& names = KnownPictures().byBundle[std::string(bundle)];
    names[std::string(longName)].push_back(&file);
    names[std::string(longName.substr(longName.rfind('/') + 1))].push_back(&file);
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

Meaning FindMeant(std::string_view name, std::string_view saidBy) {
    std::vector<std::string> bundles;
    for (auto& [bundle, names] : KnownPictures().byBundle) {
        bundles.push_back(bundle);
    }
    Meaning meaning = FindMeaning(name, saidBy, bundles, [](const auto& bundle, auto path) {
        auto named = PicturesNamed(bundle, path);
        return named.empty() ? "" : named[0]->picture.file;
    });
    auto [bundle, path] = SplitName(meaning.name);
    if (auto named = PicturesNamed(bundle, path); named.size() > 1) {
        meaning.fault = Format("\"{0}\" may be {1} or {2}: put the folder before it", name,
                               named[0]->picture.file, named[1]->picture.file);
    }
    return meaning;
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
    known.byBundle[folder.filename()].clear();
    for (std::string_view ending : {".svg", ".png"}) {
        for (const std::filesystem::path& path : Content::FilesBelow(folder, ending)) {
            auto [there, isNew] = known.byFile.try_emplace(path);
            if (isNew) {
                there->second = &known.files.emplace_back();
                there->second->picture.file = path;
            }
            PictureFile& file = *there->second;
            file.picture.name =
                Format("{0}:{1}/{2}", folder.filename().string(),
                       path.parent_path().filename().string(), path.stem().string());
            NamePicture(file);
        }
    }
}

void PutPicture(const std::string& name, const std::filesystem::path& file, Vec2 size) {
    auto [bundle, path] = SplitName(name);
    auto& named = KnownPictures().byBundle[std::string(bundle)][std::string(path)];
    if (named.empty()) {
        named.push_back(&KnownPictures().files.emplace_back());
    }
    named[0]->opened = true;
    Picture& picture = named[0]->picture;
    ImageTable::Remove(picture.image);
    picture = {.name = name, .file = file, .size = size, .pivot = size / 2};
    picture.image = ImageTable::Add({.file = file, .size = size});
}

const Picture* Pictures::Find(std::string_view name, std::string_view saidBy) {
    Meaning meaning;
    if (SplitName(name).first.empty()) {
        meaning = FindMeant(name, saidBy);
        name = SaidByCode(meaning);
    }
    auto [bundle, path] = SplitName(name);
    std::span<PictureFile* const> named = PicturesNamed(bundle, path);
    if (named.empty()) {
        return nullptr;
    }
    PictureFile& file = *named[0];
    if (!file.opened) {
        OpenPicture(file);
    }
    return file.picture.image == WhiteImage ? nullptr : &file.picture;
}

Meaning FindNamed(Picture*, std::string_view name, std::string_view saidBy) {
    if (name == "white") {
        return {std::string(name), ""};
    }
    Meaning meaning = FindMeant(name, saidBy);
    if (meaning.name.empty()) {
        meaning.fault = Format("there is no picture \"{0}\"", name);
    }
    return meaning;
}

// Of bundles that only a test had.
static const BeginAnew pictures([] {
    KnownPictures().byBundle.clear();
    KnownPictures().byFile.clear();
});

}  // namespace engine
