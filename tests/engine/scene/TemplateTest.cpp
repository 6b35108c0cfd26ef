/*
 * Writes scene and settings files into a temporary folder, loads them by name through Assets and
 * checks the objects, values and complaints that result. The fixture adds the folder as a content
 * bundle, so "windows/House" finds windows/House.scene there. Files under parts/ can be used in
 * other scenes like components, with settings filled in where a $name stands. Faults are written
 * to the error output with file and line and are counted, and the tests look at both.
 */
#include "engine/scene/Template.h"

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"
#include "tests/engine/scene/Probe.h"

namespace engine {

using testing::ElementsAre;
using testing::HasSubstr;

enum class Wood { Oak, Pine };

struct Hinge {
    REFLECTED()
    float width = 1;
    Wood wood = Wood::Oak;
};

class DoorSettings : public DataAsset {
    REFLECTED(DataAsset)
    std::vector<int> unlockLevels;
    std::vector<Hinge> hinges;
    Hinge main;
    Colour colour;
    std::string greeting;
    Ref<DoorSettings> next;
};

struct TemplateHolder : Component {
    REFLECTED(Component)
    Ref<Template> held;
};

// The order of the fields matters: values without names are handed out in it, so "main 2.5 Pine"
// sets the width and then the wood.
NAMES(Wood, Oak, Pine)
FIELDS(TemplateHolder, held)
FIELDS(Hinge, width, wood)
FIELDS(DoorSettings, unlockLevels, hinges, main, colour, greeting, next)

class TemplateTest : public testing::Test {
protected:
    TemplateTest() {
        Content::AddBundle(folder.path);
        // Throws away what probes of earlier tests have left in the shared list.
        Probe::Taken();
    }

    void Write(const std::string& file, const std::string& text) {
        Files::Write(folder.path / file, text);
    }

