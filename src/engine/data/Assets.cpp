/*
 * Finds, reads and keeps assets, each made from a file whose ending chooses its reader. Load tries
 * the names already asked for, then the assets on the shelf under their full name, and only then
 * has Read make a new one. Read puts the new asset on the shelf before Finish fills its fields,
 * because a reference among them calls Load again. Mistakes in the data are reported against the
 * file. LookThrough runs the same path over a whole bundle, with an empty shelf, to count them.
 */
#include "engine/data/Assets.h"

#include <algorithm>
#include <map>
#include <utility>

#include "engine/base/BeginAnew.h"
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "engine/data/DataCheck.h"
#include "engine/data/ReadFields.h"
#include "engine/data/Xml.h"

namespace engine {

FIELDS(DataAsset)

namespace {

// `assets` and `old` own what they hold, while `asked` merely refers to it, and several names may
// lead to one asset. An entry there whose asset is gone counts as never asked for.
struct AssetShelf {
    // By full name, "settings:BoosterSettings"; one made in code has the name that it was given.
    std::map<std::string, std::unique_ptr<DataAsset>, std::less<>> assets;
    // What was found for each name that somebody asked for.
    std::map<std::string, Ref<DataAsset>, std::less<>> asked;
    // Of bundles that have changed since.
    std::vector<std::unique_ptr<DataAsset>> old;
};

AssetShelf& LoadedAssets() {
    static AssetShelf shelf;
    return shelf;
}

// A reference in an asset names another asset.
bool FindAsset(const OutlineWord& word, const Type&, const FieldReader::Take& take) {
    return take(Assets::Load(ReadName(word, &Assets::Find)));
}

// "raiseEvent Popups.OpenWindow Settings" calls another asset.
bool WireCall(std::vector<WiredCall>& calls, FieldReader::Words words) {
    const std::string name = words.empty() ? "" : words[0].text;
    // The last dot divides, so the asset's own name may contain dots.
    const std::size_t dot = name.rfind('.');
    if (dot == name.npos) {
        return false;
    }
    // Asking Find first lets an unknown owner end in false without the warning that Load would
    // give. It also takes into account the bundle in which the words stand.
    const std::string owner = Assets::Find(name.substr(0, dot), words[0].Bundle()).name;
    DataAsset* asset = owner.empty() ? nullptr : Assets::Load(owner);
    WiredCall call{asset};
    call.method = asset ? asset->GetType().FindMethod(name.substr(dot + 1), call.offset) : nullptr;
    if (call.method && words.size() > 1) {
        // A method with `findName` takes a name as its argument, which is looked up from where it
        // is written; others take any value.
        call.argument = call.method->findName ? Value(ReadName(words[1], call.method->findName))
                                              : ReadAnyValue(words[1]);
    }
    if (call.method) {
        calls.push_back(std::move(call));
    }
    return call.method;
}

std::unique_ptr<DataAsset> MakeAsset(const Outline& outline) {
    if (outline.lines.size() != 1 || outline.lines[0].Empty()) {
        ReportData(outline.file, 1,
                   "an asset begins with its type, all else stands indented below");
        return nullptr;
    }
    const OutlineLine& first = outline.lines[0];
    const Type* type = Type::Find(first.clauses[0].Key());
    // Besides being known, the type must be one that can be made and must derive from DataAsset,
    // or the cast below would be wrong.
    if (!type || !type->make || !type->Is(DataAsset::StaticType())) {
        ReportData(outline.file, first.number,
                   Format("\"{0}\" is no type of asset", first.clauses[0].Key()));
        return nullptr;
    }
    return std::unique_ptr<DataAsset>(static_cast<DataAsset*>(type->asReferable(type->make())));
}

// What a reader doesn't expect in a file ends the reading, not the game.
void Guard(const Outline& outline, const std::function<void()>& read) {
    try {
        read();
    } catch (const std::exception& error) {
        ReportData(outline.file, 1, error.what());
    }
}

using AssetKind = std::pair<std::string_view, Assets::Reader>;  // by the ending of its files

std::vector<AssetKind>& AssetKinds() {
    // Made on first use, so that a KnownKind constructed before main finds the list, whichever
    // source file is initialised first.
    static std::vector<AssetKind> kinds{{".asset", MakeAsset}};
    return kinds;
}

// Null when the bundle has no such file.
const AssetKind* KindOf(std::string_view bundle, std::string_view path) {
    return FindIn(AssetKinds(), true, [&](const AssetKind& kind) {
        return Content::FindIn(bundle, Format("{0}{1}", path, kind.first)).has_value();
    });
}

std::unique_ptr<DataAsset> Begin(const Outline& outline) {
    std::unique_ptr<DataAsset> made;
    // Needs a file name with a known ending, also for text that doesn't come from a file.
    auto kind = std::ranges::find_if(
        AssetKinds(), [&](const AssetKind& one) { return outline.file.ends_with(one.first); });
    // If the reader throws, `made` stays null, and callers treat that like a reader that returned
    // nothing.
    Guard(outline, [&] { made = kind->second(outline); });
    return made;
}

void Finish(DataAsset& asset, const Outline& outline) {
    Guard(outline, [&] {
        // Only ".asset" files have their fields read here, behind the type's name on the first
        // line. Assets of other kinds come filled from their reader and share just the steps after
        // this.
        if (outline.file.ends_with(".asset")) {
            FieldReader fields(outline.file, FindAsset, WireCall);
            fields.ReadLine(asset.GetType(), dynamic_cast<void*>(&asset),
                            outline.lines[0].BehindFirstWord());
            fields.Finish();
        }
        // Runs once all fields are read, and before the check for faults, which therefore sees
        // what it has changed.
        asset.WhenRead();
        const Type& type = asset.GetType();
        if (std::string fault = type.fault ? type.fault(dynamic_cast<void*>(&asset)) : "";
            !fault.empty()) {
            ReportData(outline.file, 1, fault);
        }
    });
}

}  // namespace

Assets::KnownKind::KnownKind(std::string_view ending, Reader reader) {
    AssetKinds().emplace_back(ending, reader);
}

DataAsset* Assets::Load(std::string_view name) {
    AssetShelf& shelf = LoadedAssets();
    auto asked = shelf.asked.find(name);
    // The second test matters after Unload, which leaves the name here but destroys the asset.
    if (asked != shelf.asked.end() && asked->second) {
        return asked->second;
    }
    std::string fullName = SaidByCode(Find(name, ""));
    if (fullName.empty()) {
        Log::Warning("There is no asset {0}", name);
        return nullptr;
    }
    // If A names B and B names A, the inner Load of A finds it here, though its fields aren't all
    // read yet. Without this the two would read each other without end.
    auto there = shelf.assets.find(fullName);
    DataAsset* asset = there == shelf.assets.end() ? Read(fullName) : there->second.get();
    // Null is stored when reading failed, but the test above passes over it, so the next Load
    // tries again.
    shelf.asked[std::string(name)] = asset;
    return asset;
}

bool Assets::Has(std::string_view name) {
    // Unlike Load, this reads nothing and gives no warning. Assets added by code have no file and
    // are found through `asked`.
    auto asked = LoadedAssets().asked.find(name);
    return (asked != LoadedAssets().asked.end() && asked->second) || !Find(name, "").name.empty();
}

Meaning Assets::Find(std::string_view name, std::string_view saidBy) {
    return FindMeaning(name, saidBy, Content::Bundles(), [](const std::string& bundle, auto path) {
        const AssetKind* kind = KindOf(bundle, path);
        return kind ? Format("{0}:{1}{2}", bundle, path, kind->first) : "";
    });
}

std::vector<std::string> Assets::List(std::string_view bundle) {
    const std::vector<std::string> files = Content::List("", bundle);
    std::vector<std::string> names;
    // Names come grouped by kind and without their ending: "shop/Prices.asset" is listed as
    // "shop/Prices".
    for (auto [ending, reader] : AssetKinds()) {
        for (const std::string& file : files) {
            if (file.ends_with(ending)) {
                names.push_back(file.substr(0, file.size() - ending.size()));
            }
        }
    }
    return names;
}

DataAsset* Assets::Read(const std::string& fullName) {
    auto [bundle, path] = SplitName(fullName);
    // `fullName` has to come from Find, which has made sure that a kind exists for it.
    std::string file = Format("{0}{1}", fullName, KindOf(bundle, path)->first);
    Outline outline = ParseOutline(Content::Read(file).value_or(""), file);
    std::unique_ptr<DataAsset> made = Begin(outline);
    if (!made) {
        return nullptr;
    }
    // Known before its references are followed: two assets may point at each other.
    DataAsset& asset = Keep(fullName, std::move(made));
    Finish(asset, outline);
    return &asset;
}

std::unique_ptr<DataAsset> Assets::ReadText(std::string_view text, const std::string& file) {
    Outline outline = ParseOutline(text, file);
    std::unique_ptr<DataAsset> made = Begin(outline);
    if (made) {
        // The asset isn't put on the shelf: it belongs to the caller and Load won't find it, but
        // the assets that it refers to are loaded and kept as usual.
        Finish(*made, outline);
    }
    return made;
}

static void LookThroughXml(const std::string& file) {
    std::string error;
    if (!Xml::Parse(Content::Read(file).value_or(""), error)) {
        ReportData(file, 1, error);
    }
}

// Two assets may name each other: all are kept to the end, on a shelf of their own.
int LookThrough(const std::string& bundle) {
    const int before = CountDataProblems(bundle);
    // With the shelf empty, assets that are already loaded are read again and report their
    // problems too.
    AssetShelf shelf = std::exchange(LoadedAssets(), {});
    for (const std::string& name : Assets::List(bundle)) {
        const std::string file = Format("{0}:{1}", bundle, name);
        // Keeps an exception from one asset from ending the loop, and from skipping the swap
        // below.
        Guard({.file = file}, [&] { Assets::Load(file); });
    }
    for (const std::string& name : Content::List(".xml", bundle)) {
        LookThroughXml(Format("{0}:{1}", bundle, name));
    }
    // Puts the former shelf back. The assets read for the check now lie in the local one and are
    // destroyed on return.
    std::swap(LoadedAssets(), shelf);
    return CountDataProblems(bundle) - before;
}

DataAsset& Assets::Keep(const std::string& name, std::unique_ptr<DataAsset> asset) {
    // "settings:shop/Prices" becomes "Prices". A name with neither sign stays whole, since npos +
    // 1 is 0.
    asset->assetName = name.substr(name.find_last_of(":/") + 1);
    // An asset that was already kept under this name is destroyed by the assignment.
    return *(LoadedAssets().assets[name] = std::move(asset));
}

DataAsset& Assets::Add(const std::string& name, std::unique_ptr<DataAsset> asset) {
    DataAsset& kept = Keep(name, std::move(asset));
    // Load and Has look here before they ask Find, which knows only files.
    LoadedAssets().asked[name] = &kept;
    return kept;
}

void Assets::Unload(std::string_view name) {
    // Takes a name as it was given to Load or Add; one that nobody has asked for does nothing.
    auto asked = LoadedAssets().asked.find(name);
    if (asked != LoadedAssets().asked.end()) {
        std::erase_if(LoadedAssets().assets, [asset = asked->second.Get()](const auto& loaded) {
            return loaded.second.get() == asset;
        });
    }
}

void Assets::UnloadBundle(const std::string& bundle) {
    // The colon keeps the bundle "set" from taking "settings:BoosterSettings" along.
    std::erase_if(LoadedAssets().assets, [start = bundle + ":"](const auto& loaded) {
        return loaded.first.starts_with(start);
    });
}

void Assets::Renew(const std::string& bundle) {
    AssetShelf& shelf = LoadedAssets();
    for (auto& [name, asset] : shelf.assets) {
        if (name.starts_with(bundle + ":")) {
            // The old asset lives on, so its references would still be valid and Load would go on
            // returning it. With them gone, the next Load reads the file again.
            std::erase_if(shelf.asked,
                          [&](const auto& asked) { return asked.second == asset.get(); });
            // Pointers held elsewhere stay valid until UnloadAll. The move leaves an empty entry
            // in the map, which is erased after the loop, because erasing it here would break the
            // iteration.
            shelf.old.push_back(std::move(asset));
        }
    }
    std::erase_if(shelf.assets, [](const auto& loaded) { return !loaded.second; });
}

void Assets::UnloadAll() {
    LoadedAssets().old.clear();
    LoadedAssets().assets.clear();
    LoadedAssets().asked.clear();
}

void Assets::ReportWrongType(std::string_view name, const Type& type, const Type& wanted) {
    Log::Warning("The asset {0} is a {1}, not a {2}", name, type.shortName, wanted.shortName);
}

static const BeginAnew assets(&Assets::UnloadAll);

}  // namespace engine
