#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/canvas/Label.h"
#include "ui/toolkit/ITab.h"
#include "ui/toolkit/ScrollRectController.h"
#include "ui/toolkit/UIContainerWithPool.h"

namespace tools {

// What a row of the example's list shows.
struct ExampleFriend : engine::Referable {
    int place = 0;
    std::string name;
};

class ExampleFriendRow : public ui::UIObject<ExampleFriend> {
    REFLECTED(ui::UIObject<ExampleFriend>)
    engine::Ref<engine::Label> place;
    engine::Ref<engine::Label> name;

    void OnOriginSet() override;
};

// A tab with a list of friends: to copy where a window lists something.
class ExampleFriends : public ui::UIContainerWithPool<ExampleFriendRow, ExampleFriend, int>,
                       public ui::ITab {
    REFLECTED(ui::UIContainerWithPool<ExampleFriendRow, ExampleFriend, int>)
    std::vector<std::string> names;
    int count = 0;
    engine::Ref<ui::ScrollRectController> scroll;

    int GetKey(const ExampleFriend& one) const override { return one.place; }

    void InitTab() override;
    void OpenTab() override { Object().SetActive(true); }
    void CloseTab() override { Object().SetActive(false); }

    // Brings the last one into view.
    void ShowLast() { scroll->Scroll(count - 1); }

private:
    std::vector<std::unique_ptr<ExampleFriend>> friends;
};

}  // namespace tools
