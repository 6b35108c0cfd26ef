#include "journal/quests/UIQuestsContainer.h"

#include <algorithm>

#include "core/util/InstantiateExtension.h"
#include "engine/scene/Time.h"
#include "journal/areas/JournalController.h"
#include "story/quests/Today.h"

namespace journal {

using story::QuestGroup;
using story::QuestSystem;

FIELDS(UIQuestPackElement, groupTitleText)
FIELDS(UIQuestsContainer, elementTemplate, packTemplate, elementsRoot, still, company)

// --- a title

void UIQuestPackElement::SetQuestGroup(const std::string& packId) {
    _questPack = packId;
    UpdateTexts();
}

void UIQuestPackElement::UpdateTexts() {
    groupTitleText->Object().SetActive(!_questPack.empty());
    if (!_questPack.empty()) {
        groupTitleText->SetText(core::Language::Get("Day." + _questPack, "Quests"));
    }
}

// --- what there is to do

std::vector<QuestGroup*> UIQuestsContainer::GetCurrentDayQuestGroups() {
    story::Day* day = story::Today();
    return day ? day->GetAvailableQuestGroups() : std::vector<QuestGroup*>();
}

std::vector<QuestGroup*> UIQuestsContainer::GetAvailableAnimalsQuestGroups() {
    std::vector<QuestGroup*> all;
    JournalController* areas = JournalController::Instance();
    for (const JournalAnimalArea* area :
         areas ? areas->GetAllJournalAnimalAreas() : std::vector<JournalAnimalArea*>()) {
        auto* pack =
            area->Unlocked ? QuestSystem::Instance()->GetAnimalAreaPack(area->Id) : nullptr;
        if (pack) {
            std::ranges::copy(pack->GetAvailableQuestGroups(), std::back_inserter(all));
        }
    }
    return all;
}

std::vector<QuestGroup*> UIQuestsContainer::GetAvailableEventsQuestGroups() {
    std::vector<QuestGroup*> all;
    if (QuestSystem* quests = QuestSystem::Instance()) {
        for (auto& [id, pack] : quests->EventPacks) {
            std::ranges::copy_if(pack->GetAvailableQuestGroups(), std::back_inserter(all),
                                 &QuestGroup::GetAvalailableEventsQuest);
        }
    }
    return all;
}

std::vector<QuestGroup*> UIQuestsContainer::GetAvailableQuestGroups() const {
    std::vector<QuestGroup*> all = GetCurrentDayQuestGroups();
    std::ranges::copy(GetAvailableAnimalsQuestGroups(), std::back_inserter(all));
    std::ranges::copy(GetAvailableEventsQuestGroups(), std::back_inserter(all));
    return all;
}

// --- the rows

void UIQuestsContainer::UpdateContent(Animation animation) {
    const std::vector<QuestGroup*> wanted = GetAvailableQuestGroups();
    RemoveAllBut(wanted);
    for (QuestGroup* group : wanted) {
        AddQuestElement(*group, animation);
    }
    ShowHeaders();
}

void UIQuestsContainer::AddQuestElement(QuestGroup& group, Animation animation) {
    story::Quest* quest = group.GetAvalailableQuest();
    if (UIQuestElement* there = GetQuestElement(group.Id)) {
        there->SetOrigin(quest);
        return;
    }
    if (!elementsPool) {
        elementsPool.emplace(*elementTemplate);
    }
    UIQuestElement& row = elementsPool->Pop();
    row.Object().SetParent(&HeaderOf(group.PackId).Object(), engine::Keep::LocalPlace);
    row.Object().SetName(quest->Id);
    row.SetOrigin(quest);
    row.Object().SetActive(true);
    rows.Add(group.Id, &row);
    if (animation == Animation::Yes) {
        row.PlaySpawnAnimation();
    }
}

UIQuestPackElement& UIQuestsContainer::HeaderOf(const std::string& packId) {
    if (auto* there = activePacks.Find(packId)) {
        return **there;
    }
    UIQuestPackElement& header = core::InstantiateExtension::InstantiateClone(
        *packTemplate, *elementsRoot, core::Sibling::SetAsLastSibling, core::CopyIs::On);
    header.SetQuestGroup(packId);
    return *activePacks.Add(packId, &header);
}

// What the player has done leaves with a tick. What another save or day has taken away just goes.
void UIQuestsContainer::RemoveAllBut(const std::vector<QuestGroup*>& wanted) {
    for (auto& [id, row] : rows) {
        story::Quest* quest = row->Origin();
        if (quest && std::ranges::find(wanted, &row->GetQuestGroup()) != wanted.end()) {
            continue;
        }
        UIQuestElement& leaving = *row;
        rows.Remove(id);
        if (quest && quest->IsComplete()) {
            leaving.DestroyItem();
        } else {
            TakeBack(leaving);
        }
    }
}

void UIQuestsContainer::RemoveAllQuests() {
    RemoveAllBut({});
    ShowHeaders();
}

void UIQuestsContainer::TakeBack(UIQuestElement& row) {
    row.Object().SetActive(false);
    row.Object().SetParent(elementsRoot, engine::Keep::LocalPlace);
    elementsPool->Push(row);
    ShowHeaders();
}

void UIQuestsContainer::WhileMoving(float seconds) {
    constexpr double ToSeeIt = 0.4;
    still->Cover(*elementsRoot);
    movesUntil = std::max(movesUntil, engine::Time::Now() + seconds + ToSeeIt);
}

void UIQuestsContainer::EachStep() {
    if (still->Object().IsOn() && engine::Time::Now() >= movesUntil) {
        still->Uncover();
    }
    if (company) {
        const float room = Object().Rect()->Size().y - elementsRoot->Rect()->Size().y;
        company->SetActive(room >= company->Rect()->Size().y);
    }
}

void UIQuestsContainer::ShowHeaders() {
    for (auto& [id, header] : activePacks) {
        const auto* row = header->Object().Find<UIQuestElement>(engine::Inactive::Include);
        header->Object().SetActive(row != nullptr);
    }
}

UIQuestElement* UIQuestsContainer::GetFirstQuestElement() {
    auto first = rows.begin();
    return first == rows.end() ? nullptr : first->second.Get();
}

UIQuestElement* UIQuestsContainer::GetQuestElement(const std::string& groupId) {
    auto* row = rows.Find(groupId);
    return row ? row->Get() : nullptr;
}

void UIQuestsContainer::UpdateAllTexts() {
    for (auto& [id, header] : activePacks) {
        header->UpdateTexts();
    }
    for (auto& [id, row] : rows) {
        if (row->Origin()) {
            row->UpdateTexts();
        }
    }
}

}  // namespace journal
