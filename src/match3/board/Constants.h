/*
 * Gathers the fixed numbers and names that the code of the board shares, and declares the
 * functions for blast shapes, square shapes, coins and goal texts, whose bodies are in
 * Constants.cpp. The names are views of string literals, so they stay valid for the whole run and
 * can be handed on without a copy. Where a list goes by a bomb's radius, the radius is the index.
 * Some texts differ from the name of their constant or stand under several constants, so go by the
 * text when looking for what it names.
 */
#pragma once

#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "match3/board/ChipType.h"
#include "match3/board/Side.h"

namespace match3 {

// A declaration is enough, since only a reference to a Chip is taken here; Constants.cpp includes
// the whole type.
class Chip;

// The names and numbers of the board, and the shapes of blasts and squares.
struct Constants {
    using Map = std::vector<Cell>;  // cells around one; the lowest row first, each from the left

    // What a bomb of a radius from 0 to 3 hits, without its own cell.
    static const Map& GetExplosionMap(int radius);
    // The same without the first cells behind something that travels and has come so far.
    static Map GetExplosionMap(int radius, MoveDirection direction, int amount);
    // The ring around that, which only trembles.
    static const Map& GetImpulseMap(int radius);
    // The shapes of square matches, in the order in which they count.
    static const std::vector<Map>& SquareMap();

    // What is left of them is worth at the end of a level.
    static int GetCoinsByBomb(int radius);
    // A bomb goes by its powerId, so one of power 2 gives 2 coins; a rainbow gives
    // RAINBOW_TO_COIN_REWARD, and every other piece 0.
    static int GetCoinsByChip(const Chip& chip);

    // Comes from the TaskDataBase settings by the goal's number, and is empty when those settings
    // can't be found.
    static std::string GetLocalizationString(int goalId);  // the key of a goal's text

    // By a bomb's radius; the fifth of the names is the rainbow's.
    static constexpr std::array<std::string_view, 5> BombNames{"Bomb_R0", "Bomb_R1", "Bomb_R2",
                                                               "Bomb_R3", "Rainbow"};
    // Bombs only: place 4, which is the rainbow in BombNames, is past the end of this list and of
    // the other lists by radius below.
    static constexpr std::array<std::string_view, 4> BombCrushEffects{
        "Bomb_R0_Boom", "Bomb_R1_Boom", "Bomb_R2_Boom", "Bomb_R3_Boom"};
    static constexpr std::array<std::string_view, 4> BombBlotEffects{
        "Bomb_R0_Blot", "Bomb_R1_Blot", "Bomb_R2_Blot", "Bomb_R3_Blot"};
    // The numbers in these names begin with 1, so radius 0 takes Bomb_Distortion_1. Take the name
    // from its place in the list and don't build it from the radius.
    static constexpr std::array<std::string_view, 4> BombDisortionEffects{
        "Bomb_Distortion_1", "Bomb_Distortion_2", "Bomb_Distortion_3", "Bomb_Distortion_4"};
    // Here the number in the name is the radius itself, and it stands in the middle.
    static constexpr std::array<std::string_view, 4> BombCrushSounds{"Bomb0Crush", "Bomb1Crush",
                                                                     "Bomb2Crush", "Bomb3Crush"};
    // One ahead of the radius again: a bomb of radius 3 has match_bomb_4.
    static constexpr std::array<std::string_view, 4> MatchBombSounds{
        "match_bomb_1", "match_bomb_2", "match_bomb_3", "match_bomb_4"};
    // How many bombs a rainbow makes of one.
    static constexpr std::array<int, 4> MIN_BOMB_PLUS_RAINOW_AMOUNT{9, 9, 5, 3};
    // Belongs to the list above, place by place: a bomb of radius 2 has 5 as its least and 8 as
    // its most. An entry must not fall below its partner, or no number lies between them.
    static constexpr std::array<int, 4> MAX_BOMB_PLUS_RAINOW_AMOUNT{12, 12, 8, 6};

    // By colour; then the turquoise one, which is colour 10, and the cap.
    static constexpr std::array<std::string_view, 8> SimpleChipNames{
        "SimpleChipOrange", "SimpleChipRed",   "SimpleChipBlue",      "SimpleChipYellow",
        "SimpleChipPurple", "SimpleChipGreen", "SimpleChipTurquoise", "Cap"};
    // The same order as SimpleChipNames, but without the cap, whose place 7 has no partner here.
    // The turquoise one is at 6 while its colour is 10, so that colour has to be turned into a
    // place before it can serve as an index.
    static constexpr std::array<std::string_view, 7> SimpleChipCrushNames{
        "CrushChipOrange", "CrushChipRed",   "CrushChipBlue",     "CrushChipYellow",
        "CrushChipPurple", "CrushChipGreen", "CrushChipTurquoise"};

    // What a level's cell gets besides a piece that it names.
    struct FieldGeneration {
        // What the colour map of the first pieces gives for a place outside the board. Since
        // fruits start at 0, the edge rules out none of them.
        static constexpr int DEFAULT_CHIP_ID = -1;
        // The same -1 as above, which is also the number of ChipType::Null.
        static constexpr int DEFAULT_CHIP_MATCH_ID = -1;
        // Stands for a cell whose piece is still to be drawn. In the level such a cell has the
        // fruit -1; here it becomes -2, which keeps it apart from the -1 of a place outside.
        static constexpr int RANDOM_CHIP_MAP_CONST = -2;
        // Marks a cell that GenerateChips passes over, because it doesn't exist or gets its piece
        // from another step. It has to stay negative like the others, so that it can't be the
        // number of a piece.
        static constexpr int IGNORE_CHIP_MAP_CONST = -3;
    };

