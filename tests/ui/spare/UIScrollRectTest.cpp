/*
 * Drives a row of pages with a simulated hand and checks where it comes to rest, what its dots
 * show, how it takes new items and how it turns pages by itself. Make sets up the pages and dots,
 * DragBy moves the hand and leaves it pressed, and Page lets the world run until the row should
 * have settled. A drag therefore needs a Release before Page can tell the result.
 */
#include "ui/spare/UIScrollRectObject.h"

#include <gmock/gmock.h>

#include "tests/engine/input/Hand.h"

namespace ui {

using engine::SceneObject;

// Five pages of 600, of which the first `shown` are on, with a dot each.
class UIScrollRectTest : public testing::Test, protected engine::Hand {
protected:
    template <class Pager>
    Pager& Make(int shown) {
        // The row is both the pager's object and its content, so a drag moves the pages through
        // their parent. The dots are made outside it and stay where they are.
        SceneObject& row = Area("row", {100, 100, 600, 400});
        Pager& pager = row.Add<Pager>();
        for (int i = 0; i < 5; ++i) {
            SceneObject& page = Area("page", {600.f * i, 0, 600, 400}, &row);
            page.SetActive(i < shown);
            pager.pages.emplace_back(page.Rect());
            SceneObject& dot = Area("dot", {0, 0, 10, 10});
            auto& pageDot = dot.Add<UIScrollRectPageDot>();
            pageDot.dot = dot.Get<engine::Image>();
            pager.dots.emplace_back(&pageDot);
        }
        pager.content = row.Rect();
        pager.emptyPage = pager.pages[0];
        content = row.Rect();
        return pager;
    }

    // Which page it has come to.
    float Page() {
        world.Steps(240);
        // The row stands at 100 for page 0 and goes 600 to the left per page, so -500 gives 1.
        // Rounding to hundredths lets a row stuck between two pages show up as a fraction.
        return std::round((100 - content->AnchoredPosition().x) / 6) / 100;
    }

    // The first move only tells that it is a drag.
    void DragBy(float way) {
        Press({400, 300});
        Move({420, 300});
        Move({420 + way, 300});
    }

