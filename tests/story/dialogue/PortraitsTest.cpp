#include <gtest/gtest.h>

#include "engine/motion/Animator.h"
#include "story/dialogue/DialogueObject.h"
#include "tests/engine/canvas/Easel.h"

namespace story {

class PortraitsTest : public testing::Test, protected engine::Easel {};

TEST_F(PortraitsTest, HaveAPictureBehindThemThatChangesAlone) {
    const std::string part =
        ": size 10\n"
        "    + TweenDialogueGameObject body body, face face, activeDialoguePosition 30 0\n"
        "    body: Image \"\"\n"
        "    face: Image \"\"\n";
    engine::SceneObject& portrait = Make(
        "portrait: Canvas\n"
        "  + MultiSpriteDialogueGameObject defaultDialougeGameObject front, "
        "backDialogueGameObject back\n"
        "  back" +
        part + "  front" + part);
    auto& both = portrait.Need<BaseDialogueGameObject>();
    auto face = [&](const char* path) -> std::string {
        return portrait.Child(path)->Get<engine::Image>()->picture;
    };
    both.ChangeCharacterImage(DialogueGameObjectSpriteType::Default, "Nora-happy");
    both.ChangeCharacterImage(DialogueGameObjectSpriteType::BackSprite, "Lamp-off");
    EXPECT_EQ(face("front/face"), "story:nora-happy");
    EXPECT_EQ(face("back/face"), "story:lamp-off");
    both.DoAction(DialogueObjectActionType::MakeActive);
    EXPECT_TRUE(both.IsActionPlaying());
    world.Steps(30);
    EXPECT_FALSE(both.IsActionPlaying());
    EXPECT_EQ(portrait.Child("front")->Position().x, 30);
    EXPECT_EQ(portrait.Child("back")->Position().x, 30);
}

TEST_F(PortraitsTest, CanMoveByThemselves) {
    engine::SceneObject& portrait = Make(
        "portrait: Canvas\n"
        "  + Animator\n"
        "  + SkeletalDialogueGameObject _controller portrait\n");
    portrait.Need<BaseDialogueGameObject>().ChangeCharacterImage(
        DialogueGameObjectSpriteType::Default, "Nora-wink");
    EXPECT_TRUE(portrait.Get<engine::Animator>()->GetBool("Nora-wink"));
}

}  // namespace story
