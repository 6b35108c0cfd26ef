#include "game/save/SaveUserData.h"

#include <stdexcept>

#include "engine/base/Fault.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/data/RecordJson.h"
#include "game/save/ProgressData.h"

namespace game {

// In the order of the file. A save has them all, also those whose feature isn't there.
static constexpr std::string_view InFile[] = {"progressData",
                                              "questData",
                                              "buildingData",
                                              "businessData",
                                              "characterData",
                                              "areaData",
                                              "adsData",
                                              "requestData",
                                              "userData",
                                              "iapData",
                                              "adjustData",
                                              "fueData",
                                              "abData",
                                              "abEventData",
                                              "shopData",
                                              "trainingData",
                                              "eventData",
                                              "dailyBonusData",
                                              "scenesData",
                                              "customData",
                                              "referralsData",
                                              "puzzleData",
                                              "dynamicDifficultyData"};

// In the order in which they take in the game's state and bring it back. abEventData and
// dynamicDifficultyData aren't called: their owners keep them up to date.
static constexpr std::string_view Called[] = {
    "progressData", "questData",  "buildingData",   "characterData", "scenesData",
    "businessData", "areaData",   "requestData",    "userData",      "iapData",
    "adsData",      "adjustData", "fueData",        "abData",        "shopData",
    "trainingData", "eventData",  "dailyBonusData", "customData",    "referralsData",
    "puzzleData"};

// The default park scene's alone: scenesData has those of the others.
static bool IsOfDefaultScene(std::string_view key) {
    return key == "buildingData" || key == "characterData";
}

// --- which parts there are

static engine::Registry<std::string, KnownSavePart>& KnownParts() {
    static engine::Registry<std::string, KnownSavePart> parts("the part of the save");
    return parts;
}

engine::Registered KnownSavePart::Add(std::string_view key, const KnownSavePart& part,
                                      const engine::Claim& claim) {
    return KnownParts().Add(std::string(key), part, claim);
}

SaveUserData::SaveUserData() : parts(MakeParts()), progressData(Get<ProgressData>()) {}

SaveUserData::~SaveUserData() = default;

std::vector<SaveUserData::Part> SaveUserData::MakeParts() {
    std::vector<Part> made;
    for (std::string_view key : InFile) {
        PartOf(made, key);
    }
    KnownParts().Each([&](const std::string& key, const KnownSavePart& known) {
        Part& part = PartOf(made, key);
        part.type = &known.type();
        part.data = known.make(*this);
    });
    return made;
}

SaveUserData::Part& SaveUserData::PartOf(std::vector<Part>& parts, std::string_view key) {
    if (Part* there = engine::FindIn(parts, key, &Part::key)) {
        return *there;
    }
    Part& added = parts.emplace_back();
    added.key = key;
    return added;
}

core::BaseData& SaveUserData::Find(const engine::Type& type) {
    Part* part = engine::FindIn(parts, &type, &Part::type);
    if (!part) {
        throw std::logic_error(type.name + " is no part of the save");
    }
    return *part->data;
}

// --- from and to a file

std::shared_ptr<SaveUserData> SaveUserData::MakeNew() {
    auto save = std::make_shared<SaveUserData>();
    save->progressData.InitCurrency();
    save->progressData.UpdateSyncValue();  // no other one passes for it
    return save;
}

// The whole record, whichever of its bases one has.
static void* RecordOf(core::BaseData& part) {
    return dynamic_cast<void*>(&part);
}

std::shared_ptr<SaveUserData> SaveUserData::Read(const engine::Json& json) {
    if (!json.IsObject()) {
        return nullptr;
    }
    auto save = std::make_shared<SaveUserData>();
    for (const auto& [key, read] : json.GetMembers()) {
        Part& part = PartOf(save->parts, key);
        part.lastGood = read.Write();
        part.isRead = !part.data || engine::Try("The save's " + key + " can't be read", [&] {
            engine::ReadRecord(*part.type, RecordOf(*part.data), read);
        });
    }
    return save;
}

std::string SaveUserData::ToString() {
    std::string text = "{";
    for (Part& part : parts) {
        text += text.size() == 1 ? "" : ",";
        text += engine::Json(part.key).Write();  // parts of other versions may be called anything
        text += ":";
        text += Write(part);
    }
    return text + "}";
}

const std::string& SaveUserData::Write(Part& part) {
    if (part.data && part.isRead && part.isApplied && part.isUpdated) {
        engine::Try("The save's " + part.key + " can't be written", [&part] {
            part.lastGood = engine::WriteRecord(*part.type, RecordOf(*part.data));
        });
    }
    return part.lastGood;
}

// --- from and to the game

std::vector<SaveUserData::Part*> SaveUserData::CalledParts() {
    std::vector<Part*> called;
    for (std::string_view key : Called) {
        Part& part = PartOf(parts, key);
        bool isElsewhere = IsOfDefaultScene(key) && !progressData.s.empty();
        if (part.data && part.isRead && !isElsewhere) {
            called.push_back(&part);
        }
    }
    // Those that the lists don't name come last in the file, too.
    for (std::size_t i = std::size(InFile); i < parts.size(); ++i) {
        if (parts[i].data && parts[i].isRead) {
            called.push_back(&parts[i]);
        }
    }
    return called;
}

void SaveUserData::Update() {
    for (Part* part : CalledParts()) {
        if (part->isApplied) {
            part->isUpdated = engine::Try("The save's " + part->key + " can't be updated",
                                          [part] { part->data->Update(); });
        }
    }
}

void SaveUserData::Apply() {
    for (Part* part : CalledParts()) {
        part->isApplied = engine::Try("The save's " + part->key + " can't be applied",
                                      [part] { part->data->Apply(); });
    }
}

}  // namespace game
