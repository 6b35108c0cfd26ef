/*
 * Draws one booster button from the state kept in Boosters: locked, free, chosen or unlimited for
 * a time. UpdateElement sets all of it anew and starts or stops the timer, and the timer calls
 * UpdateElement again when the unlimited time is over.
 */
#include "levelscreen/hud/UIBoosterElement.h"

#include "core/localization/Language.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/IfAlive.h"
#include "engine/motion/Tween.h"
#include "game/Boosters.h"
#include "game/settings/BoostersSettings.h"
#include "levelscreen/windows/UIBuyBoosterWindow.h"
#include "settings/GameSettings.h"
#include "ui/toolkit/IfThere.h"

namespace levelscreen {

using engine::Format;

FIELDS(UIBoosterElement, boosterType, countTextElement, timerTextElement, timerUpdater, forLock,
       goLock, nameText, goCounterBack, timerUnlimBooster, goPlus, goCounter, goMark,
       goMarkUnlimBooster, blackAndWhite, UnlockAnimationDuration)
METHODS(UIBoosterElement, Unlock)

void UIBoosterElement::UpdateElement() {
    game::Boosters& boosters = *game::Boosters::Instance();
    bool isUnlimited = boosters.IsActiveUnlimitedBooster(boosterType);
    // Comes before the state is read below, so that the mark already shows the selection made
    // here.
    if (isUnlimited && core::Settings::Get<settings::GameSettings>().autoSelectUnlimBoosters) {
        boosters.SelectBooster(boosterType);
    }
    int count = boosters.GetBoosterCount(boosterType);
    bool isFree = !boosters.IsBoosterLocked(boosterType);
    bool isChosen = isFree && boosters.IsBoosterSelected(boosterType);

    ui::SetActiveIfThere(goCounterBack, isFree && !isUnlimited);
    ui::SetActiveIfThere(timerUnlimBooster, isFree && isUnlimited);
    ui::SetActiveIfThere(goPlus, isFree && count == 0);
    // Plus, counter and mark share the work: a free booster with none left shows the plus, with 3
    // left the counter, and once chosen the mark instead of the counter.
    ui::SetActiveIfThere(goCounter, isFree && count > 0 && !isChosen);
    ui::SetActiveIfThere(goMark, isChosen);
    ui::SetActiveIfThere(goMarkUnlimBooster, isChosen);
    ui::SetActiveIfThere(goLock, !isFree);
    if (nameText) {
        nameText->SetText(
            isFree ? UIBuyBoosterWindow::NameOf(boosterType)
                   : Format(core::Language::Get("PopupTitle.Level", "Match3"),
                            boosters.BoostersSettings->GetBoosterMinMatch3Level(boosterType)));
    }
    countTextElement->SetText(std::to_string(count));
    for (const engine::Ref<engine::Image>& picture : forLock) {
        // An empty material gives a free booster its colours back.
        picture->material = isFree ? engine::Material() : blackAndWhite;
    }
    if (!timerUpdater) {
        return;
    }
    if (isUnlimited) {
        timerUpdater->StartUpdater(engine::IfAlive(this, &UIBoosterElement::UpdateTimerText), 0);
    } else {
        timerUpdater->StopUpdater();
    }
}

void UIBoosterElement::UpdateTimerText() {
    int left = game::Boosters::Instance()->GetUnlimBoosterSecondsLeft(boosterType);
    // Zero is still shown as time. Below it, UpdateElement reads the state again and stops the
    // updater if the booster is no longer unlimited.
    if (left < 0) {
        UpdateElement();
    } else {
        timerTextElement->SetText(TimeText(left));
    }
}

std::string UIBoosterElement::TimeText(int seconds) {
    // Hours appear only when there are some: 3599 gives 59:59, 3600 gives 1:00:00.
    return core::DateTimeUtils::GetFormattedString(
        seconds < 3600 ? "{1:D2}:{2:D2}" : "{0}:{1:D2}:{2:D2}", seconds);
}

// Only plays the change; Boosters is neither asked nor told.
void UIBoosterElement::Unlock() {
    ui::SetActiveIfThere(goLock, false);
    for (const engine::Ref<engine::Image>& picture : forLock) {
        // UpdateElement may have cleared the material already, so the grey one is put back for the
        // colour to rise from 0 to 1.
        picture->material = blackAndWhite;
        engine::Tween::Value(picture, 0.f, 1.f, UnlockAnimationDuration,
                             [shown = picture.Get()](float saturation) {
                                 shown->material.SetNumber("_Sat", saturation);
                             });
    }
}

}  // namespace levelscreen
