/*
 * Ties the character register to the stages of starting a game and of entering the park or a
 * level. Each static object hands its function to the game's steps when it is constructed.
 * Forgetting has to come before spawning, and spawning before the last two start steps, because
 * those reach just the characters who are registered by then.
 */
#include "game/GameSteps.h"
#include "park/characters/Characters.h"
#include "park/characters/SavedCharacters.h"
#include "story/graph/ActionManager.h"

namespace park {

using game::GameStart;
using game::Start;

static const game::StartStep forget(GameStart::ForgetCharacters,
                                    [](Start) { Characters::Forget(); });
static const game::StartStep createWaypoints(GameStart::CreateWaypoints,
                                             [](Start) { Characters::ResetPaths(); });
static const game::StartStep spawn(GameStart::SpawnSavedCharacters,
                                   [](Start) { SavedCharacters::SpawnSavedCharacters(); });
static const game::StartStep followActions(GameStart::FollowActions, [](Start) {
    // The queue's start signal found an empty register, so the pause is made up for here.
    if (story::ActionManager::Plays()) {  // since before anybody was there
        Characters::DisableCharacters();
    }
});
static const game::StartStep startCharacters(GameStart::StartCharacters,
                                             [](Start) { Characters::LoadStartCharactersIdles(); });

static const game::ParkStep show(game::ParkEntry::ShowCharacters, Characters::EnableCharactersGO);
static const game::LevelStep hide(game::LevelEntry::HideCharacters,
                                  Characters::DisableCharactersGO);

}  // namespace park
