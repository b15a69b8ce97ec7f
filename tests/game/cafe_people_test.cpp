// People on the café's map.

#include "game/characters/cafe_character_emotion.h"
#include "game/characters/cafe_clerk.h"
#include "tests/game/cafe_screen_test.h"

namespace game {
namespace {

class CafePeopleTest : public CafeScreenTest {
 protected:
  CafeCharacterBase& Add(state::Point square) {
    auto& body = *InstantiateAs<CafeCharacterBase>("characters/Character_{0}", &map->object());
    body.Init(map->MapInfo(), square);
    body.Looks().Init(CharacterLook::Clerk(100));
    return body;
  }
};

TEST_F(CafePeopleTest, AClerkTouchedOnHisSearchForAWayIsHappyToTheEndAndGoesOn) {
  Show();
  CafeCharacterBase& body = Add({2, 2});
  StepUntil([&] { return body.Looks().NowAction() == PartAnimationDefine::ActionName::Stand; });
  auto& clerk = body.object().Add<CafeClerk>();
  std::optional<bool> has_arrived;
  clerk.Start([&]() -> Routine {
    has_arrived = co_await body.WalkTo({20, 20});  // nobody gets there
    body.Looks().PlayAction(PartAnimationDefine::ActionName::Waiting);
  });
  Steps(3);
  clerk.PlayTouchReaction({});
  ASSERT_TRUE(body.IsHeld());
  StepUntil([&] { return !body.IsHeld(); });
  EXPECT_FALSE(body.Emotion().object().IsActive()) << "his bubble goes at the end";
  StepUntil([&] { return has_arrived.has_value(); });
  EXPECT_FALSE(*has_arrived);
}

}  // namespace
}  // namespace game
