/*
 * Clones pieces by name from templates that come from one scene file. Lookups go through
 * Templates(), which reads the file on first use, and again when its template is gone or drawing
 * has been switched on or off. Items added from code share the same map, so a clone is made the
 * same way for both.
 */
#include "match3/board/ContentAssistant.h"

#include <map>
#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "match3/board/Show.h"

namespace match3 {

namespace {

constexpr std::string_view PiecesFile = "match3:scenes/Pieces.scene";

// What came of the file. Whoever unloads all assets ends it; the next board reads it again.
struct PieceTemplates {
    engine::Ref<engine::Template> file;
    bool withArt = false;
    // A reread overwrites the names found in the file and leaves other entries in place. Lookups
    // therefore check the reference as well as the key.
    std::map<std::string, engine::Ref<const engine::SceneObject>, std::less<>> byName;
};

// Drops each line named "art" with everything below it, then descends into the lines that remain.
void RemoveArt(std::vector<engine::OutlineLine>& lines) {
    std::erase_if(lines, [](const engine::OutlineLine& line) { return line.name == "art"; });
    for (engine::OutlineLine& line : lines) {
        RemoveArt(line.below);
    }
}

void ReadPieces(PieceTemplates& pieces) {
    std::optional<std::string> text = engine::Content::Read(PiecesFile);
    if (!text) {
        throw std::runtime_error("there is no " + std::string(PiecesFile));
    }
    engine::Outline outline = engine::ParseOutline(*text, std::string(PiecesFile));
    pieces.withArt = Show::IsDrawn();
    // Has to happen before Template::Read, which builds the objects from this outline.
    if (!pieces.withArt) {
        RemoveArt(outline.lines);
    }
    std::unique_ptr<engine::Template> file = engine::Template::Read(outline);
    // Taken while the local pointer still owns the template, since Assets::Add below moves it
    // away.
    pieces.file = file.get();
    // Only direct children of the root become pieces; deeper objects come along as parts of them.
    for (auto& child : file->Root().Children()) {
        pieces.byName[child->Name()] = child.get();
    }
    engine::Assets::Add(pieces.withArt ? "match3/Pieces" : "match3/PiecesWithoutArt",
                        std::move(file));
}

PieceTemplates& Templates() {
    static PieceTemplates pieces;
    if (!pieces.file || pieces.withArt != Show::IsDrawn()) {
        ReadPieces(pieces);
    }
    return pieces;
}

}  // namespace

bool ContentAssistant::ContainsItem(std::string_view key) {
    auto found = Templates().byName.find(key);
    return found != Templates().byName.end() && found->second;
}

void ContentAssistant::AddItem(const std::string& key, const engine::SceneObject& item) {
    if (ContainsItem(key)) {
        throw std::invalid_argument("there is an item " + key + " already");
    }
    // Refers to the caller's object without cloning it, so later clones show its state at that
    // time.
    Templates().byName[key] = &item;
}

engine::SceneObject* ContentAssistant::GetItem(std::string_view key, engine::Vec3 place,
                                               engine::SceneObject* parent) {
    auto found = Templates().byName.find(key);
    // An unknown name is logged and gives null, so callers must check the result.
    if (found == Templates().byName.end() || !found->second) {
        engine::Log::Error("Cant find item {0}", key);
        return nullptr;
    }
    engine::SceneObject& item = engine::World::Current().Clone(*found->second, parent);
    item.SetPosition(place);
    return &item;
}

}  // namespace match3
