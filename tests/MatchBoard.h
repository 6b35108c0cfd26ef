#pragma once

#include <string>
#include <vector>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/files/LevelText.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

// A board that a test draws itself: Begin("colours o a b\nfield\n  o a b\n").
class MatchBoard {
protected:
    static match3::Board& MakeBoard() {
        engine::Random::Seed(1);
        assets::AssetBundlesLoader::LoadShippedBundles();
        engine::Assets::Get<engine::Template>("match3:scenes/Board")->Make();
        return match3::FieldAssistant::Main();
    }

    void Begin(const std::string& level) {
        data = match3::ReadLevelText(engine::ParseOutline(level, "the test's board"));
        match3::FieldAssistant::CreateField(data);
        match3::SessionAssistant::Main().StartSession();
        world.Step();
    }

    // Until the board has rested for half a second; at most a minute.
    void Settle() {
        for (int calm = 0, steps = 0; calm < 31 && steps < 3600; ++steps) {
            world.Step();
            calm = match3::SessionAssistant::CanIFinish() ? calm + 1 : 0;
        }
    }

    match3::Slot& SlotAt(int x, int y) { return *field.GetSlot(x, y); }
    match3::Chip& ChipAt(int x, int y) { return *field.GetChip(x, y); }
    std::string Rows() const {
        std::string rows;
        for (const std::string& row : match3::BoardLetters::DescribeField()) {
            rows += row + "\n";
        }
        return rows;
    }

    engine::World world;
    match3::FieldData data;
    match3::Board& field = MakeBoard();
};
