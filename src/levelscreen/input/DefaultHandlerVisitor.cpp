#include "levelscreen/input/DefaultHandlerVisitor.h"

#include <algorithm>
#include <array>

#include "engine/base/Format.h"
#include "levelscreen/input/SwapRocketHandlerVisitor.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/HeartBox.h"
#include "match3/pieces/WalkingAnimal.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/SwapRocket.h"

namespace levelscreen {

using match3::Chip;
using match3::Constants;
using match3::SessionAssistant;
using match3::Show;
using match3::SwapRocket;
using match3::Touched;

FIELDS(DefaultHandlerVisitor)

namespace {

constexpr std::string_view Squash = Constants::CHIP_TAP_SQUASH_ANIM;

// How a thing that can't be chosen answers a tap.
struct TapAnswer {
    std::string_view kind;
    std::string_view sound;
    std::string_view effect;
    std::string_view clip;
};
// A kind stands before the one that it derives from.
constexpr std::array Answers{
    TapAnswer{"RiddleBox", "", Constants::POKE_CHIP_EFFECT, ""},
    TapAnswer{"ColoredItem", Constants::CLICK_FLOWER, "", Squash},
    TapAnswer{"LockAbility", Constants::CLICK_ROPE, "", Squash},
    TapAnswer{"HoneyAbility", Constants::TILES_JELLY_TAP_SOUND, Constants::HONEY_CLICK_EFFECT, ""},
    TapAnswer{"Stone", Constants::TILES_STONE_TAP_SOUND, Constants::STONE_CLICK_EFFECT, ""},
    TapAnswer{"ColorBottle", Constants::CLICK_JAR, Constants::COLOR_BOTTLE_CLICK_EFFECT, ""},
    TapAnswer{"SmallWell", Constants::CLICK_WELL, Constants::POKE_CHIP_EFFECT, ""},
    TapAnswer{"Well", Constants::CLICK_WELL, Constants::POKE_CHIP_EFFECT, ""},
    TapAnswer{"Flowerbed", Constants::CLICK_BOX, Constants::FLOWERBED_CLICK_EFFECT, ""},
    TapAnswer{"Lawnmower", Constants::CLICK_FRUIT_ROCKET, Constants::POKE_CHIP_EFFECT, ""},
    TapAnswer{"BerriesBush", "", Constants::POKE_CHIP_EFFECT, ""},
    TapAnswer{"AutoFeeder", Constants::CLICK_FEEDING_TROUGH, Constants::POKE_CHIP_EFFECT, ""},
    TapAnswer{"MultiBlock", "", Constants::GROUND_CLICK_EFFECT, ""},
    TapAnswer{"Block", "", Constants::BLOCK_CLICK_EFFECT, ""},
    TapAnswer{"Pumpkin", "", "", Squash},
    TapAnswer{"IceAbility", Constants::TILES_FREEZED_TAP_SOUND, Constants::ICE_CLICK_EFFECT, ""},
    TapAnswer{"ToyBox", Constants::CLICK_TOYBOX, Constants::TOYBOX_CLICK_EFFECT, Squash},
    TapAnswer{"Snowflake", Constants::SNOWFLAKE_CLICK_SOUND, Constants::SNOWFLAKE_CLICK_EFFECT,
              Squash},
    TapAnswer{"ColorBall", "", Constants::COLORBALL_CLICK_EFFECT, ""},
    TapAnswer{"HeartBox", Constants::TILES_TAP_SOUND, "", Squash},
    TapAnswer{"BlockChip", Constants::CLICK_BOX_SMALL, Constants::BLOCK_CLICK_EFFECT, ""},
    TapAnswer{"PantherTargetAbility", "", Constants::HEARTBOX_CLICK_EFFECT, ""},
    TapAnswer{"KangarooTargetAbility", "", Constants::HEARTBOX_CLICK_EFFECT, ""},
    TapAnswer{"GroundComposite", Constants::CLICK_EARTH, Constants::GROUND_CLICK_EFFECT, ""},
    TapAnswer{"ChipShooter", Constants::CLICK_FEEDING_TROUGH, Constants::CHIPSHOOTER_CLICK_EFFECT,
              ""},
    TapAnswer{"SoapBubblesBottle", Constants::CLICK_FEEDING_TROUGH,
              Constants::CHIPSHOOTER_CLICK_EFFECT, ""},
    TapAnswer{"FireworkBox", Constants::TILES_TAP_SOUND, "", Squash},
    TapAnswer{"ColoredUmbrella", Constants::UMBRELLA_CLICK, "", Squash},
    TapAnswer{"StatueChip", Constants::TILES_STONE_TAP_SOUND, Constants::STONE_CLICK_EFFECT, ""},
    TapAnswer{"ColorBox", Constants::CLICK_BOX_SMALL, Constants::BLOCK_CLICK_EFFECT, ""},
    TapAnswer{"CoffeCup", "", "", Constants::COFFE_CUP_TAP_SQUASH_ANIM},
};

constexpr TapAnswer HeartInStone{"HeartBox", Constants::TILES_STONE_TAP_SOUND,
                                 Constants::HEARTBOX_CLICK_EFFECT, ""};

const TapAnswer* AnswerOf(const engine::Component& item) {
    if (auto* heart = dynamic_cast<const match3::HeartBox*>(&item);
        heart && heart->StoneBlocked()) {
        return &HeartInStone;
    }
    auto found = std::ranges::find_if(
        Answers, [&](const TapAnswer& answer) { return Touched::IsOneOf(item, {answer.kind}); });
    return found == Answers.end() ? nullptr : &*found;
}

void Answer(const engine::Component& item, const TapAnswer& answer) {
    if (!answer.sound.empty()) {
        Show::Sound(answer.sound);
    }
    if (!answer.effect.empty()) {
        Show::Effect(answer.effect, item.Object().WorldPosition());
    }
    if (!answer.clip.empty()) {
        Show::Clip(item, answer.clip);
        Show::Clip(item, "Idle", Show::When::Next);
    }
}

std::string_view SoundOfChoosing(const engine::Component& item) {
    auto* chip = dynamic_cast<const Chip*>(&item);
    if (chip && chip->GetAbility<match3::IceChestnutAbility>()) {
        return Constants::TILES_FREEZED_TAP_SOUND;
    }
    return Touched::IsOneOf(item, {"Hazelnut"}) ? Constants::HAZELNUT_CLICK
                                                : Constants::TILES_TAP_SOUND;
}

}  // namespace

void DefaultHandlerVisitor::OnClick(engine::Component& item) {
    if (Touched::IsOneOf(item, {"PlaidAbility"})) {
        return;
    }
    if (auto* rocket = dynamic_cast<SwapRocket*>(&item)) {
        TapRocket(*rocket);
    } else if (auto* bomb = dynamic_cast<match3::Bomb*>(&item)) {
        TapBomb(*bomb);
    } else if (auto* animal = dynamic_cast<match3::WalkingAnimal*>(&item);
               animal && !GetSelectedSlot()) {
        if (SessionAssistant::matching == 0 && SessionAssistant::animate == 0) {
            animal->Meow();
        }
    } else if (const TapAnswer* answer = AnswerOf(item); answer && !GetSelectedSlot()) {
        Answer(item, *answer);
    } else {
        Tap(item, SoundOfChoosing(item));
    }
}

void DefaultHandlerVisitor::Tap(engine::Component& item, std::string_view sound) {
    match3::Slot* slot = Touched::CellOf(item);
    if (!slot) {
        return;
    }
    if (auto swap = selected.Tap(*slot, sound)) {
        OnSwap(swap->chip, swap->side);
        DeselectSelectedSlot();
    }
}

// The second tap sets it off.
void DefaultHandlerVisitor::TapBomb(match3::Bomb& bomb) {
    if (!GetSelectedSlot() || GetSelectedSlot() != bomb.GetSlot()) {
        Tap(bomb);
        return;
    }
    bool isBusy = SessionAssistant::matching > 0 || SessionAssistant::animate > 0;
    if (isBusy || !match3::AnimationAssistant::Main().HasMoveLeft()) {
        Show::Clip(bomb, Squash);
    } else {
        SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() - 1);
        bomb.Attack(Chip::Notify::Yes);
    }
    DeselectSelectedSlot();
}

// From now on a tap tells where it flies.
void DefaultHandlerVisitor::TapRocket(SwapRocket& rocket) {
    if (rocket.GetSlot() && Touched::IsFree(*rocket.GetSlot())) {
        ControlAssistant::Main().SwitchContext(SwapRocketHandlerVisitor::GetInstance(rocket));
    }
}

void DefaultHandlerVisitor::OnSwap(engine::Component& item, match3::Side side) {
    if (auto* rocket = dynamic_cast<SwapRocket*>(&item)) {
        if (SessionAssistant::CanIWait()) {
            DeselectSelectedSlot();
            rocket->Activate(side);
        }
        return;
    }
    auto* chip = dynamic_cast<Chip*>(&item);
    if (chip && chip->GetSlot()) {
        DeselectSelectedSlot();
        match3::AnimationAssistant::Main().SwapChipTo(*chip, side);
    }
}

}  // namespace levelscreen
