/*
 * Builds small scenes from text and checks what their components call, through a listener that
 * writes its calls down as words. Make puts the components under test on a root named test and
 * adds a child named ear, to which the events are wired. A test then steps the world, switches the
 * object or calls a method by name, and compares the words in the order they were heard. The list
 * of words is static, so it is shared by every Ear, and reading it empties it.
 */
#include <gmock/gmock.h>

#include "core/graph/ConditionNode.h"
#include "core/spare/CallbackEvent.h"
#include "engine/base/Files.h"
#include "engine/canvas/Toggle.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"

namespace core {

using engine::SceneObject;
using testing::ElementsAre;
using testing::IsEmpty;

// Writes down what it is told.
class Ear : public engine::Component {
    REFLECTED(engine::Component)
    void Hear(const engine::Value& what) {
        // A bool becomes yes or no and a string is kept as it is; for a value of another type
        // std::get throws std::bad_variant_access.
        auto* flag = std::get_if<bool>(&what);
        heard.push_back(flag ? *flag ? "yes" : "no" : std::get<std::string>(what));
    }
    void HearOf(engine::Ref<SceneObject> object) {
        heard.push_back(object ? object->Name() : "nobody");
    }
    // Leaves an empty list behind, so an expectation sees just what was heard since the one before
    // it.
    static std::vector<std::string> Heard() { return std::exchange(heard, {}); }

private:
    static inline std::vector<std::string> heard;
};
FIELDS(Ear)
METHODS(Ear, Hear, HearOf)

class Sunny : public core::ConditionNode {
    REFLECTED(core::ConditionNode)
    static inline bool shines = false;
    void Update() override { _state = shines; }
};
FIELDS(Sunny)

// The components as scenes use them.
class SceneEventsTest : public testing::Test {
protected:
    SceneObject& Make(const std::string& components) {
        // Drops words left by an earlier test, as the static list outlives the world that filled
        // it.
        Ear::Heard();
        engine::Files::Write(folder / "Test.scene", "test:\n" + components + "  ear: Ear\n");
        engine::Content::AddBundle(folder.path);
        return engine::Assets::Get<engine::Template>("Test")->Make();
    }

    static void Call(SceneObject& object, std::string_view method, engine::Value value = {}) {
        // Looks at the first component alone, so the one to be called has to come first in the
        // text given to Make.
        engine::Component& component = *object.Components().front();
        engine::WiredCall call{&component, nullptr, 0, value};
        // FindMethod also fills in call.offset, so this has to come before the call is made.
        call.method = component.GetType().FindMethod(method, call.offset);
        call({});
    }