    // Templates of pieces and layers.
    static constexpr std::string_view EMPTY_SLOT = "SlotEmpty";
    // Not to be mixed up with ChipType::Water, whose 10 is the colour of SimpleChipTurquoise.
    static constexpr std::string_view WATER = "Water";
    // The name without a colour. Those with one are in SimpleChipNames, where all but the cap
    // begin with this text.
    static constexpr std::string_view BERRY = "SimpleChip";
    static constexpr std::string_view WALL = "Wall";
    static constexpr std::string_view JELLY = "Jelly";
    static constexpr std::string_view GNOME = "Gnome";
    // A template apart from BLOCK_CHIP below. The two texts differ in their ending alone, so take
    // care which one is meant.
    static constexpr std::string_view BLOCK = "Block";
    static constexpr std::string_view STONE = "Stone";
    // The template is called AutoFeeder, so it can't be found by looking for a bush.
    static constexpr std::string_view BERRIES_BUSH = "AutoFeeder";
    static constexpr std::string_view FLOWERBED = "Flowerbed";
    static constexpr std::string_view OBSTACLE = "Obstacle";
    static constexpr std::string_view COLLECTOR = "Collector";
    static constexpr std::string_view PORTAL = "Portal";
    // GROUND_COMPOSITE below is a second template that begins with this text.
    static constexpr std::string_view GROUND = "Ground";
    static constexpr std::string_view EMPTY_CHIP = "EmptyChip";
    // JUICE and ACORN leave out the Chip that ends their texts, while CAP has it in neither. A
    // text can't be worked out from the name of its constant.
    static constexpr std::string_view JUICE = "JuiceChip";
    // The same text as the last entry of SimpleChipNames; the two have to change together.
    static constexpr std::string_view CAP = "Cap";
    static constexpr std::string_view ACORN = "AcornChip";
    static constexpr std::string_view WEB_LOCK = "WebLock";
    static constexpr std::string_view FLY_COIN = "FlyCoin";
    static constexpr std::string_view FLY_ENERGY = "FlyEnergy";
    static constexpr std::string_view TRANSPORTER_BACK = "TransporterBack";
    static constexpr std::string_view TRANSPORTER = "Transporter";
    static constexpr std::string_view LIGHTNING = "Lightning";
    static constexpr std::string_view SMOOTH_LIGHTNING = "SmoothLightning";
    static constexpr std::string_view LIZARD_HOLE = "LizardHole";
    static constexpr std::string_view EXTRA_LIZARD_HOLE = "ExtraLizardHole";
    // The name without a number. CreateChip puts the number of the colour behind it, as in
    // Lizard3, but with a format string of its own, so a new name has to go in there as well.
    static constexpr std::string_view LIZARD = "Lizard";
    static constexpr std::string_view FIREWORK = "Firework";
    static constexpr std::string_view WELL = "Well";
    static constexpr std::string_view LAWNMOWER = "Lawnmower";
    static constexpr std::string_view BIDIRECTIONAL_DRILL = "BidirectionalDrill";
    static constexpr std::string_view COLOR_BOTTLE = "ColorBottle";
    static constexpr std::string_view COLORED_ITEM = "ColoredItem";
    // Spelled MULTY in the constant and Multi in the text; ChipType has MultiSlotBlock too.
    static constexpr std::string_view MULTY_SLOT_BLOCK = "MultiSlotBlock";
    static constexpr std::string_view SWAPROCKET = "SwapRocket";
    static constexpr std::string_view RIDDLE_BOX = "RiddleBox";
    static constexpr std::string_view ICE_MUSHROOM = "IceMushroom";
    static constexpr std::string_view DUMMY_CHIP = "DummyChip";
    static constexpr std::string_view PUMPKIN_CHIP = "Pumpkin";
    static constexpr std::string_view SANTA_HAT = "SantaHat";
    static constexpr std::string_view SNOWFLAKE = "Snowflake";
    static constexpr std::string_view COLOR_BALL = "ColorBall";
    static constexpr std::string_view TOY_BOX = "ToyBox";
    // Begins with the whole text of TOY_BOX, so the two can be told apart only by the full name
    // and not by how it begins.
    static constexpr std::string_view TOY_BOX_BEAR = "ToyBoxBear";
    static constexpr std::string_view DRAGON_ROCKET = "DragonRocket";
    static constexpr std::string_view ICE_BOMB = "IceBomb";
    static constexpr std::string_view HEART_BOX = "HeartBox";
    static constexpr std::string_view EASTER_EGG = "EasterEgg";
    static constexpr std::string_view GROUND_COMPOSITE = "GroundComposite";
    static constexpr std::string_view PANTHER = "Panther";
    static constexpr std::string_view KANGAROO = "Kangaroo";
    static constexpr std::string_view BLOCK_CHIP = "BlockChip";
    static constexpr std::string_view CHIP_SHOOTER = "ChipShooter";
    static constexpr std::string_view CHIP_SOAP_BUBBLES_BOTTLE = "SoapBubblesBottle";
    static constexpr std::string_view FIREWORK_BOX = "FireworkBox";
    // HIDDEN_ANIMAL_NY_BLOCK_CHIP is a template of its own with NY in the text. In ChipType the
    // two are 1019 and 1033.
    static constexpr std::string_view HIDDEN_ANIMAL_BLOCK_CHIP = "HiddenAnimalBlockChip";
    static constexpr std::string_view FOX_STATUE = "FoxStatue";
    static constexpr std::string_view ELEPHANT_STATUE = "ElephantStatue";
    static constexpr std::string_view TURTLE_STATUE = "TurtleStatue";
    // Has an underscore in its text, and its number in ChipType is called WhaleKiller, without the
    // Nomad.
    static constexpr std::string_view NOMAD_WHALEKILLER = "Nomad_WhaleKiller";
    static constexpr std::string_view STEEL_PLATE = "SteelPlate";
    static constexpr std::string_view COLORED_UMBRELLA = "ColoredUmbrella";
    static constexpr std::string_view PLATE_FRUITS = "PlateFruits";
    static constexpr std::string_view PLATE_CHIP = "PlateChip";
    static constexpr std::string_view HAZELNUT_CHIP = "HazelnutChip";
    static constexpr std::string_view HIDDEN_ANIMAL_NY_BLOCK_CHIP = "HiddenAnimalNYBlockChip";
    static constexpr std::string_view HEART_DROP = "HeartDrop";
    static constexpr std::string_view COLOR_BOX = "ColorBox";
    static constexpr std::string_view EXPLODING_BOX = "ExplodingBox";
    static constexpr std::string_view GRASS_CARPET = "GrassCarpet";
    // The text has a single e at the end of Coffe, as has ChipType::CoffeCup. It has to be the
    // template's own spelling, so it can't be corrected here alone.
    static constexpr std::string_view COFFEE_CUP = "CoffeCup";
    static constexpr std::string_view COMPASS_CHIP = "CompassChip";
    static constexpr std::string_view PLAID_ABILITY = "PlaidAbility";
    static constexpr std::string_view CHIP_CONTENT = "ChipContent";
    static constexpr std::string_view COIN_CONTENT = "CoinContent";

