#include "engine/base/Format.h"
#include "engine/scene/World.h"
#include "game/GameSteps.h"
#include "park/characters/Characters.h"
#include "park/visitors/PassersData.h"

namespace park {

// Animals that are there from the first moment on and stay, several of a kind: birds.
class BirdsController : public engine::Component {
    REFLECTED(engine::Component)

    std::string dataBaseName;

    void OnStart() {
        PassersDataBase* dataBase = PassersDataBase::Find(dataBaseName);
        for (int i = 0; dataBase && static_cast<float>(i) < dataBase->countOnScene.max; ++i) {
            SpawnBird(dataBase->GetRandomPasserData(), i);
        }
    }

private:
    static void SpawnBird(PassersData& data, int number) {
        engine::Vec3 place =
            Characters::FindPoint(data.characterName, data.GetRandomSpawnPosition());
        BaseCharacter* bird = Characters::CreateCharacterInstanceInScene(
            data.characterName, engine::Format("{0}{1}", data.characterName, number), place, 0,
            Characters::Idle::On);
        if (bird) {
            data.Instruct(*bird);
        }
    }
};

FIELDS(BirdsController, dataBaseName)

static const game::StartStep come(game::GameStart::InvitePassers, [](game::Start) {
    for (BirdsController* each : engine::World::Current().All<BirdsController>()) {
        each->OnStart();
    }
});

}  // namespace park
