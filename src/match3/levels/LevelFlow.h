#pragma once

#include <string>
#include <vector>

#include "core/types/Match3Type.h"
#include "engine/base/Event.h"

namespace settings {
struct LevelReward;
}  // namespace settings

// What a level that was won or left leads to.
namespace match3 {

// Place::Level() was won. Call it once, then save.
void CompleteMatch3Level(const std::vector<settings::LevelReward>& rewards);
inline engine::Event<> OnLevelWon;  // by then it counts
void AddMatch3Level();
void SetDynamicPassrate(const std::string& key, core::Match3Type type, bool win);
void QuitMatch3Level();  // back to the park

}  // namespace match3
