/*
 * Plays whole random games on crowded boards and compares their full course, to show that neither
 * the shortcut for unchanged boards nor the visible effects alter a game. RandomGame sets up the
 * mechanics, makes moves and writes down the board and the step number each time it comes to rest.
 * Two games with the same seed and level must give the same text, so a difference in timing counts
 * as much as one in pieces. Climbers and Springs are mechanics made up for these games, acting at
 * the turns of lizards and spawners.
 */
#include "match3/board/BoardChanges.h"

#include <gtest/gtest.h>

#include "levelscreen/view/BoardShow.h"
#include "levelscreen/view/PoolManager.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/levels/mechanics/HoneyMiniLogic.h"
#include "match3/levels/mechanics/LizardMiniLogic.h"
#include "match3/levels/mechanics/PieceSpawner.h"
#include "match3/levels/mechanics/PlaidMiniLogic.h"
#include "match3/levels/mechanics/TransporterMiniLogic.h"
#include "match3/moves/AfterMove.h"
#include "match3/powerups/SwapRocket.h"
#include "tests/MatchBoard.h"
#include "tools/example/ExampleWind.h"

namespace match3 {

// A bit of everything.
constexpr const char* Level =
    "colours o a b l g\n"
    "goals Whale 99 Compass 9\n"
    "whaleKillerSettings no 1\n"
    "lizardSettings\n  reBornMovesCount 1\n  lizardLevelTarget 99\n  maxOnField 3\n"
    "hazelnutSettings\n  maxAmount 3\n  chance 20\n  total 99\n  startLevel 2\n"
    "nuts\n  ice yes\n  chance 20\n  max 3\n"
    "field\n"
    "  ?*1 ?~2 ?   ?   ?(  Xb+2 ?   ?\n"
    "  ?   ?=1 ?   ?%  ?%  ?[2  ?   ?\n"
    "  ?   ?~1 ?|  ?-2 BB  Ro   Oa  ?\n"
    "  ?   ?   .   ?   ?_  ?    ?   .\n"
    "  ?   ?*2 B   Ra  ?>1 ?    _@2 ?\n"
    "  ?   _^  _^  ?   ?   ?=2  ?   Uo+2\n"
    "  ?   ?   ?   ?   ?   ?    ?<1 Wl\n"
    "  St]   St+2  Mo+5\\4 ?  Pt  _  Dra+4\\2 ?\n"
    "  ?     St    ?     ?     _     _     ?     ?\n"
    "  Pan/3 ?/3   ?/3   ?/5   ?'    ?     ?'    ?\n"
    "  ?&    Boxa  Gr+2  Wellb Sf  Ju  Ea  ?\"2\n"
    "  Sh    Da    Sb    Tr    Co+2  ?     Whb+2 Dl\n"
    "  ?     ?:101 ?:102 B:103 ?:104 Em:105 Xa:106 ?\n";

// Whatever has hits of its own, counts or throws.
constexpr const char* Boxes =
    "colours o a b l g\n"
    "goals o 500\n"
    "field\n"
    "  ?    ?   Fa   ?    ?    Ib+2 ?  ?\n"
    "  Ri   ?   ?    ?    Jb   ?    ?  Cu\n"
    "  ?    Pu  _    ?    ?    ?    Ex _\n"
    "  ?    _   _    _#$2 BB#2 Ca*  _  _\n"
    "  He+2 ?   ?%   _#   ?    ?    ?  Tb+3\n"
    "  ?    Ib  ?~2  ?    Fs+2 ?    ?  Cu\n"
    "  Ca=  ?   Fo*2 ?    ?    Te   ?  ?\n";

// Lifts pieces as lizards rise: each changes places with the one above it.
class Climbers : public engine::Component {
    REFLECTED(engine::Component)
    void WhenCreated() override {
        AfterMove::Always(*this, Turn::Lizards, Moves::Each, &Climbers::Climb);
    }
    engine::Routine Climb() {
        // Up to three exchanges one after another, each 0.1 seconds long. The slot is drawn anew
        // each time, so a later exchange sees the board the earlier one left.
        for (int i = 0; i < 3; ++i) {
            engine::Ref<Slot> slot = FieldAssistant::Main().GetRandomSlot(IsFree, [](Slot& slot) {
                Slot* above = slot.GetNearSlot(Side::Top);
                return above && IsFree(*above);
            });
            // Without a free slot below another free one there is nothing to lift, and the turn
            // ends early.
            if (!slot) {
                co_return;
            }
            engine::Ref<Slot> above = slot->GetNearSlot(Side::Top);
            // Both chips are read before either slot is set, because the first SetChip puts
            // another chip into the upper slot.
            engine::Ref<Chip> rises = slot->GetChip(), sinks = above->GetChip();
            co_await engine::Seconds(0.1);
            above->SetChip(rises);
            slot->SetChip(sinks);
        }
    }
    static bool IsFree(Slot& slot) { return SessionAssistant::IsChipFree(slot, Pieces::All); }
};
FIELDS(Climbers)

class Springs : public engine::Component {
    REFLECTED(engine::Component)
    void WhenCreated() override {
        AfterMove::Always(*this, Turn::Spawners, Moves::OnlyNewest, &Springs::Spawn);
    }
    engine::Routine Spawn() {
        // The result is null if no chip could be replaced, and then no ice is added.
        if (Chip* rocket = FieldAssistant::Main().ReplaceRandomChipToSwapRocket()) {
            rocket->AddAbility(*ContentAssistant::GetItem<IceChestnutAbility>("IceChestnut"));
        }
        co_return;
    }
};
FIELDS(Springs)

// Plays any moves, some of them two at once, while all kinds of mechanics act after each. Tells the
// board as it then is, with the step in which it had come to rest.
struct RandomGame : MatchBoard {
    using MatchBoard::world;