    // Templates of abilities.
    static constexpr std::string_view ICE_ABILITY = "IceAbility";
    // Lacks the ending Ability that the texts around it have. Its number in ChipType is
    // IceChestnut, 1004.
    static constexpr std::string_view ICE_CHESTNUT_ABILITY = "IceChestnut";
    // Ends in the whole text of LOCK_ABILITY, so the two have to be compared by their full names.
    static constexpr std::string_view FULL_LOCK_ABILITY = "FullLockAbility";
    static constexpr std::string_view HONEY_ABILITY = "HoneyAbility";
    static constexpr std::string_view LOCK_ABILITY = "LockAbility";
    // Panther and kangaroo have two abilities each, one for the path and one for the target, with
    // texts that are built alike.
    static constexpr std::string_view PANTHER_PATH_ABILITY = "PantherPathAbility";
    static constexpr std::string_view PANTHER_TARGET_ABILITY = "PantherTargetAbility";
    static constexpr std::string_view KANGAROO_PATH_ABILITY = "KangarooPathAbility";
    static constexpr std::string_view KANGAROO_TARGET_ABILITY = "KangarooTargetAbility";
    static constexpr std::string_view SPECIAL_SLOT_GENERATION_ABILITY =
        "SpecialSlotGenerationAbility";
    static constexpr std::string_view HIDDEN_ANIMAL_FOX_ABILITY = "HiddenAnimalFoxAbility";
    static constexpr std::string_view HIDDEN_ANIMAL_RACOON_ABILITY = "HiddenAnimalRacoonAbility";
    // Writes NewYear out and puts it behind the fox, while the template of the block has NY in
    // front of Block. The texts can't be put together from parts by one rule.
    static constexpr std::string_view HIDDEN_ANIMAL_NY_FOX_ABILITY =
        "HiddenAnimalFoxNewYearAbility";
    static constexpr std::string_view SOAP_BUBBLE_ABILITY = "SoapBubbleAbility";

    // Effects.
    static constexpr std::string_view BURN_POINT = "BurnPoint";
    static constexpr std::string_view FROST_BOOM_EFFECT = "Frost_Boom";
    static constexpr std::string_view FLY_PARTICLES_EFFECT = "FlyParticle";
    // The lock is a rope in this text. LOCK_CRUSH_SOUND has the same text, but it names a sound
    // there and an effect here.
    static constexpr std::string_view LOCK_CRUSH_EFFECT = "RopeCrush";
    static constexpr std::string_view WELL_CRUSH_EFFECT = "WellCrush";
    // The text speaks of corn, as does cornColor, the field of a cell by which a firework matches.
    static constexpr std::string_view FIREWORK_CRUSH_EFFECT = "BombCorn_Boom";
    static constexpr std::string_view BOMB_APPEAR_EFFECT = "Bomb_Appear";
    static constexpr std::string_view HONEY_CRUSH_EFFECT = "HoneyCrush";
    static constexpr std::string_view JELLY_CRUSH_EFFECT = "JellyCrush";
    static constexpr std::string_view JELLY_L1_CRUSH_EFFECT = "JellyCrush1";
    // The small one of two: the text without this ending belongs to RAINBOW_MIX_CRUSH_EFFECT.
    static constexpr std::string_view RAINBOW_CRUSH_EFFECT = "Rainbow_Boom_small";
    static constexpr std::string_view RAINBOW_MIX_CRUSH_EFFECT = "Rainbow_Boom";
    static constexpr std::string_view ROCKET_EFFECT = "Rocket";
    // The hammer is called Raker in its texts. HAMMER_BOOSTER_CRUSH_EFFECT and RAKER_SOUND have
    // the same word, so look for it when something about the hammer changes.
    static constexpr std::string_view HAMMER_BOOSTER_EFFECT = "Raker";
    static constexpr std::string_view GLOVE_BOOSTER_EFFECT = "Glove";
    static constexpr std::string_view CROSS_ROCKET_BOOSTER_EFFECT = "CrossRocket";
    static constexpr std::string_view EXPLODING_BOX_SPEAKER_EFFECT = "ExplodingBoxSpeakerEffect";

