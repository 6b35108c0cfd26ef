/*
 * Keeps the map from names to characters, and makes, places, pauses, hides and removes them. The
 * static methods work through one instance; without it they give null or empty values or do
 * nothing. Characters are made by Create(), which returns who is there already or builds and
 * registers a new one, and then set down by Place(). The story's action queue calls
 * DisableCharacters() when it starts and EnableCharacters() when it finishes. Paths, emotions and
 * culling groups are looked up through dataBase.
 */
#include "park/characters/Characters.h"

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/scene/SceneObject.h"
#include "game/save/SavePart.h"
#include "game/save/UserData.h"
#include "park/Ground.h"
#include "park/camera/CameraController.h"
#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/MainCharacterAI.h"
#include "park/characters/MovementController.h"
#include "park/characters/SavedCharacters.h"
#include "story/graph/ActionManager.h"

namespace park {

using engine::Log;
using engine::Vec3;

FIELDS(CharacterAssetDataBase::CullingItem, name, enable, groupName)
FIELDS(CharacterAssetDataBase, assetDatas, waypointsDataBase, emotionDataBase, cullingGroups)
FIELDS(Characters, dataBase)

void Characters::WhenCreated() {
    // From here on the static methods find this register; one created later takes its place.
    instance = this;
    story::ActionManager::OnQueueStarted.Add(this, &Characters::DisableCharacters);
    story::ActionManager::OnQueueFinished.Add(this, &Characters::EnableCharacters);
}

// --- who is there

BaseCharacter* Characters::FindCharacter(const std::string& name) {
    if (!instance) {
        return nullptr;
    }
    auto found = instance->characters.find(name);
    return found == instance->characters.end() ? nullptr : found->second.Get();
}

BaseCharacter* Characters::GetCharacterByName(const std::string& name) {
    BaseCharacter* character = FindCharacter(name);
    if (character) {
        character->Object().SetActive(true);
    }
    return character;
}

bool Characters::IsExistCharacter(const BaseCharacter& character) {
    // Compares the object, not just the name: somebody whose entry was taken over by a namesake no
    // longer counts as being there.
    return FindCharacter(character.characterName) == &character;
}

std::vector<BaseCharacter*> Characters::GetAllCharacters() {
    // A list of its own, so a caller may take somebody out of the map while walking over it.
    // Entries whose reference is empty are left out.
    std::vector<BaseCharacter*> all;
    if (instance) {
        for (auto& [name, character] : instance->characters) {
            if (character) {
                all.push_back(character);
            }
        }
    }
    return all;
}

BaseCharacter* Characters::MainCharacter() {
    return instance ? instance->mainCharacter.Get() : nullptr;
}

engine::SceneObject* Characters::Home() {
    return instance ? &instance->Object() : nullptr;
}

// --- coming and going

BaseCharacter* Characters::CreateCharacterInScene(const std::string& name, Vec3 place,
                                                  float rotation, Idle idle) {
    BaseCharacter* character = Create(name, name);
    if (character) {
        Place(*character, place, rotation, idle);
        // Place() has to switch the AI on before it is told to idle.
        // CreateCharacterInstanceInScene() leaves this call out, so there he is enabled but not
        // started.
        if (character->CharacterAI && idle == Idle::On) {
            character->CharacterAI->StartIdle();
        }
    }
    return character;
}

BaseCharacter* Characters::CreateCharacterWithSkin(const std::string& name, const std::string& skin,
                                                   Vec3 place, float rotation, Idle idle) {
    BaseCharacter* character = CreateCharacterInScene(name, place, rotation, idle);
    if (character) {
        character->SetSkin(skin);
    }
    return character;
}

BaseCharacter* Characters::CreateCharacterInstanceInScene(const std::string& templateName,
                                                          const std::string& name, Vec3 place,
                                                          float rotation, Idle idle) {
    BaseCharacter* character = Create(templateName, name);
    if (character) {
        Place(*character, place, rotation, idle);
    }
    return character;
}

engine::Template* Characters::FindTemplate(const std::string& name) {
    // Null without a park too, so whoever gets a file back from here may use instance unchecked,
    // as Create() and MakeThing() do.
    engine::Template* file =
        instance && instance->dataBase ? instance->dataBase->GetAsset(name) : nullptr;
    if (!file) {
        Log::Error("Not found character {0}", name);
    }
    return file;
}

BaseCharacter* Characters::BringIn(const std::string& name, Vec3 place) {
    BaseCharacter* character = CreateCharacterInScene(name, place, 0, Idle::On);
    if (!character) {
        return nullptr;
    }
    // DisableCharacters() ran when the queue started, before a newcomer was registered. He gets
    // the same pause here, after the idling that CreateCharacterInScene() has just started.
    if (character->CharacterAI && story::ActionManager::Plays()) {
        character->CharacterAI->Pause(true);
        character->MovementController->SetIgnoreWaypoints(true);
    }
    SavedCharacters::AddCharactersInCache(*character);
    return character;
}

// The one who is there, else a new one.
BaseCharacter* Characters::Create(const std::string& templateName, const std::string& name) {
    // The template's name plays no part for somebody who is there already. The lookup also
    // switches his object on.
    if (BaseCharacter* there = GetCharacterByName(name)) {
        return there;
    }
    engine::Template* file = FindTemplate(templateName);
    if (!file) {
        return nullptr;
    }
    engine::SceneObject& made = file->Make(&instance->Object());
    made.SetName(name);
    auto& character = made.Need<BaseCharacter>();
    // The name must be set before AddCharacter(), which uses it as the key. Template "Guest" with
    // name "Guest2" is registered as "Guest2". The AI keeps a copy of its own.
    character.characterName = name;
    if (character.CharacterAI) {
        character.CharacterAI->characterName = name;
    }
    AddCharacter(character);
    return &character;
}

void Characters::Place(BaseCharacter& character, Vec3 place, float rotation, Idle idle) {
    if (character.MovementController) {
        character.MovementController->ResetMovement();  // he may have tried to leave
        character.MovementController->ForceStop();
    }
    character.SetPosition(place);
    character.SetRotation(rotation);
    if (character.CharacterAI) {
        // Called for both values, so somebody who was there and idling is switched off by
        // Idle::Off.
        character.CharacterAI->Enable(idle == Idle::On);
    }
}

engine::SceneObject* Characters::MakeThing(const std::string& templateName, Vec3 place) {
    engine::Template* file = FindTemplate(templateName);
    if (!file) {
        return nullptr;
    }
    // Stands below the same object as the characters but isn't registered, so Forget() and the
    // calls for all characters pass it by.
    engine::SceneObject& made = file->Make(&instance->Object());
    made.SetPosition(Ground::ToScene(place));
    return &made;
}

void Characters::AddCharacter(BaseCharacter& character) {
    if (instance) {
        // A namesake's entry is replaced, though his object isn't destroyed. Likewise the last one
        // added whose AI is marked MainCharacter becomes the main one.
        instance->characters[character.characterName] = &character;
        if (character.CharacterAI && character.CharacterAI->MainCharacter) {
            instance->mainCharacter = &character;
        }
    }
}

void Characters::RemoveCharacter(BaseCharacter& character) {
    // Somebody who has been replaced under his name must not take the new one's entry, or his
    // saved place, with him.
    if (IsExistCharacter(character)) {
        instance->characters.erase(character.characterName);
        SavedCharacters::RemoveCharacterFromCache(character);
    }
}

void Characters::RemoveCharacterFromScene(const std::string& name) {
    if (BaseCharacter* character = GetCharacterByName(name)) {
        if (character->MovementController) {
            character->MovementController->ResetMovement();
        }
        // Taken out of the register and the saved ones first, while his object and name can still
        // be read.
        RemoveCharacter(*character);
        character->Object().Destroy();
    }
}

void Characters::Forget() {
    for (BaseCharacter* character : GetAllCharacters()) {
        // Destroyed directly and not through RemoveCharacter(), which would drop each of them from
        // SavedCharacters as well.
        character->Object().Destroy();
    }
    if (instance) {
        instance->characters.clear();
    }
}

// --- all of them

template <class Do>
static void EachWithBusiness(Do what) {
    for (BaseCharacter* character : Characters::GetAllCharacters()) {
        // Who has no AI or is marked IgnoreDisable is passed over both when the others are paused
        // and when they go on.
        if (character->CharacterAI && !character->CharacterAI->IgnoreDisable) {
            what(*character);
        }
    }
}

// Each stage of a scene calls for it: who walks in the scene goes on.
void Characters::DisableCharacters() {
    EachWithBusiness([](BaseCharacter& character) {
        if (character.CharacterAI->IsPaused) {
            return;
        }
        if (character.MovementController) {
            character.MovementController->Stop();
            character.MovementController->SetIgnoreWaypoints(true);
        }
        character.CharacterAI->Pause(true);
        if (character.AnimController) {
            character.AnimController->ResetAnimations();
        }
    });
}

void Characters::EnableCharacters() {
    EachWithBusiness([](BaseCharacter& character) {
        character.CharacterAI->Pause(false);
        if (character.MovementController) {
            // Lets him use waypoints again, which DisableCharacters() and BringIn() had turned
            // off.
            character.MovementController->SetIgnoreWaypoints(false);
        }
    });
}

void Characters::DisableCharactersGO() {
    for (BaseCharacter* character : GetAllCharacters()) {
        if (character->CharacterAI) {
            // The pause is held just while the object is switched off, and he isn't left paused
            // afterwards. Who has no AI isn't hidden, while EnableCharactersGO() switches on
            // everybody in the register.
            character->CharacterAI->Pause(true);
            character->Object().SetActive(false);
            character->CharacterAI->Pause(false);
        }
    }
}

void Characters::EnableCharactersGO() {
    for (BaseCharacter* character : GetAllCharacters()) {
        character->Object().SetActive(true);
    }
}

void Characters::LoadStartCharactersIdles() {
    MoveCameraToMainCharacter();
    for (BaseCharacter* character : GetAllCharacters()) {
        if (character->CharacterAI) {
            character->CharacterAI->LoadStartGameActions();
        }
    }
}

// Unless the player has looked about: then it stands where they left it.
void Characters::MoveCameraToMainCharacter() {
    // A saved position equal to the default Vec3 counts as none saved, so the camera goes to the
    // main character. Without a camera or a main character nothing moves.
    bool isNew = game::Saved<game::UserData>().cameraPosition == Vec3();
    CameraController* camera = isNew ? CameraController::Instance() : nullptr;
    if (const BaseCharacter* character = camera ? MainCharacter() : nullptr) {
        camera->MoveCameraByTargetPosition(character->GetPosition());
    }
}

// --- what goes with them

WaypointsManager Characters::Paths() const {
    // Made anew for each call, so nothing can be kept in the manager itself between two calls.
    return WaypointsManager(dataBase->waypointsDataBase);
}

WaypointPathfinder* Characters::FindPaths(const std::string& name) {
    return instance ? instance->Paths().GetSystem(name) : nullptr;
}

Vec3 Characters::FindPoint(const std::string& character, const std::string& point) {
    const BaseCharacter* there = FindCharacter(character);
    engine::Template* file = there ? nullptr : FindTemplate(character);
    // The name of the paths is read from his own object if he is there, else from the root of his
    // template, so nobody has to be made for the question.
    const engine::SceneObject* object = there ? &there->Object() : file ? &file->Root() : nullptr;
    WaypointPathfinder* paths =
        object ? FindPaths(object->Need<MovementController>().pathfinderName) : nullptr;
    // The default Vec3 also comes back when neither he nor a template is found, or when no paths
    // have that name; a caller can't tell it from a point at that place.
    return paths ? paths->GetNamedPointPosition(point) : Vec3();
}

void Characters::DisablePoint(const std::string& paths, const std::string& point, bool disabled) {
    if (instance) {
        instance->Paths().DisablePoint(paths, point, disabled);
    }
}

void Characters::ResetPaths() {
    if (instance) {
        instance->Paths().Reset();
    }
}

engine::Template* Characters::FindEmotion(const std::string& name) {
    bool hasAny = instance && instance->dataBase && instance->dataBase->emotionDataBase;
    // Unlike FindTemplate() this logs nothing itself when there is no database.
    return hasAny ? instance->dataBase->emotionDataBase->GetAsset(name) : nullptr;
}

std::string Characters::FindCullingGroup(const std::string& name) {
    using Item = CharacterAssetDataBase::CullingItem;
    const Item* item = instance && instance->dataBase
                           ? engine::FindIn(instance->dataBase->cullingGroups, name, &Item::name)
                           : nullptr;
    // An entry that isn't enabled gives "" just like a missing one.
    return item && item->enable ? item->groupName : "";
}

}  // namespace park