    TemporaryFolder folder;
    World world;
};

TEST_F(TemplateTest, MakesObjectsOfLinesAndPartsWithTheirSettings) {
    // The first line names the part's settings with their defaults. The front door keeps the width
    // of 40, the back door asks for 60.
    Write("parts/Door.scene",
          "with label \"a door\", width 40\n"
          "door: Probe $label, size $width 90\n"
          "  knob: Probe \"knob of $label\", at right -5 0, size 10, poked Poke\n");
    // The first probe names a child that is described further down, and the quoted label contains
    // a comma that must not split it.
    Write("windows/House.scene",
          "# a comment\n"
          "house: Probe house, size 400 300, friendProbe back\n"
          "  front: Door \"front door\", at bottom 0 0\n"
          "  back: Door \"back, door\", width 60, at top-left 10 -20, off\n"
          "    + Probe mat, poked front.Say \"who is there\"\n"
          "    sign: across 5 5, at top 0 0, size 0 12, tag Sign\n");
    int problems = CountDataProblems();
    Template* house = Assets::Get<Template>("windows/House");
    ASSERT_NE(house, nullptr);
    EXPECT_THAT(Probe::Taken(), ElementsAre());  // a template never wakes

    SceneObject& made = house->Make();
    SceneObject* front = made.Child("front");
    SceneObject* back = made.Child("back");
    EXPECT_EQ(front->Get<Probe>()->label, "front door");
    EXPECT_EQ(front->Rect()->Size(), Vec2(40, 90));
    // Places count from the parent's centre: the bottom edge is at -150, and half the door's
    // height of 90 brings its centre to -105.
    EXPECT_EQ(front->Position(), Vec3(0, -105));
    EXPECT_EQ(back->Rect()->Size(), Vec2(60, 90));
    // From the top left corner at (-200, 150) by the offset (10, -20), then half the door's size
    // inwards, which gives (-160, 85).
    EXPECT_EQ(back->Position(), Vec3(-200 + 10 + 30, 150 - 20 - 45));
    // The right edge of the 60 wide door is at 30; the offset takes off 5 and half the knob
    // another 5, leaving 20.
    EXPECT_EQ(back->Child("knob")->Position(), Vec3(30 - 5 - 5, 0));
    // Stretched across the door with 5 left free on both sides: 60 - 5 - 5 = 50.
    EXPECT_EQ(back->Child("sign")->Rect()->Size(), Vec2(50, 12));
    EXPECT_EQ(back->Child("sign")->tag, "Sign");
    EXPECT_FALSE(back->IsOn());
    EXPECT_EQ(&made.Get<Probe>()->friendProbe->Object(), back);

    // Drops the notes written while the house was made, so that just the two events below are
    // compared.
    Probe::Taken();
    front->Child("knob")->Get<Probe>()->poked();
    // The part brings the first probe of this object, so the one added in the house file is the
    // second.
    back->GetAll<Probe>().at(1)->poked();
    EXPECT_THAT(Probe::Taken(), ElementsAre("knob of front door poked", "front door who is there"));
    EXPECT_EQ(CountDataProblems(), problems);
}

TEST_F(TemplateTest, ASettingGoesIntoWordsAndTheLongestNameCounts) {
    Write("parts/Sign.scene",
          "with text \"\", textColour red\n"
          "sign: Probe \"$text in $textColour, $texts\"\n");
    Write("Street.scene", "street: Sign stop, textColour $5\n");
    Assets::Get<Template>("Street")->Make();
    // $textColour is not taken for $text followed by "Colour", while $texts, which names no
    // setting, is $text with an s behind it. The inserted $5 stays as it is and is not looked up
    // again.
    EXPECT_EQ(world.All<Probe>().at(0)->label, "stop in $5, stops");
}

TEST_F(TemplateTest, FilesMayNameEachOther) {
    Write("Egg.scene", "egg: TemplateHolder Hen\n");
    Write("Hen.scene", "hen: TemplateHolder Egg\n");
    // Each file needs the other, so loading must not go round in circles, and both references must
    // lead to the one loaded template.
    Template* egg = Assets::Get<Template>("Egg");
    Template* hen = egg->Make().Get<TemplateHolder>()->held;
    ASSERT_NE(hen, nullptr);
    EXPECT_EQ(hen->Make().Get<TemplateHolder>()->held, egg);
}

TEST_F(TemplateTest, ReadsSettingsOfEveryKind) {
    // The three hinges show three ways to write an item: fields by name, values in order, and a
    // bare dash with the fields below it. The last line refers to the very asset being read.
    Write("settings/Doors.asset",
          "DoorSettings\n"
          "  unlockLevels 3 7 12, colour #ff000080\n"
          "  greeting \"come in, \\\"friend\\\"\"\n"
          "  main 2.5 Pine\n"
          "  hinges\n"
          "    - width 3\n"
          "      wood Pine\n"
          "    - 4 Oak\n"
          "    -\n"
          "      width 5\n"
          "  next settings/Doors\n");
    DoorSettings* doors = Assets::Get<DoorSettings>("settings/Doors");
    ASSERT_NE(doors, nullptr);
    EXPECT_THAT(doors->unlockLevels, ElementsAre(3, 7, 12));
    EXPECT_EQ(doors->greeting, "come in, \"friend\"");
    EXPECT_EQ(doors->main.wood, Wood::Pine);
    ASSERT_EQ(doors->hinges.size(), 3u);
    EXPECT_EQ(doors->hinges[0].wood, Wood::Pine);
    EXPECT_EQ(doors->hinges[1].width, 4);
    EXPECT_EQ(doors->hinges[2].width, 5);
    // The last two digits of the colour are its alpha, and hexadecimal 80 is 128.
    EXPECT_FLOAT_EQ(doors->colour.a, 128 / 255.f);
    EXPECT_EQ(doors->next, doors);
    EXPECT_EQ(Assets::Get<DoorSettings>("settings/Doors"), doors);
}

TEST_F(TemplateTest, DropsNothingOfASettingsFileWithoutAWord) {
    auto read = [](const std::string& text) {
        testing::internal::CaptureStderr();
        std::unique_ptr<DataAsset> doors = Assets::ReadText("DoorSettings" + text, "Doors.asset");
        return std::pair(std::move(doors), testing::internal::GetCapturedStderr());
    };
    // Fields may also begin on the line of the type, a quoted number still counts as a number, and
    // values in order may be followed by named ones.
    auto [first, nothing] = read(" greeting hello, main 2\n  hinges\n    - \"4\", wood Pine\n");
    // A reference into what first owns; the cast throws if another type was read.
    auto& doors = dynamic_cast<DoorSettings&>(*first);
    EXPECT_EQ(nothing, "");
    EXPECT_EQ(doors.greeting, "hello");
    EXPECT_EQ(doors.main.width, 2);
    EXPECT_EQ(doors.hinges.at(0).width, 4);
    EXPECT_EQ(doors.hinges.at(0).wood, Wood::Pine);
    for (auto& [text, complaint] : std::vector<std::pair<std::string, std::string>>{
             {"\n  greeting hello\n    main 2", ":3: nothing can stand below a field"},
             {"\n  unlockLevels\n    - 3, 7", ":3: each item of this list is one value"},
             {"\n  unlockLevels\n    -", ":3: an item without its value"},
             {"\n  greeting:", ":2: a field and its value are needed here"},
             {"\n  unlockLevels 99999999999", ":2: a whole number"},
         }) {
        EXPECT_THAT(read(text).second, HasSubstr("Doors.asset" + complaint));
    }
}

TEST_F(TemplateTest, APartThatHoldsItselfComesToAnEnd) {
    Write("parts/Loop.scene", "loop:\n  again: Loop");
    testing::internal::CaptureStderr();
    // The load has to return at all, besides naming the part.
    Assets::Load("parts/Loop");
    EXPECT_THAT(testing::internal::GetCapturedStderr(),
                HasSubstr("parts/Loop.scene:1: this part holds itself"));
}

TEST_F(TemplateTest, NamesFileAndLineOfEveryFault) {
    struct Case {
        std::string text, complaint;
    };
    for (const Case& c : std::vector<Case>{
             {"a: Probe x\n  b: Prob y",
              ":2: \"Prob\" is neither a component nor a file in parts/"},
             {"a: Probe x, colour red", ":1: a has no \"colour\""},
             {"a: Probe x, friendProbe nobody", ":1: there is no fitting \"nobody\""},
             {"a: Probe x, poked Vanish", ":1: nobody here has the method Vanish"},
             {"a: Probe x, enabled perhaps", ":1: yes or no, not \"perhaps\""},
             {"a: at 3 x", ":1: \"x\" is no place after \"at\""},
             {"a:\n     b:", ":2: indent by two blanks"},
             {"a: Probe \"x", ":1: a text without its closing quote"},
             {"a: Label x, style nowhere", ":1: there is no style \"nowhere\""},
         }) {
        Write("Faulty.scene", c.text);
        testing::internal::CaptureStderr();
        // Taken anew for each case, since the count goes on growing from one to the next.
        int before = CountDataProblems();
        Assets::Load("Faulty");
        EXPECT_THAT(testing::internal::GetCapturedStderr(),
                    HasSubstr("Faulty.scene" + c.complaint));
        EXPECT_GT(CountDataProblems(), before);
        // The next case writes the same file, and without this the loaded one could be used again.
        Assets::Unload("Faulty");
    }
}

}  // namespace engine