    // What flies to a goal.
    static constexpr std::string_view SIMPLE_CHIP_COLLECT_EFFECT_PREFIX =
        "SimpleChipCollectEffect_";
    static constexpr std::string_view HONEY_COLLECT_EFFECT = "HoneyCollectEffect";
    // Four constants from here on share EnergyCollectEffect. A change to that effect shows for all
    // four; to give one of them its own, only that constant has to change.
    static constexpr std::string_view BOMB_COLLECT_EFFECT = "EnergyCollectEffect";
    static constexpr std::string_view COLOR_BOTTLE_COLLECT_EFFECT = "EnergyCollectEffect";
    static constexpr std::string_view COLORED_ITEM_COLLECT_EFFECT = "EnergyCollectEffect";
    static constexpr std::string_view LAWNMOWER_COLLECT_EFFECT = "EnergyCollectEffect";
    static constexpr std::string_view ACORN_COLLECT_EFFECT = "AcornCollectEffect";
    // A beginning and not a whole name: the underscore at the end is followed by a part that the
    // user has to add.
    static constexpr std::string_view COLOR_BALL_COLLECT_EFFECT_PREFIX = "ColorBallCollectEffect_";
    static constexpr std::string_view GROUND_COIN_COLLECT_EFFECT = "GroundCoinCollectEffect";
    static constexpr std::string_view HEART_BOX_COLLECT_EFFECT = "HeartBoxCollectEffect";
    static constexpr std::string_view ICE_MUSHROOM_COLLECT_EFFECT = "IceMushroomCollectEffect";
    static constexpr std::string_view MUSHROOM_COLLECT_EFFECT = "MushroomCollectEffect";
    static constexpr std::string_view BALLOON_COLLECT_EFFECT_PREFIX = "BalloonCollectEffect_";
    static constexpr std::string_view SANTA_HAT_COLLECT_EFFECT = "SantaHatCollectEffect";
    static constexpr std::string_view SNOWFLAKE_COLLECT_EFFECT = "SnowflakeCollectEffect";
    static constexpr std::string_view TOYBOX_TOY_COLLECT_EFFECT = "ToyBoxToyCollectEffect";
    static constexpr std::string_view TOYBOX_BEAR_COLLECT_EFFECT = "ToyBoxBearCollectEffect";
    static constexpr std::string_view BERRY_FROM_BUSH_COLLECT_EFFECT = "BerryFromBushCollectEffect";
    static constexpr std::string_view BLOCK_COLLECT_EFFECT = "BlockCollectEffect";
    // Lock comes first in this text and the next, while ChipType has OneLevelLock and
    // TwoLevelLock, with 30 and 31.
    static constexpr std::string_view ONE_LEVEL_LOCK_COLLECT_EFFECT = "LockOneLevelCollectEffect";
    static constexpr std::string_view TWO_LEVEL_LOCK_COLLECT_EFFECT = "LockTwoLevelCollectEffect";
    static constexpr std::string_view STONE_COLLECT_EFFECT = "StoneCollectEffect";
    static constexpr std::string_view EASTER_EGG_COLLECT_EFFECT_PREFIX = "EasterEggCollectEffect_";
    // This beginning and that of the kangaroo have no underscore at the end, unlike the others.
    // What is added follows the last letter directly.
    static constexpr std::string_view PANTHER_TARGET_COLLECT_EFFECT_PREFIX = "PantherCollectEffect";
    static constexpr std::string_view MOVECAP_COLLECT_EFFECT = "MoveCapCollectEffect";
    static constexpr std::string_view KANGAROO_TARGET_COLLECT_EFFECT_PREFIX =
        "KangarooCollectEffect";
    // In these three the animal stands between Collect and Effect, and NY is written NewYear. They
    // can't be built from the texts of the abilities, which have no Collect and put the animal
    // right behind Hidden Animal.
    static constexpr std::string_view HIDDEN_ANIMAL_FOX_COLLECT_EFFECT =
        "HiddenAnimalCollectFoxEffect";
    static constexpr std::string_view HIDDEN_ANIMAL_RACOON_COLLECT_EFFECT =
        "HiddenAnimalCollectRacoonEffect";
    static constexpr std::string_view HIDDEN_ANIMAL_NY_FOX_COLLECT_EFFECT =
        "HiddenAnimalCollectFoxNewYearEffect";
    static constexpr std::string_view ANIMAL_STATUE_COLLECT_EFFECT = "AnimalStatueCollectEffect";
    static constexpr std::string_view PLATE_CHIP_COLLECT_EFFECT = "PlateChipCollectEffect";
    static constexpr std::string_view HAZELNUT_CHIP_COLLECT_EFFECT = "HazelnutCollectEffect";
    static constexpr std::string_view HEART_COLLECT_EFFECT = "HeartCollectEffect";
    static constexpr std::string_view COLOR_BOX_COLLECT_EFFECT_PREFIX = "ColorBoxCollectEffect_";
    static constexpr std::string_view COMPASS_COLLECT_EFFECT = "CompassCollectEffect";

    // What flies or shoots across the board.
    static constexpr std::string_view DRAGON_ROCKET_FLY_EFFECT = "DragonRocketFly";
    static constexpr std::string_view BALLOON_FLY_EFFECT_PREFIX = "BalloonFlyEffect_";
    static constexpr std::string_view FIREBALL_FLY_EFFECT = "FireballFlyEffect";
    static constexpr std::string_view SOAP_BUBBLE_FLY_EFFECT = "SoapBubbleFlyEffect";
    // The text is MatchEffect although the constant speaks of a swap, so the effect isn't found
    // under that word.
    static constexpr std::string_view SWAP_CHIP_EFFECT = "MatchEffect";
    static constexpr std::string_view POKE_CHIP_EFFECT = "PokeEffect";
    // Six texts from here on cover a horizontal line, a vertical line and a cross, each once and
    // triple. The cross has no direction in its text, so only a line calls for a choice between
    // two.
    static constexpr std::string_view BOMB_MIX_LINE_ONCE_HORIZONTAL = "Ray_line_once_horizontal";
    static constexpr std::string_view BOMB_MIX_LINE_ONCE_VERTICAL = "Ray_line_once_vertical";
    static constexpr std::string_view BOMB_MIX_LINE_TRIPLE_HORIZONTAL =
        "Ray_line_triple_horizontal";
    static constexpr std::string_view BOMB_MIX_LINE_TRIPLE_VERTICAL = "Ray_line_triple_vertical";
    static constexpr std::string_view BOMB_MIX_CROSS_ONCE = "Ray_cross_once";
    static constexpr std::string_view BOMB_MIX_CROSS_TRIPLE = "Ray_cross_triple";

