/*
 * Gives taps and swaps their meaning in normal play. OnClick() sorts the tapped thing by its kind:
 * bombs and swap rockets have rules of their own, things that can't be chosen answer from a table,
 * and the rest goes to Tap(), which uses the chosen cell to build a swap out of two taps. Such a
 * swap ends in OnSwap(), the same method that takes a swap from the outside. The chosen cell is
 * the only state, and it is dropped when another visitor takes over.
 */
#include "levelscreen/input/DefaultHandlerVisitor.h"

#include <span>

#include "engine/base/Format.h"
#include "levelscreen/input/SwapRocketHandlerVisitor.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/covers/BerriesBush.h"
#include "match3/covers/Block.h"
#include "match3/covers/Flowerbed.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/MultiBlock.h"
#include "match3/covers/PathAbility.h"
#include "match3/covers/PlaidAbility.h"
#include "match3/covers/Stone.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/AutoFeeder.h"
#include "match3/pieces/BlockChip.h"
#include "match3/pieces/ChipShooter.h"
#include "match3/pieces/CoffeCup.h"
#include "match3/pieces/ColorBall.h"
#include "match3/pieces/ColorBottle.h"
#include "match3/pieces/ColorBox.h"
#include "match3/pieces/ColoredItem.h"
#include "match3/pieces/ColoredUmbrella.h"
#include "match3/pieces/FireworkBox.h"
#include "match3/pieces/GroundComposite.h"
#include "match3/pieces/Hazelnut.h"
#include "match3/pieces/HeartBox.h"
#include "match3/pieces/Lawnmower.h"
#include "match3/pieces/Pumpkin.h"
#include "match3/pieces/RiddleBox.h"
#include "match3/pieces/Snowflake.h"
#include "match3/pieces/SoapBubblesBottle.h"
#include "match3/pieces/StatueChip.h"
#include "match3/pieces/ToyBox.h"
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
    // A function that gives the type, not the type itself, so the table can be constexpr and the
    // type is asked for only at a tap.
    const engine::Type& (*kind)();
    // Answer() skips a sound, effect or clip that is left empty.
    std::string_view sound;
    std::string_view effect;
    std::string_view clip;
};
// A kind stands before the one that it derives from.
std::span<const TapAnswer> Answers() {
    using namespace match3;
    // AnswerOf() takes the first row that fits, so a row placed below its base kind would not be
    // reached.
    static constexpr TapAnswer all[]{
        {RiddleBox::StaticType, "", Constants::POKE_CHIP_EFFECT, ""},
        {ColoredItem::StaticType, Constants::CLICK_FLOWER, "", Squash},
        {LockAbility::StaticType, Constants::CLICK_ROPE, "", Squash},
        {HoneyAbility::StaticType, Constants::TILES_JELLY_TAP_SOUND, Constants::HONEY_CLICK_EFFECT,
         ""},
        {Stone::StaticType, Constants::TILES_STONE_TAP_SOUND, Constants::STONE_CLICK_EFFECT, ""},
        {ColorBottle::StaticType, Constants::CLICK_JAR, Constants::COLOR_BOTTLE_CLICK_EFFECT, ""},
        {SmallWell::StaticType, Constants::CLICK_WELL, Constants::POKE_CHIP_EFFECT, ""},
        {Well::StaticType, Constants::CLICK_WELL, Constants::POKE_CHIP_EFFECT, ""},
        {Flowerbed::StaticType, Constants::CLICK_BOX, Constants::FLOWERBED_CLICK_EFFECT, ""},
        {Lawnmower::StaticType, Constants::CLICK_FRUIT_ROCKET, Constants::POKE_CHIP_EFFECT, ""},
        {BerriesBush::StaticType, "", Constants::POKE_CHIP_EFFECT, ""},
        {AutoFeeder::StaticType, Constants::CLICK_FEEDING_TROUGH, Constants::POKE_CHIP_EFFECT, ""},
        {MultiBlock::StaticType, "", Constants::GROUND_CLICK_EFFECT, ""},
        {Block::StaticType, "", Constants::BLOCK_CLICK_EFFECT, ""},
        {Pumpkin::StaticType, "", "", Squash},
        {IceAbility::StaticType, Constants::TILES_FREEZED_TAP_SOUND, Constants::ICE_CLICK_EFFECT,
         ""},
        {ToyBox::StaticType, Constants::CLICK_TOYBOX, Constants::TOYBOX_CLICK_EFFECT, Squash},
        {Snowflake::StaticType, Constants::SNOWFLAKE_CLICK_SOUND, Constants::SNOWFLAKE_CLICK_EFFECT,
         Squash},
        {ColorBall::StaticType, "", Constants::COLORBALL_CLICK_EFFECT, ""},
        {HeartBox::StaticType, Constants::TILES_TAP_SOUND, "", Squash},
        {BlockChip::StaticType, Constants::CLICK_BOX_SMALL, Constants::BLOCK_CLICK_EFFECT, ""},
        {PantherTargetAbility::StaticType, "", Constants::HEARTBOX_CLICK_EFFECT, ""},
        {KangarooTargetAbility::StaticType, "", Constants::HEARTBOX_CLICK_EFFECT, ""},
        {GroundComposite::StaticType, Constants::CLICK_EARTH, Constants::GROUND_CLICK_EFFECT, ""},
        {ChipShooter::StaticType, Constants::CLICK_FEEDING_TROUGH,
         Constants::CHIPSHOOTER_CLICK_EFFECT, ""},
        {SoapBubblesBottle::StaticType, Constants::CLICK_FEEDING_TROUGH,
         Constants::CHIPSHOOTER_CLICK_EFFECT, ""},
        {FireworkBox::StaticType, Constants::TILES_TAP_SOUND, "", Squash},
        {ColoredUmbrella::StaticType, Constants::UMBRELLA_CLICK, "", Squash},
        {StatueChip::StaticType, Constants::TILES_STONE_TAP_SOUND, Constants::STONE_CLICK_EFFECT,
         ""},
        {ColorBox::StaticType, Constants::CLICK_BOX_SMALL, Constants::BLOCK_CLICK_EFFECT, ""},
        {CoffeCup::StaticType, "", "", Constants::COFFE_CUP_TAP_SQUASH_ANIM},
    };
    return all;
}

