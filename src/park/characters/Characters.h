#pragma once

#include <map>
#include <string>

#include "engine/scene/Template.h"
#include "park/characters/BaseCharacter.h"
#include "park/characters/CharacterAssetDataBase.h"

namespace park {

// The register of all who live in the park, and how they come and go. It lies in the park's scene,
// and they stand below its object. Without a park there is nobody.
//
//     if (BaseCharacter* nora = Characters::GetCharacterByName("Nora")) { ... }
class Characters : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<CharacterAssetDataBase> dataBase;

    // Whether somebody does what he likes, or waits to be told.
    enum class Idle { Off, On };

    // --- who is there

    // Null for "" and for who isn't there. One whose object is switched off is switched on; look
    // without that by FindCharacter().
    static BaseCharacter* GetCharacterByName(const std::string& name);
    static BaseCharacter* FindCharacter(const std::string& name);
    static bool IsExistCharacter(const BaseCharacter& character);
    static std::vector<BaseCharacter*> GetAllCharacters();  // by their names
    static BaseCharacter* MainCharacter();
    static engine::SceneObject* Home();  // below which all of them stand

    // --- coming and going

    // By the name of his template. Who is there already stops and is put there, so nobody is there
    // twice. Null, and said in the log, when nobody is called so.
    static BaseCharacter* CreateCharacterInScene(const std::string& name, engine::Vec3 place,
                                                 float rotation, Idle idle);
    static BaseCharacter* CreateCharacterWithSkin(const std::string& name, const std::string& skin,
                                                  engine::Vec3 place, float rotation, Idle idle);
    // One of several of his kind, with a name of his own.
    static BaseCharacter* CreateCharacterInstanceInScene(const std::string& templateName,
                                                         const std::string& name,
                                                         engine::Vec3 place, float rotation,
                                                         Idle idle);
    // Where he stands, for good: he is saved from now on. While a scene plays he waits to be told.
    static BaseCharacter* BringIn(const std::string& name, engine::Vec3 place);
    static void RemoveCharacterFromScene(const std::string& name);

    // A thing among the templates, which nobody finds by a name. Null when there is none.
    static engine::SceneObject* MakeThing(const std::string& templateName, engine::Vec3 place);

    static void AddCharacter(BaseCharacter& character);
    static void RemoveCharacter(BaseCharacter& character);  // he may still be on his way out
    static void Forget();                                   // another game begins

    // --- all of them

    static void DisableCharacters();  // a scene plays: they leave their own business
    static void EnableCharacters();
    static void DisableCharactersGO();  // a level hides them
    static void EnableCharactersGO();
    static void LoadStartCharactersIdles();
    static void MoveCameraToMainCharacter();

    // --- what goes with them

    static WaypointPathfinder* FindPaths(const std::string& name);
    // A named point of somebody's paths; he needn't be there yet. Throws when they have none.
    static engine::Vec3 FindPoint(const std::string& character, const std::string& point);
    static void DisablePoint(const std::string& paths, const std::string& point, bool disabled);
    static void ResetPaths();  // as their files tell them
    static engine::Template* FindEmotion(const std::string& name);
    static std::string FindCullingGroup(const std::string& name);  // "" for who never rests

    void WhenCreated() override;

private:
    WaypointsManager Paths() const;
    static BaseCharacter* Create(const std::string& templateName, const std::string& name);
    static engine::Template* FindTemplate(const std::string& name);
    static void Place(BaseCharacter& character, engine::Vec3 place, float rotation, Idle idle);

    static inline engine::Ref<Characters> instance;

    std::map<std::string, engine::Ref<BaseCharacter>> characters;
    engine::Ref<BaseCharacter> mainCharacter;
};

}  // namespace park