    // Breaking and tapping.
    static constexpr std::string_view ICE_CRUSH_EFFECT = "IceCrush";
    static constexpr std::string_view STONE_CRUSH_EFFECT = "StoneCrush";
    // Bottle and block share this effect, and their sounds share a text as well. Their clips
    // differ: the bottle has BottleBung.
    static constexpr std::string_view BOTTLE_CRUSH_EFFECT = "BlockCrush";
    static constexpr std::string_view BLOCK_CRUSH_EFFECT = "BlockCrush";
    static constexpr std::string_view COMPASS_CRUSH_EFFECT = "CompassCrush";
    static constexpr std::string_view SOAP_BUBBLE_EFFECT = "Bubble_burst";
    static constexpr std::string_view HAMMER_BOOSTER_CRUSH_EFFECT = "RakerCrush";
    // Shares its name with a clip, RAINBOW_CHIPS_DEFEAT_ANIM, but the texts differ:
    // ChipDefeatEffect here and RainbowDefeat there.
    static constexpr std::string_view RAINBOW_CHIPS_DEFEAT_EFFECT = "ChipDefeatEffect";
    static constexpr std::string_view COLLECT_ITEM_ON_TARGET_EFFECT = "GetElement_match3";
    static constexpr std::string_view ICE_CLICK_EFFECT = "Star_glare";
    // Adds Match to the text of BOMB_APPEAR_EFFECT, so it is a second effect and not another name
    // for that one.
    static constexpr std::string_view COLLAPSE_BOMB_EFFECT = "Bomb_Appear_Match";
    static constexpr std::string_view HONEY_CLICK_EFFECT = "HoneyTap";
    // Block and flowerbed answer a tap with the same WoodTap, but they break differently: the
    // flowerbed with WoodCrush, the block with BlockCrush.
    static constexpr std::string_view BLOCK_CLICK_EFFECT = "WoodTap";
    // The colour ball shares this effect through COLORBALL_CLICK_EFFECT, so a change to StarTap
    // shows on both.
    static constexpr std::string_view COLOR_BOTTLE_CLICK_EFFECT = "StarTap";
    static constexpr std::string_view FLOWERBED_CLICK_EFFECT = "WoodTap";
    static constexpr std::string_view FLOWERBED_CRUSH_EFFECT = "WoodCrush";
    static constexpr std::string_view STONE_CLICK_EFFECT = "StoneTap";
    static constexpr std::string_view SNOWFLAKE_CLICK_EFFECT = "SnowTap";
    // Crash and not Crush, as for the toy box, the heart box and the statue below. The constants
    // say CRUSH throughout, so copy the text and don't derive it.
    static constexpr std::string_view SNOWFLAKE_CRUSH_EFFECT = "SnowCrash";
    static constexpr std::string_view TOYBOX_CLICK_EFFECT = "RedBoxTap";
    static constexpr std::string_view TOYBOX_CRUSH_EFFECT = "RedBoxCrash";
    static constexpr std::string_view COLORBALL_CLICK_EFFECT = "StarTap";
    static constexpr std::string_view HEARTBOX_CLICK_EFFECT = "StoneHeartTap";
    static constexpr std::string_view HEARTBOX_CRUSH_EFFECT = "StoneHeartCrash";
    static constexpr std::string_view GROUND_CLICK_EFFECT = "GroundTap";
    static constexpr std::string_view GROUND_CRUSH_EFFECT = "GroundCrush";
    static constexpr std::string_view GROUND_CRUSH_FULL_EFFECT = "GroundCrushFull";
    static constexpr std::string_view CHIPSHOOTER_CLICK_EFFECT = "ChipShooterClick";
    static constexpr std::string_view CHIPSHOOTER_SHOOT_EFFECT = "ChipShooterShot";
    static constexpr std::string_view FIREWORK_BOOM_EFFECT = "FireworkBoom";
    static constexpr std::string_view FIREWORK_ROCKET = "FireworkRocket";
    static constexpr std::string_view ANIMAL_STATUE_CRUSH_EFFECT = "AnimalStatueCrashEffect";
    static constexpr std::string_view ACORN_CRUSH_EFFECT = "AcornCrushEffect";
    static constexpr std::string_view STEEL_PLATE_CRUSH_EFFECT = "SteelPlateCrushEffect";
    static constexpr std::string_view RAINBOW_SPAWN_EFFECT = "RainbowSpawnEffect";
    static constexpr std::string_view PORTAL_SHINE_EFFECT = "PortalShineEffect";
    static constexpr std::string_view COLLECT_TASK_EFFECT = "ps_collect_shine";
    static constexpr std::string_view HONEY_DROP_EFFECT = "HoneyDropEffect";
    static constexpr std::string_view ROCKET_START = "Rocket_Start";