// Stands outside the table because it depends on the state of the box and not on its kind. The row
// for HeartBox holds once the stone no longer blocks it.
constexpr TapAnswer HeartInStone{match3::HeartBox::StaticType, Constants::TILES_STONE_TAP_SOUND,
                                 Constants::HEARTBOX_CLICK_EFFECT, ""};

// Null means that the thing has no answer of its own, and OnClick() then treats it as something to
// choose.
const TapAnswer* AnswerOf(const engine::Component& item) {
    if (auto* heart = dynamic_cast<const match3::HeartBox*>(&item);
        heart && heart->StoneBlocked()) {
        return &HeartInStone;
    }
    for (const TapAnswer& answer : Answers()) {
        if (item.GetType().Is(answer.kind())) {
            return &answer;
        }
    }
    return nullptr;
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
        // Queued behind the clip, so that the thing goes back to rest when the clip is over.
        Show::Clip(item, "Idle", Show::When::Next);
    }
}

// Ice is looked for first, so a chip under it sounds frozen whatever its kind.
std::string_view SoundOfChoosing(const engine::Component& item) {
    auto* chip = dynamic_cast<const Chip*>(&item);
    if (chip && chip->GetAbility<match3::IceChestnutAbility>()) {
        return Constants::TILES_FREEZED_TAP_SOUND;
    }
    return Touched::IsOneOf<match3::Hazelnut>(item) ? Constants::HAZELNUT_CLICK
                                                    : Constants::TILES_TAP_SOUND;
}

}  // namespace

// The order of the cases matters. Plaid comes first and swallows the tap, even with a cell chosen.
// Animals and things from the table react only while no cell is chosen; otherwise the tap falls
// through to Tap(), where it counts as the second one and either asks for a swap or ends the
// choice.
void DefaultHandlerVisitor::OnClick(engine::Component& item) {
    if (Touched::IsOneOf<match3::PlaidAbility>(item)) {
        return;
    }
    if (auto* rocket = dynamic_cast<SwapRocket*>(&item)) {
        TapRocket(*rocket);
    } else if (auto* bomb = dynamic_cast<match3::Bomb*>(&item)) {
        TapBomb(*bomb);
    } else if (auto* animal = dynamic_cast<match3::WalkingAnimal*>(&item);
               animal && !GetSelectedSlot()) {
        // An animal keeps quiet while the board is busy, and the tap is used up all the same.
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
        // OnSwap() may return before it drops the choice, for example when the item has no cell,
        // and Tap() of the chosen cell leaves it in place after a swap.
        DeselectSelectedSlot();
    }
}

// The second tap sets it off.
void DefaultHandlerVisitor::TapBomb(match3::Bomb& bomb) {
    // The first test isn't spare: with nothing chosen, a bomb without a cell would compare null
    // with null and go off at the first tap. If a neighbour is chosen instead, Tap() makes this a
    // swap with the bomb.
    if (!GetSelectedSlot() || GetSelectedSlot() != bomb.GetSlot()) {
        Tap(bomb);
        return;
    }
    bool isBusy = SessionAssistant::matching > 0 || SessionAssistant::animate > 0;
    // While the board is busy or no move is left, the bomb only squashes and costs nothing.
    // Otherwise it is paid for before it goes off: with 12 moves the count is 11 when Attack()
    // begins. The choice ends either way, so another try takes two taps again.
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
        // The switch also deactivates this visitor, which drops a cell that was chosen before.
        ControlAssistant::Main().SwitchContext(SwapRocketHandlerVisitor::GetInstance(rocket));
    }
}

void DefaultHandlerVisitor::OnSwap(engine::Component& item, match3::Side side) {
    if (auto* rocket = dynamic_cast<SwapRocket*>(&item)) {
        // If this says no, the rocket stays where it is and the swap is lost, not kept for later.
        if (SessionAssistant::CanIWait()) {
            DeselectSelectedSlot();
            rocket->Activate(side);
        }
        return;
    }
    auto* chip = dynamic_cast<Chip*>(&item);
    if (chip && chip->GetSlot()) {
        // The mark goes while the chip is still in its old cell, before the swap starts to move
        // it.
        DeselectSelectedSlot();
        match3::AnimationAssistant::Main().SwapChipTo(*chip, side);
    }
}

}  // namespace levelscreen
