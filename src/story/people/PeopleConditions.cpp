#include <limits>

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "game/save/SavePart.h"
#include "park/ParkNames.h"
#include "park/ScenesData.h"
#include "park/characters/Characters.h"
#include "park/characters/MainCharacterAI.h"
#include "park/characters/MovementController.h"
#include "park/paths/WaypointPathfinder.h"

namespace story {

using core::ConditionNode;
using park::BaseCharacter;
using park::Characters;

class HasCharacterNode : public ConditionNode {
    REFLECTED(ConditionNode)

    park::PersonName CharacterName;
    bool IsExist = true;

    void Update() override {
        _state = (Characters::GetCharacterByName(CharacterName) != nullptr) == IsExist;
    }
};

// Whether somebody is in another scene of the park. In one that the player has never entered there
// is neither somebody nor nobody.
class HasCharacterOnSceneNode : public ConditionNode {
    REFLECTED(ConditionNode)

    park::PersonName characterName;
    std::string sceneName;
    bool isExist = true;

    void Update() override {
        auto scene = game::Saved<park::ScenesData>().GetSceneData(sceneName);
        _state =
            scene &&
            isExist == (engine::FindIn(scene->cd.characters, characterName,
                                       &park::CharacterData::SCharacter::CharacterName) != nullptr);
    }
};

// What somebody wears. Of who isn't there nothing is known: it says so in the log.
class CharacterSkinConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    park::PersonName CharacterName;
    std::string SkinName;
    bool Exists = false;  // no: whether he wears something else

    void Update() override {
        const BaseCharacter* character = Characters::GetCharacterByName(CharacterName);
        if (!character) {
            engine::Log::Error("Character {0} null", CharacterName);
            return;
        }
        const park::CharacterSkin* skin = character->skinManager.GetCurrentSkin();
        _state = (skin && skin->name == SkinName) == Exists;
    }
};

class CharacterPausedNode : public ConditionNode {
    REFLECTED(ConditionNode)

    park::PersonName CharacterName;
    bool IsPaused = true;

    void Update() override {
        const BaseCharacter* character = Characters::FindCharacter(CharacterName);
        _state =
            character && character->CharacterAI && character->CharacterAI->IsPaused == IsPaused;
    }
};

class CharacterAiDisabledNode : public ConditionNode {
    REFLECTED(ConditionNode)

    park::PersonName CharacterName;
    bool IsDisabled = true;

    void Update() override {
        const BaseCharacter* character = Characters::FindCharacter(CharacterName);
        _state = character && character->CharacterAI &&
                 character->CharacterAI->AiIsRunning != IsDisabled;
    }
};

// How far somebody would have to walk to somebody else, or to a point of the paths. Who isn't there
// is nearer than anything.
class DistanceNode : public ConditionNode {
    REFLECTED(ConditionNode)

    park::PersonName CharacterNameFrom;
    std::string CharacterNameTo;
    bool ToNamedPoint = false;
    float Distance = 0;
    bool IsMore = false;

    void Update() override {
        float way = Way();
        _state = IsMore ? way > Distance : way <= Distance;
    }

private:
    float Way() const {
        const BaseCharacter* from = Characters::GetCharacterByName(CharacterNameFrom);
        const BaseCharacter* to =
            ToNamedPoint ? nullptr : Characters::GetCharacterByName(CharacterNameTo);
        if (!from || (!to && !ToNamedPoint)) {
            return -1;
        }
        park::WaypointPathfinder& paths = *from->MovementController->pathfinder;
        engine::Vec3 end = to ? to->GetPosition() : paths.GetNamedPointPosition(CharacterNameTo);
        std::vector<park::Waypoint> path;
        if (!paths.TryFindPath(from->GetPosition(), end, path,
                               park::WaypointPathfinder::Locked::Ignored)) {
            return std::numeric_limits<float>::max();
        }
        float way = 0;
        for (std::size_t i = 1; i < path.size(); ++i) {
            way += engine::Distance(path[i].position, path[i - 1].position);
        }
        return way;
    }
};

FIELDS(HasCharacterNode, CharacterName, IsExist)
FIELDS(HasCharacterOnSceneNode, characterName, sceneName, isExist)
FIELDS(CharacterSkinConditionNode, CharacterName, SkinName, Exists)
FIELDS(CharacterPausedNode, CharacterName, IsPaused)
FIELDS(CharacterAiDisabledNode, CharacterName, IsDisabled)
FIELDS(DistanceNode, CharacterNameFrom, CharacterNameTo, ToNamedPoint, Distance, IsMore)

}  // namespace story