    // Clips.
    static constexpr std::string_view BLOCK_CRUSH_ANIM = "BlockCrush";
    // A clip that rules wait for needs its seconds in ClipLengths under the very same text.
    // ClipLengths::Of gives 0 for a text that it doesn't know, so after a renaming in one place
    // alone nobody would wait for the clip.
    static constexpr std::string_view BOTTLE_CRUSH_ANIM = "BottleBung";
    // The text speaks of grass, and that of honey below is the block's BlockCrush. A clip that is
    // changed for one kind of piece can therefore show on another.
    static constexpr std::string_view STONE_CRUSH_ANIM = "GrassFadeOut";
    static constexpr std::string_view HONEY_CRUSH_ANIM = "BlockCrush";
    static constexpr std::string_view MINIMIZING_ANIM = "Minimizing";
    static constexpr std::string_view CHIP_BORN_ANIM = "ChipBorn";
    static constexpr std::string_view CHIP_HIDE_ANIM = "ChipHide";
    static constexpr std::string_view FLASHING_ANIM = "Flashing";
    static constexpr std::string_view RAINBOW_CHIPS_DEFEAT_ANIM = "RainbowDefeat";
    static constexpr std::string_view COFFEE_CUP_OPEN_ANIM = "CoffeeCupOpen";
    // Vertical matches end in MUp or MDown and horizontal ones in ML or MR, while the failed ones
    // below write the direction out. No single rule builds these texts, so choose from the
    // constants.
    static constexpr std::string_view CHIP_MATCH_VERTICAL_ANIM_UP = "ChipMatchVerticalMUp";
    static constexpr std::string_view CHIP_MATCH_VERTICAL_ANIM_DOWN = "ChipMatchVerticalMDown";
    static constexpr std::string_view CHIP_MATCH_HORIZONTAL_ANIM_L = "ChipMatchHorizontalML";
    static constexpr std::string_view CHIP_MATCH_HORIZONTAL_ANIM_R = "ChipMatchHorizontalMR";
    // Fake in the constant is Fail in the text, for all four directions.
    static constexpr std::string_view CHIP_FAKE_MATCH_LEFT_ANIM = "ChipMatchFailLeft";
    static constexpr std::string_view CHIP_FAKE_MATCH_RIGHT_ANIM = "ChipMatchFailRight";
    static constexpr std::string_view CHIP_FAKE_MATCH_DOWN_ANIM = "ChipMatchFailDown";
    static constexpr std::string_view CHIP_FAKE_MATCH_UP_ANIM = "ChipMatchFailUp";
    // Bamboo and pumpkin below use this very clip, while the coffee cup has one of its own.
    static constexpr std::string_view CHIP_TAP_SQUASH_ANIM = "ChipTapSquash";
    static constexpr std::string_view COFFE_CUP_TAP_SQUASH_ANIM = "CoffeCupTapSquash";
    static constexpr std::string_view BAMBOO_CLICK_ANIM = "ChipTapSquash";
    static constexpr std::string_view PUMPKIN_CLICK_ANIM = "ChipTapSquash";
    static constexpr std::string_view DRAGON_ROCKET_ACTIVATE_ANIM = "StartDragonRocket";
    static constexpr std::string_view FIREWORK_SHOW_ANIM = "FireworkShow";
    static constexpr std::string_view FIREWORK_START_ANIM = "FireworkStart";
    static constexpr std::string_view FIREWORK_EXPLOSION_ANIM = "FireworkExplosion";

