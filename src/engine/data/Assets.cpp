#include "engine/data/Assets.h"

#include <algorithm>
#include <map>

#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "engine/data/ReadFields.h"

namespace engine {

FIELDS(DataAsset)

namespace {

std::map<std::string, std::unique_ptr<DataAsset>, std::less<>>& LoadedAssets() {
    static std::map<std::string, std::unique_ptr<DataAsset>, std::less<>> assets;
    return assets;
}

// A reference in an asset names another asset.
bool FindAsset(const std::string& name, const Type&, const FieldReader::Take& take) {
    return take(Assets::Load(name));
}

std::unique_ptr<DataAsset> MakeAsset(const Outline& outline) {
    if (outline.lines.size() != 1 || outline.lines[0].Empty()) {
        ReportData(outline.file, 1,
                   "an asset begins with its type, all else stands indented below");
        return nullptr;
    }
    const OutlineLine& first = outline.lines[0];
    const Type* type = Type::Find(first.clauses[0].Key());
    if (!type || !type->make || !type->Is(DataAsset::StaticType())) {
        ReportData(outline.file, first.number,
                   Format("\"{0}\" is no type of asset", first.clauses[0].Key()));
        return nullptr;
    }
    return std::unique_ptr<DataAsset>(static_cast<DataAsset*>(type->asReferable(type->make())));
}

std::vector<std::pair<std::string_view, Assets::Reader>>& AssetKinds() {
    static std::vector<std::pair<std::string_view, Assets::Reader>> kinds{{".asset", MakeAsset}};
    return kinds;
}

}  // namespace

Assets::KnownKind::KnownKind(std::string_view ending, Reader reader) {
    AssetKinds().emplace_back(ending, reader);
}

DataAsset* Assets::Load(std::string_view name) {
    auto there = LoadedAssets().find(name);
    if (there != LoadedAssets().end()) {
        return there->second.get();
    }
    for (auto [ending, reader] : AssetKinds()) {
        if (Content::Find(std::string(name) + std::string(ending))) {
            return Read(name, ending, reader);
        }
    }
    Log::Warning("There is no asset {0}", name);
    return nullptr;
}

bool Assets::Has(std::string_view name) {
    return LoadedAssets().contains(name) || std::ranges::any_of(AssetKinds(), [name](auto& kind) {
               return Content::Find(std::string(name) + std::string(kind.first)).has_value();
           });
}

DataAsset* Assets::Read(std::string_view name, std::string_view ending, Reader reader) {
    std::string file = std::string(name) + std::string(ending);
    Outline outline = ParseOutline(Content::Read(file).value_or(""), file);
    std::unique_ptr<DataAsset> made = reader(outline);
    if (!made) {
        return nullptr;
    }
    // Known before its references are followed: two assets may point at each other.
    DataAsset& asset = Add(std::string(name), std::move(made));
    if (reader == MakeAsset) {
        FieldReader fields(outline.file, FindAsset);
        fields.ReadBelow(asset.GetType(), dynamic_cast<void*>(&asset), outline.lines[0]);
        fields.Finish();
    }
    asset.WhenRead();
    return &asset;
}

DataAsset& Assets::Add(std::string name, std::unique_ptr<DataAsset> asset) {
    asset->assetName = name;
    return *(LoadedAssets()[std::move(name)] = std::move(asset));
}

void Assets::Unload(std::string_view name) {
    auto there = LoadedAssets().find(name);
    if (there != LoadedAssets().end()) {
        LoadedAssets().erase(there);
    }
}

void Assets::UnloadAll() {
    LoadedAssets().clear();
}

void Assets::ReportWrongType(const DataAsset& asset, const Type& wanted) {
    Log::Warning("The asset {0} is a {1}, not a {2}", asset.AssetName(), asset.GetType().shortName,
                 wanted.shortName);
}

}  // namespace engine