    std::string Play(std::uint64_t seed, const std::string& level = Level) {
        // Seeded before Begin, so that whatever is drawn at random while the level is built
        // repeats too.
        engine::Random::Seed(seed);
        Begin(level);
        // Far more than the game can use: 40 rounds with two moves each, and a powerup in every
        // fourth, come to 90 at most. The game thus cannot end for want of moves.
        SessionAssistant::SetMovesCount(1000);
        engine::SceneObject& mechanics = world.Create("mechanics");
        mechanics.Add<tools::ExampleWind>().Initialize(data);
        mechanics.Add<TransporterMiniLogic>().Initialize(data);
        mechanics.Add<LizardMiniLogic>().Initialize(data);
        mechanics.Add<Climbers>();
        mechanics.Add<HoneyMiniLogic>().Initialize(data);
        mechanics.Add<PlaidMiniLogic>().Initialize(data);
        mechanics.Add<HazelnutMiniLogic>().Initialize(data);
        mechanics.Add<NutsMiniLogic>().Initialize(data);
        mechanics.Add<Springs>();
        std::string story;
        for (int move = 0; move < 40; ++move) {
            Settle();
            // Checked at each rest, so a mechanic that stays busy or loses a piece is noticed in
            // the round where it happens.
            EXPECT_EQ(SessionAssistant::DescribeBusy(), "");
            EXPECT_EQ(FieldAssistant::TakeLostPieces(), 0);
            story += engine::Format("{0}step {1}\n", Rows(), engine::Time::Step());
            // Found once while the board rests. The powerup and the first move may change the
            // board before the second move is made, so a move can meet an empty cell; Make then
            // does nothing.
            std::vector<Move> moves = SessionAssistant::FindMoves();
            // Holds for moves 0, 4, 8 and so on up to 36. There is no Settle before the moves
            // below, so they overlap with the powerup.
            if (move % 4 == 0) {
                UsePowerup();
            }
            for (int i = 0; i < 2 && !moves.empty(); ++i) {
                Make(engine::Random::Rules().Pick(moves));
            }
        }
        return story;
    }

    void Make(const Move& move) {
        if (Chip* chip = field.GetChip(move.fromX, move.fromY)) {
            // Only the two columns are compared: from x 2 to x 3 means Right, and anything else
            // counts as Top. This relies on the moves being listed as going right or up.
            AnimationAssistant::Main().SwapChipTo(*chip,
                                                  move.toX > move.fromX ? Side::Right : Side::Top);
        }
    }

    void UsePowerup() {
        // Uses the first suitable chip in the list and returns. A swap rocket is activated
        // directly, other powerups are set off by a swap to the left, and with none on the board
        // nothing happens.
        for (Chip* chip : field.allChips) {
            if (auto* rocket = dynamic_cast<SwapRocket*>(chip)) {
                return rocket->Activate(Side::Left);
            }
            if (chip->powerup != Chip::PowerupType::None) {
                return AnimationAssistant::Main().SwapChipTo(*chip, Side::Left);
            }
        }
    }
};

// Many matches lie ready at once, some of them under ice and ropes.
static std::string FullOfMatches(std::uint64_t seed) {
    // A generator of its own, so writing the level does not draw from the one that the game seeds.
    engine::Random random(seed);
    // The plain o and a stand here twice, so each makes up a quarter of the cells on average,
    // which makes matches likely.
    const std::vector<std::string> words{"o", "o", "a", "a", "b", "o*3", "a=2", "b*2"};
    std::string level = "colours o a b l\nfield\n";
    for (int cell = 0; cell < 7 * 7; ++cell) {
        // Cells 0, 7, 14 and so on begin a row and get the indent; cells 6, 13, 20 and so on end
        // it with a line break.
        level += (cell % 7 == 0 ? "  " : " ") + random.Pick(words) + (cell % 7 == 6 ? "\n" : "");
    }
    return level;
}

TEST(BoardChanges, LeavingAnUnchangedBoardAloneChangesNoGame) {
    for (std::uint64_t seed = 1; seed <= 20; ++seed) {
        // Seeds 1 to 3 play the mixed level, 4 to 6 the boxes, and 7 to 20 a newly written board
        // each.
        const std::string level = seed <= 3 ? Level : seed <= 6 ? Boxes : FullOfMatches(seed);
        std::string quick = RandomGame().Play(seed, level);
        // The setting is shared by all boards, so it is turned back on before the next seed and
        // for the tests that follow.
        BoardChanges::SetTrusted(false);
        std::string plain = RandomGame().Play(seed, level);
        BoardChanges::SetTrusted(true);
        EXPECT_EQ(quick, plain) << level;
    }
}

TEST(Show, ChangesNoGame) {
    std::string unseen = RandomGame().Play(7);
    RandomGame seen;
    // The show is added before Play begins the level, so it is there from the first piece on.
    engine::SceneObject& show = seen.world.Create("show");
    show.Add<levelscreen::PoolManager>().pooled =
        engine::Assets::Get<engine::Template>("match3:scenes/Effects");
    show.Add<levelscreen::BoardShow>();
    EXPECT_EQ(seen.Play(7), unseen);
}

}  // namespace match3
