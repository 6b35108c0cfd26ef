#include "events/chests/UIChestPopup.h"

#include <algorithm>
#include <utility>

#include "core/util/InvokeHelper.h"
#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "engine/motion/Tween.h"
#include "events/EventReport.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "ui/toolkit/IfThere.h"

namespace events {

using engine::Tween;
using rewards::UIAnimatedSendingChest;
using rewards::UIChest;

FIELDS(UIChestPopup, m_WindowBase, m_Back, m_ChestsRoot, m_ShowChestsRoot, whileFilling, whenFull,
       isShouldShowTooltip, isAutoGetReward)
METHODS(UIChestPopup, OpenFull)

// --- its chests

// The next time that its event runs has chests of its own.
void UIChestPopup::OnInit(CompositeEventItem& item) {
    UISpecialEventPopup::OnInit(item);
    m_ChestItem = dynamic_cast<ChestEventItem*>(&item);
    for (const ChestView& view : std::exchange(m_UIItems, {})) {
        view.chest->Object().Destroy();
    }
    lastProgress = -1;
}

void UIChestPopup::AddChest(ChestPart& part) {
    auto& chest = part.chest->Make(m_ChestsRoot).Need<UIAnimatedSendingChest>();
    m_UIItems.push_back({&part, &chest});
    chest.OnClick.Add(this, [this, &part](UIChest&) { Click(part); });
    chest.OnOpen.Add(this, [&part](UIChest& opened) {
        opened.Init(part.GetReward());
        dynamic_cast<UIAnimatedSendingChest&>(opened).SendRewards();
    });
    chest.OnProductsShown.Add(this, [this](UIChest&) { m_Back->SetTextEnabled(true); });
    chest.OnSendComplete.Add(this, [&part](UIChest&) {
        if (part.CanGetReward()) {
            part.UseReward();
        }
    });
    chest.OnClose.Add(this, [this](UIChest&) { ClosePopupAccepted(); });
}

UIChestPopup::ChestView* UIChestPopup::Find(const ChestPart& part) {
    return engine::FindIn(m_UIItems, &part, [](const ChestView& view) { return view.part.Get(); });
}

UIChestPopup::ChestView* UIChestPopup::FindFull() {
    return engine::FindIn(m_UIItems, true,
                          [](const ChestView& view) { return view.part->CanGetReward(); });
}

void UIChestPopup::PutBack(const ChestView& view) const {
    view.chest->Object().SetParent(m_ChestsRoot, engine::Keep::LocalPlace);
    view.chest->Object().SetPosition({});
    view.chest->Object().SetScale({1, 1, 1});
    view.chest->SetInteractable(true);
}

// --- opening

void UIChestPopup::OpenWindow() {
    UISpecialEventPopup::OpenWindow();
    if (!m_ChestItem) {
        return;
    }
    OpenBasePopupView();
    ChestView* full = FindFull();
    if (full && isAutoGetReward) {
        OpenRewardPopupView(*full);
    } else if (full && full->part->autoChestRewardMode) {
        PlayReceiveReward(*full);
    }
}

// Whatever was going on when it last closed is over.
void UIChestPopup::OpenBasePopupView() {
    isOpening = false;
    PreventWindowEscape(false);
    if (m_Back) {
        m_Back->ResetClickCallback();
        m_Back->Object().SetActive(false);
    }
    m_WindowBase->alpha = 1;
    m_WindowBase->touchable = true;
    for (const ChestView& view : m_UIItems) {
        PutBack(view);
        view.chest->Object().SetActive(true);
        view.chest->SetSkin(view.part->CanGetReward() ? UIAnimatedSendingChest::Skin::Special
                                                      : UIAnimatedSendingChest::Skin::Default);
    }
}

void UIChestPopup::OpenRewardPopupView(ChestView& full) {
    for (const ChestView& view : m_UIItems) {
        view.chest->Object().SetActive(&view == &full);
    }
    Present(full, 0);
}

// --- how full they are

void UIChestPopup::UpdateElements() {
    UISpecialEventPopup::UpdateElements();
    for (ChestPart* part :
         m_ChestItem ? m_ChestItem->GetParts<ChestPart>() : std::vector<ChestPart*>()) {
        if (part->IsChestAvailable() && !Find(*part)) {
            AddChest(*part);
        }
    }
    for (ChestView& view : m_UIItems) {
        ShowFilling(view);
    }
    ChestView* full = FindFull();
    ui::SetActiveIfThere(whileFilling, !full);
    ui::SetActiveIfThere(whenFull, full != nullptr);
}

void UIChestPopup::ShowFilling(ChestView& view) {
    const int progress = view.part->CurrentProgress();
    const int step = view.part->match3Data.step;
    const bool isFull = view.part->CanGetReward();
    view.chest->SetOpenButtonOn(isFull && view.chest->useButton);
    ui::SetTextIfThere(view.chest->progressInfo, ChestPart::ProgressText(progress, step));
    if (view.chest->progressBar) {
        view.chest->progressBar->Object().SetActive(!isFull);
        view.chest->progressBar->ShowAt(step, progress, isFull);
    }
    ui::SetTextIfThere(descriptionText, Description(*view.part));
    if (progressBar) {
        const int before = lastProgress < 0 ? progress : std::min(lastProgress, progress);
        progressBar->SetData(step + 1, progress, before, progress > before, isFull);
        lastProgress = progress;
    }
}

std::string UIChestPopup::Description(const ChestPart& part) const {
    return engine::Format(core::Language::Get(Item()->id + ".Line", "Events"),
                          part.CurrentProgress(), part.match3Data.step);
}

// --- one is opened

void UIChestPopup::OpenFull() {
    if (ChestView* full = FindFull()) {
        PlayReceiveReward(*full);
    }
}

void UIChestPopup::PlayReceiveReward(ChestView& view) {
    constexpr float UntilThere = 0.5f;
    Present(view, UntilThere);
}

void UIChestPopup::Click(ChestPart& part) {
    ChestView& view = *Find(part);
    if (part.CanGetReward()) {
        PlayReceiveReward(view);
    } else if (isShouldShowTooltip) {
        part.ShowTooltip(view.chest->m_TooltipPosition ? *view.chest->m_TooltipPosition
                                                       : view.chest->Object());
    }
}

// It comes to the front, and the rest goes dark.
void UIChestPopup::Present(ChestView& view, float seconds) {
    if (std::exchange(isOpening, true)) {
        return;
    }
    constexpr float Pause = 0.7f;  // it knocks once more
    UIAnimatedSendingChest& chest = *view.chest;
    PreventWindowEscape(true);
    chest.SetInteractable(false);
    chest.SetOpenButtonOn(false);
    chest.Object().SetParent(m_ShowChestsRoot);
    Tween::Move(chest, {}, seconds).SetEase(engine::Ease::InOutQuad);
    Tween::Scale(chest, 1, seconds).SetEase(engine::Ease::InOutQuad);
    m_WindowBase->touchable = false;
    Tween::Fade(m_WindowBase, 0, seconds);

    m_Back->Object().SetActive(true);
    m_Back->mainTarget = m_ShowChestsRoot;
    m_Back->SetClickCallback([&chest] { chest.isForceCompleteSend = !chest.UIProducts().empty(); });
    m_Back->SetTextEnabled(false);
    core::InvokeHelper::Invoke(engine::IfAlive(&chest, &UIAnimatedSendingChest::Open),
                               seconds + Pause);
    Report(*view.part);
}

void UIChestPopup::Report(ChestPart& part) const {
    const ChestMatch3Data& line = part.match3Data;
    const auto* levels =
        match3::LevelLoadController::GetBalanceGroupByTypeAndKey(line.type, line.key);
    analytics::DTOSpecialEvent report = EventReport::Of(*m_ChestItem, EventReport::ReceivedReward);
    report.typeId = levels ? levels->typeId : -1;
    report.levelsTillNextReward = line.opened + line.step;
    for (const game::Product* product : part.GetReward()) {
        report.rewards.push_back({product->Source()->Id(), product->Count()});
    }
    EventReport::Send(report);
}

}  // namespace events