    // Declared before the world and therefore destroyed after it.
    TemporaryFolder folder;
    engine::World world;
};

TEST_F(SceneEventsTest, FollowTheLifeOfTheirObject) {
    SceneObject& made = Make(
        "  + OnAwakeEvent onAwake ear.Hear awake\n"
        "  + OnStartEvent onStart ear.Hear start\n"
        "  + OnEnableEvent onEnable ear.Hear on\n"
        "  + OnDisableEvent onDisable ear.Hear off\n"
        "  + OnUpdateEvent onUpdate ear.Hear step\n");
    // No start yet: it comes with the first step, ahead of that step's update.
    EXPECT_THAT(Ear::Heard(), ElementsAre("awake", "on"));
    world.Steps(2);
    EXPECT_THAT(Ear::Heard(), ElementsAre("start", "step", "step"));
    made.SetActive(false);
    made.SetActive(true);
    EXPECT_THAT(Ear::Heard(), ElementsAre("off", "on"));
}

TEST_F(SceneEventsTest, HandOnWhatHappensToTheApplication) {
    Make("  + OnApplicationEvents onApplicationFocus ear.Hear, onApplicationPause ear.Hear\n");
    world.SetFocused(false);
    world.SetPaused(true);
    EXPECT_THAT(Ear::Heard(), ElementsAre("no", "yes"));
}

TEST_F(SceneEventsTest, EachStartOfADelayCounts) {
    SceneObject& made = Make("  + OnDelayEvent delay 0.1, afterDelay ear.Hear late\n");
    // At 60 steps a second, 0.1 seconds are six steps. The call comes after step 3, yet late is
    // heard at step 6 and not at step 9, and the 60 steps that follow bring no second one.
    world.Steps(3);
    Call(made, "StartTimer");
    world.Steps(2);
    EXPECT_THAT(Ear::Heard(), IsEmpty());
    world.Step();
    EXPECT_THAT(Ear::Heard(), ElementsAre("late"));
    world.Steps(60);
    EXPECT_THAT(Ear::Heard(), ElementsAre("late"));
}

TEST_F(SceneEventsTest, AreCalledByClips) {
    SceneObject& made = Make(
        "  + AnimationEvents\n    sceneEvents\n      - ear.Hear first\n      - ear.Hear second\n");
    // Events are counted from 0, so 1 is the second of the two, while 2 lies past the end and
    // calls nothing.
    Call(made, "InvokeVoidEvent", std::int64_t(1));
    Call(made, "InvokeVoidEvent", std::int64_t(2));
    EXPECT_THAT(Ear::Heard(), ElementsAre("second"));
}

TEST_F(SceneEventsTest, AskAConditionEachTime) {
    SceneObject& made = Make(
        "  + OnEnableWithConditionEvent condition Sunny, onEnable ear.Hear\n"
        "  + OnEnableWithConditionEvent condition Sunny, onEnable ear.Hear, onlyIfTrue no\n");
    // Sunny says no. The first component keeps silent on a no, and the second, with onlyIfTrue
    // switched off, passes it on.
    EXPECT_THAT(Ear::Heard(), ElementsAre("no"));
    made.SetActive(false);
    Sunny::shines = true;
    made.SetActive(true);
    EXPECT_THAT(Ear::Heard(), ElementsAre("yes", "yes"));
}

TEST_F(SceneEventsTest, TurnAYesIntoANo) {
    SceneObject& made = Make("  + OnBoolEvent sceneEvent ear.Hear\n");
    Call(made, "InvokeBoolEvent", true);
    Call(made, "InvokeReversBoolEvent", true);
    EXPECT_THAT(Ear::Heard(), ElementsAre("yes", "no"));
}

TEST_F(SceneEventsTest, FollowATogglesState) {
    SceneObject& made = Make(
        "  + Toggle on\n"
        "  + ToggleEvents _onToggleOn ear.Hear on, _onToggleOff ear.Hear off\n");
    EXPECT_THAT(Ear::Heard(), ElementsAre("on"));
    made.Get<engine::Toggle>()->SetOn(false);
    // The toggle is off already, so this second call is not reported.
    made.Get<engine::Toggle>()->SetOn(false);
    EXPECT_THAT(Ear::Heard(), ElementsAre("off"));
}

TEST_F(SceneEventsTest, SendMessagesToObjectsKnownByName) {
    SceneObject& made =
        Make("  + SendMessageHelper targetName inner, objecValueName test, methodName HearOf\n");
    // The new object hangs below ear and is given no component with HearOf. A message to it alone
    // is lost, but one sent upwards reaches its parent ear.
    world.Create("inner", world.Find("ear"));
    Call(made, "FindAndSendMessage");
    EXPECT_THAT(Ear::Heard(), IsEmpty());
    Call(made, "FindAndSendMessageUpwards");
    EXPECT_THAT(Ear::Heard(), ElementsAre("test"));
}

TEST_F(SceneEventsTest, TellTheCodeThatMadeTheScene) {
    SceneObject& made = Make("  + CallbackEvent\n");
    int calls = 0;
    made.Get<CallbackEvent>()->AddListener([&] { ++calls; });
    Call(made, "Invoke");
    EXPECT_EQ(calls, 1);
}

TEST_F(SceneEventsTest, LightsOfAGarlandTakeTurns) {
    SceneObject& garland = Make(
        "  + GarlandAnimation\n    GarlandData\n"
        "      - GarlandObjects red, ColorShowSeconds 0, ColorFadeSeconds 0\n"
        "      - GarlandObjects blue, ColorShowSeconds 1, ColorFadeSeconds 0\n"
        "  red: SpriteRenderer star\n  blue: SpriteRenderer star\n");
    auto light = [&garland](std::string_view name) {
        return garland.Child(name)->Get<engine::SpriteRenderer>()->colour.a;
    };
    EXPECT_EQ(light("red"), 1);
    EXPECT_EQ(light("blue"), 0);
    world.Steps(90);  // one second of red, half a second in which blue comes up
    EXPECT_EQ(light("red"), 0);
    EXPECT_THAT(light("blue"), testing::AllOf(testing::Gt(0), testing::Lt(1)));
    // Switching off and on begins the round anew with red, however far blue had come.
    garland.SetActive(false);
    garland.SetActive(true);
    EXPECT_EQ(light("red"), 1);
    EXPECT_EQ(light("blue"), 0);
}

TEST_F(SceneEventsTest, ObjectsOfOtherParkScenesAreHidden) {
    SceneObject& scene = Make(
        "  + CurrentSceneComponent\n    datas\n"
        "      - sceneName VelmScene, gameObject fountain\n"
        "      - sceneName Island, gameObject fountain\n"
        "      - sceneName Island, gameObject palm\n"
        "  fountain: off\n  palm: scale 1\n");
    // The fountain starts off and is listed twice: its one matching entry switches it on, and the
    // Island entry after it does not hide it again. The palm starts on, but has an Island entry
    // alone.
    EXPECT_TRUE(scene.Child("fountain")->IsActive());
    EXPECT_FALSE(scene.Child("palm")->IsActive());
}

}  // namespace core
