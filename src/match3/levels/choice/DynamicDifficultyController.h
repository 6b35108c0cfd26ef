#pragma once

#include <optional>
#include <string>

#include "core/util/EventManager.h"
#include "core/util/MonoSingleton.h"
#include "settings/levels/DynamicDifficultyData.h"
#include "settings/levels/LevelLists.h"
#include "shop/purchases/IPaymentHandler.h"

namespace match3 {

// Gives a level another file that is easier or harder, by how many attempts the player needed for
// those before it. Which files there are, and for whom, stands in Levels/DifficultySchema.xml.
class DynamicDifficultyController : public core::MonoSingleton<DynamicDifficultyController>,
                                    public shop::IPaymentHandler {
    REFLECTED(core::MonoSingleton<DynamicDifficultyController>)

    static constexpr int DEFAULT_DIFFICULTY = 50;
    static constexpr int HARD_DIFFICULTY = 100;

    const settings::DifficultySchema* GetDifficultySchema();  // null as long as there is none
    std::optional<settings::DifficultyOverride> GetDifficultyOverride(const std::string& levelId,
                                                                      const std::string& schemaId);

    // A level of the main line was won, after so many fails.
    void SaveLevelFails(int level, int fails,
                        const std::optional<settings::DifficultyOverride>& played);

    // How many attempts the levels took; none unless all of them were played at that difficulty.
    std::optional<int> GetAttemptsForLevel(int level, int difficulty) const;
    std::optional<int> GetAttemptsForRange(int from, int to, int difficulty) const;

    // From now on the hardest files are used, until the player's attempts call for others.
    // The first purchase does.
    void EnableHardDifficulty();
    void DisableHardDifficulty();

    void ResultTransaction(shop::IAPProduct*, shop::TXN_RESULT result, const std::string&,
                           const std::string&, bool) override;
    void Init() override { core::EventManager::AddHandler(this); }

private:
    std::optional<settings::DifficultyOverride> FindByAttempts(
        const settings::DifficultyOverrideGroup& group, const std::string& levelId) const;
    static settings::DynamicDifficultyData& Saved();

    std::optional<settings::DifficultySchema> schema;
};

}  // namespace match3