    // Sounds.
    static constexpr std::string_view COINS_ADD_SOUND = "CoinsAdd";
    static constexpr std::string_view COIN_GET_SOUND = "GetCoin";
    static constexpr std::string_view MATCH_FLY = "MatchFly";
    // The text speaks of jam, so the sound isn't found under the mushroom.
    static constexpr std::string_view MUSHROOM_COLLECT_SOUND = "JamBottom";
    static constexpr std::string_view CHIP_CRUSH_SOUND = "ChipCrush";
    static constexpr std::string_view CHIP_HIT_SOUND = "ChipHit";
    static constexpr std::string_view ICE_CRUSH_SOUND = "IceCrush";
    // The same sound as ROPE_CRUSH_SOUND further down. A new text for one of the two constants
    // leaves the other at the old sound.
    static constexpr std::string_view LOCK_CRUSH_SOUND = "RopeCrush";
    static constexpr std::string_view GRASS_CRUSH_SOUND = "GrassCrush";
    // Block, bottle, stone and statue share this sound. Each has its own constant, so one of them
    // can get another sound without touching the rest.
    static constexpr std::string_view BLOCK_CRUSH_SOUND = "BlockCrush";
    static constexpr std::string_view BOTTLE_CRUSH_SOUND = "BlockCrush";
    static constexpr std::string_view STONE_CRUSH_SOUND = "BlockCrush";
    static constexpr std::string_view ANIMAL_STATUE_CRUSH_SOUND = "BlockCrush";
    static constexpr std::string_view FLASK_FILL_SOUND = "FlaskFill";
    static constexpr std::string_view RAINBOW_CRUSH_SOUND = "RainbowCrush";
    static constexpr std::string_view RAINBOW_TILE_CHARGE_SOUND = "TileCharge";
    static constexpr std::string_view RAINBOW_CREATE_SOUND = "CreateRainbow";
    static constexpr std::string_view RAINBOW_SCALE_SOUND = "ScaleRainbow";
    static constexpr std::string_view BOMB_CREATE_SOUND = "CreateBomb";
    static constexpr std::string_view TIME_WARNING_SOUND = "TimeWarning";
    static constexpr std::string_view YOU_WIN_SOUND = "YouWin";
    static constexpr std::string_view YOU_LOSE_SOUND = "YouLose";
    static constexpr std::string_view MENU_MUSIC_SOUND = "Menu";
    static constexpr std::string_view FIELD_MUSIC_SOUND = "Field";
    static constexpr std::string_view SWAP_FAILED_SOUND = "SwapFailed";
    static constexpr std::string_view SWAP_SUCCESS_SOUND = "SwapSuccess";
    static constexpr std::string_view ROPE_CRUSH_SOUND = "RopeCrush";
    static constexpr std::string_view BUY_SOUND = "Buy";
    static constexpr std::string_view TILES_TAP_SOUND = "TapTiles";
    static constexpr std::string_view TILES_FREEZED_TAP_SOUND = "TapFreezedTiles";
    static constexpr std::string_view TILES_JELLY_TAP_SOUND = "TapJellyTiles";
    static constexpr std::string_view TILES_STONE_TAP_SOUND = "TapStoneTiles";
    static constexpr std::string_view TILES_TIED_TAP_SOUND = "TapTiedTiles";
    static constexpr std::string_view ROCKET_FLY_SOUND = "RocketFly";
    // In the sounds above, Sound is part of the constant alone. Here and in the next one it
    // belongs to the text too.
    static constexpr std::string_view UNIQUE_OBJECT_APPEAR_SOUND = "UniqueObjectAppearSound";
    static constexpr std::string_view FAKE_MOVE_SOUND = "fakeMoveSound";
    // Small letters and underscores, as in several texts below. String views compare letter by
    // letter, so a capital in the wrong place makes it another name.
    static constexpr std::string_view SNOWFLAKE_CLICK_SOUND = "click_ice";
    static constexpr std::string_view DRAGON_ROCKET_FLY_SOUND = "Dragon_Rocket_Fly_Sound";
    // These three say whale in the text and nomad in the constant; the template Nomad_WhaleKiller
    // has both words.
    static constexpr std::string_view WATER_NOMAD_CLICK_SOUND = "whale_click_voice";
    static constexpr std::string_view WATER_NOMAD_JUMP_SOUND = "whale_jump_water";
    static constexpr std::string_view WATER_NOMAD_MOVE_SOUND = "whale_move_water";
    static constexpr std::string_view STEEL_PLATE_BREAK_SOUND = "steel_plate_break";
    static constexpr std::string_view STEEL_PLATE_CRACK_SOUND = "steel_plate_crack";
    static constexpr std::string_view RAKER_SOUND = "raker_sound";
    static constexpr std::string_view SWAP_ROCKET_FLY = "swap_rocket_fly";
    static constexpr std::string_view SWAP_ROCKET_SMASH = "swap_rocket_smash";
    static constexpr std::string_view GOAL_DONE_SOUND = "GoalDone";
    static constexpr std::string_view CLICK_ROPE = "Click_Rope";
    static constexpr std::string_view CLICK_JAR = "Click_Jar";
    static constexpr std::string_view FRUIT_BOX_OPEN = "Fruit_Box_Open";
    static constexpr std::string_view BALLOON_MOVE = "Balloon_Move";
    static constexpr std::string_view CLICK_BOX = "Click_Box";
    static constexpr std::string_view CONVEYOR_MOVE = "Conveyor_Move";
    static constexpr std::string_view YOGURT_APPEAR = "Yogurt_Appear";
    static constexpr std::string_view CONE_CRUSH = "Cone_Crush";
    static constexpr std::string_view UMBRELLA_ADD = "Umbrella_Add";
    static constexpr std::string_view UMBRELLA_OPEN = "Umbrella_Open";
    static constexpr std::string_view UMBRELLA_CLICK = "Umbrella_Click";
    static constexpr std::string_view CLICK_BOX_SMALL = "Click_Box_Small";
    static constexpr std::string_view SHUFFLING = "Shuffling";
    static constexpr std::string_view ROAD_GOAL = "Road_Goal";
    static constexpr std::string_view BALLOON_COLLECT_SOUND = "Balloon_Collect";
    static constexpr std::string_view FILLING_JAR = "Filling_Jar";
    static constexpr std::string_view CLICK_EARTH = "Click_Earth";
    static constexpr std::string_view BREAK_EARTH = "Break_Earth";
    static constexpr std::string_view CLICK_WELL = "Click_Well";
    static constexpr std::string_view FLOWER_COLOR_CHANGE = "Flower_color_change";
    static constexpr std::string_view FEEDING_TROUGH = "Feeding_Trough";
    static constexpr std::string_view SMALL_WELL_ACTIVE = "Small_Well_Active";
    static constexpr std::string_view CLICK_FRUIT_ROCKET = "Click_Fruit_Rocket";
    static constexpr std::string_view FRUIT_ROCKET_FLY = "Fruit_Rocket_Fly";
    static constexpr std::string_view CLICK_FEEDING_TROUGH = "Click_Feeding_Trough";
    static constexpr std::string_view CLICK_FLOWER = "Click_Flower";
    static constexpr std::string_view COIN_CRUSH = "Coin_Crush";
    static constexpr std::string_view CLICK_TOYBOX = "Click_Toybox";
    static constexpr std::string_view OPEN_TOYBOX = "Open_Toybox";
    static constexpr std::string_view OPEN_TOYBOX_WELL = "Open_Toybox_Well";
    static constexpr std::string_view OPEN_UI_GOAL_PANEL = "Open_Ui_Goal_Panel";
    static constexpr std::string_view CLOSE_UI_GOAL_PANEL = "Close_Ui_Goal_Panel";
    static constexpr std::string_view CANNON_SHOT = "Cannon_Shot";
    static constexpr std::string_view DRAGON_SMASH = "Dragon_Smash";
    static constexpr std::string_view FIREWORK_SMASH = "Firework_Smash";
    static constexpr std::string_view BUY_ADDITIONAL_MOVES = "Buy_Additional_Moves";
    static constexpr std::string_view GENERATOR_TILES_SOUND = "Generator_Tiles_Sound";
    static constexpr std::string_view GOAL_OBJECT_PICKED = "Goal_Object_Picked";
    static constexpr std::string_view HAZELNUT_CLICK = "Hazelnut_Click";
    // The two breaks are numbered from 1, so a count that starts at 0 needs one added to find its
    // text.
    static constexpr std::string_view HAZELNUT_BREAK_1 = "Hazelnut_Break_1";
    static constexpr std::string_view HAZELNUT_BREAK_2 = "Hazelnut_Break_2";

    // Settings.
    static constexpr std::string_view PATH_TO_TOYBOX_BUILD_SETTINGS = "Match3/ToyBoxResources";
    // Ends in Resources like the path above it. Those that follow end in Resource, except for that
    // of TaskDataBase, so the ending has to be copied with care.
    static constexpr std::string_view PATH_TO_TOYBOX_BEAR_BUILD_SETTINGS =
        "Match3/ToyBoxBearResources";
    static constexpr std::string_view PATH_TO_COLORBALL_BUILD_SETTINGS = "Match3/ColorBallResource";
    // The dragon rocket has two settings, this one and the next for its flight, just as it has the
    // names DRAGON_ROCKET and DRAGON_ROCKET_FLY_EFFECT.
    static constexpr std::string_view PATH_TO_DRAGON_ROCKET_BUILD_SETTINGS =
        "Match3/DragonRocketResource";
    static constexpr std::string_view PATH_TO_DRAGON_ROCKET_FLY_BUILD_SETTINGS =
        "Match3/DragonRocketFlyResource";
    static constexpr std::string_view PATH_TO_COLOR_BOTTLE_BUILD_SETTINGS =
        "Match3/ColorBottleResource";
    static constexpr std::string_view PATH_TO_COLORED_ITEM_BUILD_SETTINGS =
        "Match3/ColoredItemResource";
    // GetLocalizationString doesn't go through this constant: it asks core::Settings for
    // TaskDataBase by its type.
    static constexpr std::string_view PATH_TO_TASK_SETTINGS = "Match3/TaskDataBase";
    static constexpr std::string_view PATH_TO_CHIPSET_SETTINGS = "Match3/ChipsetResource";

