#include "tools/autoplayer/LevelCard.h"

#include "engine/base/Format.h"
#include "engine/draw/Display.h"
#include "levelscreen/view/FieldCamera.h"
#include "levelscreen/windows/GoalRow.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace tools {

FIELDS(LevelCard, board, number, moves, goals, goal)

void LevelCard::ShowOpenLevel() {
    const game::PlayedLevel& level = game::Place::Level();
    number->text = std::to_string(level.number);
    moves->text = level.balance->steps > 0 ? engine::Format("{0} moves", level.balance->steps)
                                           : engine::Format("{0} s", level.balance->time);
    const match3::FieldData& data = match3::LevelLoadController::found.file->levelData;
    levelscreen::GoalRow::Show(*goals, *goal, match3::LevelTasks::Of(data));
    const engine::Camera& camera = levelscreen::FieldCamera::Instance()->Camera();
    board->Take(camera, camera.cullingMask, engine::Display::Size());
}

}  // namespace tools