    engine::Ref<engine::RectTransform> content;
};

TEST_F(UIScrollRectTest, ADragTurnsOnePageOrNone) {
    auto& pager = Make<UIScrollRect>(3);
    world.Step();
    struct Case {
        int from;
        float dragged;
        int to;
    };
    // A drag must be longer than 60, a tenth of a page, to turn one, and even 500 turns no more
    // than one. The last two cases pull beyond the first page and beyond the last one shown.
    for (const Case& one : {Case{0, -61, 1}, Case{0, -60, 0}, Case{1, 60, 1}, Case{1, 61, 0},
                            Case{0, -500, 1}, Case{0, 200, 0}, Case{2, -200, 2}}) {
        pager.SetCurrentImmediately(one.from);
        DragBy(one.dragged);
        Release({420 + one.dragged, 300});
        EXPECT_EQ(Page(), one.to) << one.from << " dragged by " << one.dragged;
    }
}

TEST_F(UIScrollRectTest, GivesAtItsEndsOrStops) {
    auto& pager = Make<UIScrollRect>(3);
    world.Step();
    for (engine::ScrollEnds ends : {engine::ScrollEnds::Elastic, engine::ScrollEnds::Clamped}) {
        pager.movementType = ends;
        DragBy(100);
        // The hand is still down here. The row rests at 100 and is pulled by 100, so 150 is half
        // the way: an elastic end gives more than that, a clamped one does not.
        world.Steps(30);
        EXPECT_EQ(content->AnchoredPosition().x > 150, ends == engine::ScrollEnds::Elastic);
        Release({520, 300});
        EXPECT_EQ(Page(), 0);
    }
}

TEST_F(UIScrollRectTest, ItsDotsShowWhereItIs) {
    auto& pager = Make<UIScrollRect>(3);
    auto alpha = [&pager](int dot) { return pager.dots[dot]->dot->colour.a; };
    world.Step();
    EXPECT_EQ(alpha(0), 1);
    EXPECT_EQ(alpha(1), 0) << "before anything has moved";
    EXPECT_FALSE(pager.dots[3]->Object().IsOn());
    pager.SetLast(PageChange::Gliding);
    world.Steps(10);
    // On the way from page 0 to 1 one dot fades out as the other fades in, so their sum stays at
    // one.
    EXPECT_GT(alpha(1) + alpha(0), 0.99f);
    EXPECT_EQ(Page(), 2);
    EXPECT_EQ(alpha(2), 1);

    pager.Object().Children()[1]->SetActive(false);
    pager.Object().Children()[2]->SetActive(false);
    // The pager has to be told to count its pages again. It then also leaves page 2, which is now
    // off.
    pager.Init();
    EXPECT_FALSE(pager.dots[0]->Object().IsOn()) << "a single page needs none";
    EXPECT_EQ(Page(), 0);
}

TEST_F(UIScrollRectTest, TakesItemsOnItsFreePages) {
    auto& pager = Make<UIScrollRect>(0);
    canvas.SetActive(false);  // filled before its window opens
    auto add = [&](auto... page) {
        engine::RectTransform& item = *Area("item", {0, 0, 50, 50}).Rect();
        pager.AddTab(item, page...);
        // An item that was taken has a page as its parent, which gives the index of that page. One
        // that was refused is still below the canvas and gives the index of that.
        return item.Object().Parent()->SiblingIndex();
    };
    int nowhere = canvas.SiblingIndex();
    EXPECT_EQ(add(), 0);
    EXPECT_EQ(add(), 1);
    EXPECT_EQ(add(2), 2);
    // With three items in, any page asked for is refused: the filled ones, 3 and 4, and 9, which
    // does not exist.
    for (int page : {0, 1, 2, 3, 4, 9}) {
        EXPECT_EQ(add(page), nowhere) << page;
    }
    EXPECT_EQ(add(), nowhere) << "all are taken";
    EXPECT_EQ(pager.GetSize(), 3);
}

TEST_F(UIScrollRectTest, GoesOnByItselfUntilSomebodyTouchesIt) {
    auto& pager = Make<UIScrollRectObject>(3);
    // Switched off while its fields are set, so that it starts with all of them once it is
    // switched on.
    pager.Object().SetActive(false);
    pager.withAutoScroll = true;
    pager.timer = 5;
    for (int i = 0; i < 3; ++i) {
        pager.additionalObjects.emplace_back(&Area("more", {0, 0, 10, 10}));
    }
    pager.prevButton = &Area("back", {0, 0, 10, 10});
    pager.nextButton = &Area("on", {0, 0, 10, 10});
    pager.Object().SetActive(true);
    // Page itself takes 240 steps, which is less than the five seconds of the timer. The second
    // call brings it to 480, so the page has turned once by then.
    EXPECT_EQ(Page(), 0);
    EXPECT_FALSE(pager.prevButton->IsOn());
    EXPECT_EQ(Page(), 1);
    EXPECT_TRUE(pager.additionalObjects[1]->IsOn());
    EXPECT_FALSE(pager.additionalObjects[0]->IsOn());
    pager.NextTab();
    EXPECT_EQ(Page(), 2);
    EXPECT_FALSE(pager.nextButton->IsOn());
    pager.PreviousTab();
    // Long enough for the timer to have run out, had PreviousTab and NextTab not ended the
    // turning.
    world.Steps(600);
    EXPECT_EQ(Page(), 1) << "it has been taken over";
    // Switching it off and on starts the timer anew but keeps the page, so the next turn leads
    // from 1 to 2.
    pager.Object().SetActive(false);
    pager.Object().SetActive(true);
    world.Steps(310);
    EXPECT_EQ(Page(), 2);
}

}  // namespace ui
