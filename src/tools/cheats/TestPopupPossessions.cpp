/*
 * Gives the tester currencies, free lives, free boosters and cup points, or takes them away.
 * FillPossessionLists fills the drop-downs, and the handlers turn the chosen text back into an
 * enum value or a cup id. The changes go through Purse, Lives, Boosters and CupController, except
 * that ending free lives writes to the save directly. Messages with an amount read it back from
 * those classes, so they show what is really held and not what was typed.
 */
#include <optional>

#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "social/cups/CupController.h"
#include "tools/cheats/TestPopup.h"

namespace tools {

using core::BoosterType;
using core::SoftCurrencyType;
using engine::Format;
using game::Boosters;
using game::Lives;
using game::Purse;
using social::CupController;

METHODS(TestPopup, SetCurrency, OnInfiniteLivesToggleChanged, UseInfinityLives, SetUnlimitedBooster,
        ResetUnlimitedBooster, ResetAllUnlimitedBoosters, AddCupPoints, RestCupPoints)

void TestPopup::FillPossessionLists() {
    std::vector<std::string> currencies;
    // The names come from the enum itself, so a new currency appears here without a change to this
    // list.
    for (const auto& [name, value] : engine::TypeOf<SoftCurrencyType>().Names()) {
        currencies.emplace_back(name);
    }
    std::vector<std::string> cups;
    for (const auto& cup : CupController::Cups()) {
        cups.push_back(cup.id);
    }
    Fill(*currencyDropDown, currencies, *currencyText);
    // Chosen<BoosterType> reads these back, so they must match the enum's names letter for letter.
    Fill(*unlimBoostersDropDown, {"Lightning", "TwoBombs", "DynamiteAndLightning"},
         *unlimBoostersText);
    Fill(*tournamentCupDropDown, cups, *tournamentCupText);
    infiniteLives->SetOn(Lives::Instance()->IsInfiniteLives());
}

void TestPopup::SetCurrency() {
    const std::string name = currencyText->text;
    // This text stands for no choice, so it must be caught before Chosen takes it for a currency.
    if (name == "CurrencyType") {
        return;
    }
    const auto type = Chosen<SoftCurrencyType>(*currencyText);
    // Asked before the purse is touched, so a currency without a running event is neither set nor
    // read.
    if (!Purse::Instance()->HasCurrency(type)) {
        return Say(Format("{0} belongs to a live event that doesn't run.", name));
    }
    Purse::Instance()->SetCurrency(WholeOrZero(*currencyInput), type);
    Say(Format("{0}: {1}", name, Purse::Instance()->GetCurrency(type)));
}

// --- lives

// They are free until a time that the save has, so that is what changes.
void TestPopup::OnInfiniteLivesToggleChanged() {
    constexpr int Year = 365 * engine::Clock::Day;
    Lives& lives = *Lives::Instance();
    // The switch is also set from code, in FillPossessionLists and UseInfinityLives. Where it
    // already agrees with the lives there is nothing to do, and a period typed by the tester isn't
    // replaced by a whole year.
    if (infiniteLives->IsOn() == lives.IsInfiniteLives()) {
        return;
    }
    if (infiniteLives->IsOn()) {
        lives.UseInfinityLives(Year);
    } else {
        // A finish time of 0 is long past, which ends the free lives at once.
        game::Saved<game::ProgressData>().InfinityLivesFinishTime = 0;
    }
}

void TestPopup::UseInfinityLives() {
    Lives::Instance()->UseInfinityLives(WholeOrZero(*timeInput));
    // Lives may have become free just now, so the switch has to follow.
    infiniteLives->SetOn(Lives::Instance()->IsInfiniteLives());
    Say(Format("Lives are free for {0} seconds.", Lives::Instance()->GetInfinityLivesTimeLeft()));
}

// --- boosters that cost nothing for a time

void TestPopup::SetUnlimitedBooster() {
    // Both a booster and a time are needed; with either one empty, nothing happens and nothing is
    // said.
    if (unlimBoostersText->text.empty() || boostersInput->Text().empty()) {
        return;
    }
    const BoosterType type = Chosen<BoosterType>(*unlimBoostersText);
    Boosters::Instance()->ActivateUnlimBooster(type, Need<int>(*boostersInput));
    Say(Format("{0} is free for {1} seconds.", unlimBoostersText->text,
               Boosters::Instance()->GetUnlimBoosterSecondsLeft(type)));
}

void TestPopup::ResetUnlimitedBooster() {
    if (!unlimBoostersText->text.empty()) {
        Boosters::Instance()->ResetUnlimitedBooster(Chosen<BoosterType>(*unlimBoostersText));
        Say(Format("{0} isn't free any more.", unlimBoostersText->text));
    }
}

void TestPopup::ResetAllUnlimitedBoosters() {
    Boosters::Instance()->ResetAllUnlimitedBoosters();
    Say("No booster is free any more.");
}

// --- the cups of the profile

void TestPopup::AddCupPoints() {
    const std::string id = tournamentCupText->text;
    const int points = WholeOrZero(*tournamentCupInput);
    // Zero and negative numbers add nothing, so points can't be taken away here; RestCupPoints is
    // for that.
    if (points > 0) {
        CupController::AddPoints(id, points);
        Say(Format("{0}: {1} points", id, CupController::GetTotalPoints(id)));
    }
}

void TestPopup::RestCupPoints() {
    CupController::ClearCupProgress(tournamentCupText->text);
    Say(Format("{0}: no points", tournamentCupText->text));
}

}  // namespace tools
