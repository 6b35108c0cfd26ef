#include "game/save/RepairSaveManager.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"

namespace game {

using core::Match3Type;
using engine::Log;

void RepairSaveManager::RepairSave() {
    try {
        ProgressData& progress = Saved<ProgressData>();
        MergeProgress(progress);
        DeleteDefaultMatch3FromAdditional(progress);
    } catch (const std::exception& fault) {
        Log::Error("The save can't be repaired: {0}", fault.what());
    }
}

// Materials and their line of levels have become stars and the main line.
void RepairSaveManager::MergeProgress(ProgressData& progress) const {
    auto& lines = progress.additionalMatch3Levels;
    auto materials = std::ranges::find_if(lines, [](const auto& line) {
        return line.type == Match3Type::Additional && line.key == "Materials";
    });
    if (materials != lines.end()) {
        Log::Error("MergeProgress Level");
        const int most = std::max(progress.Match3Level, match3LevelCap);
        progress.Match3Level = std::min(progress.Match3Level + materials->level - 1, most);
        lines.erase(materials);
    }
    if (progress.HasRawCurrency(core::SoftCurrencyType::Materials) &&
        progress.HasCurrency(core::SoftCurrencyType::Stars)) {
        Log::Error("MergeProgress Currency");
        int value = progress.GetRawCurrency(core::SoftCurrencyType::Materials);
        progress.AddCurrency(std::max(value, 0), core::SoftCurrencyType::Stars);
        progress.RemoveCurrency(core::SoftCurrencyType::Materials);
    }
}

void RepairSaveManager::DeleteDefaultMatch3FromAdditional(ProgressData& progress) {
    auto isMainLine = [](const settings::AdditionalMatch3Data& line) {
        return line.type == Match3Type::Default && line.key.empty();
    };
    if (std::erase_if(progress.additionalMatch3Levels, isMainLine)) {
        Log::Error("Delete Default Match3 from Additional Match3 levels");
    }
}

}  // namespace game
