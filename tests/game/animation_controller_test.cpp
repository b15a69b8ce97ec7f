/*
 * Plays a small layout in which an AnimationController runs two steps on the animators A and B,
 * and checks what it tells, when it ends and what becomes of its object. The callbacks named in
 * the layout reach Story, whose list the tests read after some frames. B stays in Grow until the
 * parameter Enough lets it go to Rest, which ends the effect.
 */
#include "game/uikit/animation_controller.h"

#include <string>
#include <vector>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

using testing::ElementsAre;

// Records the calls of the effect.
class Story : public Component {
 public:
  // Registers the method under the name that the layout's callbacks use.
  static void Describe(Description& d) { d.Handler("OnTell", &Story::OnTell); }
  void OnTell(std::string word) { told.push_back(word); }

  // Static, so the words can still be read once the effect has destroyed its object; the fixture
  // empties it before each test.
  static inline std::vector<std::string> told;
};
COMPONENT(Story)

class AnimationControllerTest : public KitTest {
 protected:
  AnimationControllerTest() { Story::told.clear(); }

  // Two animations of half a second each; the second starts 0.2 seconds after the first.
  static AnimationController& Play(const std::string& how) {
    engine::AddLayout("Test/Effect", "<object><Story/><AnimationController " + how + R"_(>
        <CallList NextAnimator="#A" FirstCallback="OnTell(never)" Callback="OnTell(a)"/>
        <CallList NextAnimator="#B" StartWait="0.2" StartStateName="Grow" EndAnimationName="Rest"
                  FirstCallback="OnTell(b)" Callback="OnTell(end)"/>
      </AnimationController>
      <object name="A"><animator><state name="Turn" time="0.5"/></animator></object>
      <object name="B"><animator start="Rest">
        <state name="Rest" time="0"/>
        <state name="Grow" time="0.5"><move of="#this" scale="0:1 0.5:2"/></state>
        <go from="Grow" to="Rest" when="Enough"/>
      </animator></object></object>)_");
    return *engine::InstantiateAs<AnimationController>("Test/Effect");
  }
};

TEST_F(AnimationControllerTest, PlaysItsStepsInOrderAndDisappears) {
  // Refs rather than plain references, as the effect destroys its own object.
  const Ref<AnimationController> effect = Play("SelfObjectDestroy=\"yes\"");
  const Ref<Object> object = effect->object();
  Wait(20);
  EXPECT_TRUE(Story::told.empty());
  Wait(16);
  EXPECT_THAT(Story::told, ElementsAre("a", "b"));
  Wait(60);
  EXPECT_EQ(object->Find("B")->scale().x, 2);  // it keeps its size until the animation is restarted
  effect->SetParameter("Enough");
  Wait(3);
  EXPECT_THAT(Story::told, ElementsAre("a", "b", "end"));
  EXPECT_FALSE(object);
}

TEST_F(AnimationControllerTest, CanBePausedAndRestarted) {
  AnimationController& effect = Play("isLoop=\"yes\" isAnimationEndPassive=\"yes\"");
  int ends = 0;
  // The routine awaits one end, so ends stays 1 over both rounds.
  Object::Make("Spectator").Add<Story>().Start([&]() -> Routine {
    co_await effect.Ended();
    ++ends;
  });
  effect.SetPaused(true);
  Wait(60);
  EXPECT_TRUE(Story::told.empty());
  effect.SetPaused(false);
  for (int round = 0; round < 2; ++round) {
    // The effect switched its object off at the end of the round before, and switching it on plays
    // it anew. In the first round it is still on.
    effect.object().SetActive(true);
    Wait(70);
    effect.SetParameter("Enough");
    Wait(3);
    EXPECT_FALSE(effect.object().IsActive());
  }
  EXPECT_EQ(ends, 1);
  EXPECT_THAT(Story::told, ElementsAre("a", "b", "end", "a", "b", "end"));
}

}  // namespace
}  // namespace game