    // Drawing.
    static constexpr std::string_view DEFAULT_RENDER_LAYER = "Default";
    static constexpr std::string_view PARTICLES_RENDER_LAYER = "Particles";
    static constexpr int DEFAULT_RENDER_LAYER_ORDER = 20;
    // A float, so that a whole number divided by it keeps its fraction: 45 gives 0.5 and not 0.
    static constexpr float SLOT_IMG_REF_SIZE = 90.0f;

    // Texts of goals.
    static constexpr std::string_view COLLECT_GNOME_LOC = "CollectGnome";
    // These texts are fixed, unlike the key that GetLocalizationString looks up by the number of a
    // goal.
    static constexpr std::string_view COLLECT_JAM_LOC = "CollectJam";
    static constexpr std::string_view COLLECT_NUT_LOC = "CollectNut";
    static constexpr std::string_view CLEAR_HONEY = "ClearHoney";
    // The text has the plural and the constant the singular.
    static constexpr std::string_view COLLECT_LIZARD = "CollectLizards";
    static constexpr std::string_view COLLECT_ICE_MUSHROOM_LOC = "CollectIceMushroom";
    static constexpr std::string_view COLLECT_HEART_DROP = "CollectHeartDrop";

    // Numbers.
    static constexpr int LAYER_ADD = 5;
    static constexpr int LAYER_ADD_FOR_CHIP = 1;
    static constexpr int SCORE_C = 10;
    // The last radius that has a shape: GetExplosionMap and GetImpulseMap throw beyond it. A
    // larger one needs another entry in both tables of discs in Constants.cpp, a higher Radii
    // there, and another entry in each list by radius above. In BombNames the rainbow would have
    // to move on from place 4.
    static constexpr int BOMB_MAX_RADIUS = 3;
    static constexpr int BOMBS_MAX_CHAIN = 5;
    // As a factor it adds a fifth: 10 becomes 12.
    static constexpr float BOMBS_CHAIN_ENERGY_BOOST = 1.2f;
    static constexpr int FLOWERBED_CHIP_CHANGE_COUNT = 5;
    static constexpr int FLOWERBED_MAX_LEVEL = 3;
    static constexpr float DEFAULT_FLY_CHIP_UPSCALE = 1.0f;
    static constexpr float WAIT_BOMB_APPEAR_EFFECT = 0.1f;
    static constexpr float R2_BOMB_CHANCE = 0.1f;
    static constexpr int CONVERT_TO_POWERUP_MAX_BOMBS_COUNT = 15;
    static constexpr float BOMB_IMPULSE_DURATION = 0.5f;
    // Half of BOMB_IMPULSE_DURATION, so two loops fill it exactly.
    static constexpr float BOMB_IMPULSE_LOOP_DURATION = 0.25f;
    // Below zero, and two steps of BOMB_PUNCH_DELAY_STEP make up for it: -0.1, -0.05, 0. Whoever
    // waits by this number has to expect a negative one.
    static constexpr float BOMB_PUNCH_DELAY = -0.1f;
    static constexpr float BOMB_PUNCH_DELAY_STEP = 0.05f;
    static constexpr float BOMB_PUNCH_FORCE = 4.5f;
    // Negative, so the force falls with each step that is added: 4.5, 3.75, 3, 2.25. After six
    // steps nothing is left, and a seventh would turn the sign around.
    static constexpr float BOMB_PUNCH_FORCE_STEP = -0.75f;
    static constexpr float BOMB_MIX_RAY_DELAY = 0.15f;
    // No fruit has this number, as they begin with 0. It equals DEFAULT_CHIP_ID of
    // FieldGeneration, so the two can't be told apart by value.
    static constexpr int OUT_OF_RANGE_COLOR = -1;
    static constexpr float COLOR_BOTTLE_FILLING_SPEED = 5.0f;
    // Three times the filling speed: what takes 3 seconds to fill is gone in 1.
    static constexpr float COLOR_BOTTLE_UNFILLING_SPEED = 15.0f;
    static constexpr float FLOWERBED_FRUIT_UNFILL_TIME = 0.05f;
    // Half of FLOWERBED_FRUIT_UNFILL_TIME, so water goes twice as fast as fruit.
    static constexpr float FLOWERBED_WATER_UNFILL_TIME = 0.025f;
    // GetCoinsByChip gives this for a rainbow. A bomb of radius 3 is worth the same, but that 3
    // stands in the list of GetCoinsByBomb and doesn't follow a change here.
    static constexpr int RAINBOW_TO_COIN_REWARD = 3;
    // GetCoinsByBomb has a list of its own by radius and doesn't read this, so a change here
    // leaves its coins as they are.
    static constexpr int BOMB_TO_COIN_REWARD = 1;
    static constexpr int MOVE_TO_COIN_REWARD = 1;
    static constexpr float SAME_BOMBS_EXPLOSION = 1.6f;
    static constexpr float DIFFERENT_BOMBS_EXPLOSION = 1.4f;
    static constexpr int COST_OF_SEAMLESS_ANIMAL_LEVEL = 3;
    // As a piece, 11 is PhotoPart in ChipType and Firework in GsChipType, so what it means there
    // depends on where the number comes from.
    static constexpr int OLD_MAX_FRUIT = 11;
    // Lies in the gap of ChipType, whose smaller numbers end at 41 while the others begin with
    // 1001, so it is itself no piece's number.
    static constexpr int NEW_MAX_FRUIT = 1000;
};

}  // namespace match3
