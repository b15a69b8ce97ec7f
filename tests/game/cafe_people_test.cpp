// People on the café's map.

#include <fmt/format.h>

#include <cstdint>
#include <memory>
#include <optional>

#include "game/characters/cafe_character_emotion.h"
#include "game/characters/cafe_clerk.h"
#include "game/characters/character_creator.h"
#include "tests/game/cafe_screen_test.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

class CafePeopleTest : public CafeScreenTest {
 protected:
  // Hides the base class's `Add()` for furniture, which therefore has to be called as
  // `CafeScreenTest::Add()`. It needs the "People" object, so `Show()` must come first.
  CafeCharacter& Add(state::Point square) {
    auto& body = *InstantiateAs<CafeCharacter>("characters/CafeCharacter", TheWorld().Find("People"));
    body.Init(map->Plan(), square);
    CharacterFigure& looks = body.Looks();
    looks.Init(CharacterLook::Clerk(100));
    // Pictures of a figure take a while to arrive, so this waits for the standing pose and not for
    // a fixed number of frames.
    StepUntil([&] { return looks.NowAction() == CharacterActions::ActionName::Stand; });
    Steps(30);  // until the pictures are on the screen
    return body;
  }
};

TEST_F(CafePeopleTest, ATouchedClerkFinishesBeingHappyBeforeWalkingOn) {
  Show();
  CafeCharacter& body = Add({2, 2});
  auto& clerk = body.object().Add<CafeClerk>();
  // Empty while the walk is still going on, so the test can tell an unfinished walk from one that
  // ended without arriving.
  std::optional<bool> has_arrived;
  clerk.Start([&]() -> Routine {
    has_arrived = co_await body.WalkTo({20, 20});  // this place can't be reached
    body.Looks().PlayAction(CharacterActions::ActionName::Waiting);
  });
  // Lets the walk begin, so that the touch interrupts it.
  Steps(3);
  clerk.PlayTouchReaction({});
  ASSERT_TRUE(body.IsPaused());
  StepUntil([&] { return !body.IsPaused(); });
  EXPECT_FALSE(body.Emotion().object().IsActive()) << "the bubble disappears with the reaction";
  // The paused walk must go on after the reaction and come to its end; the result is false because
  // the goal is out of reach.
  StepUntil([&] { return has_arrived.has_value(); });
  EXPECT_FALSE(*has_arrived);
}

TEST_F(CafePeopleTest, TheArmsOfAChairCoverOnlyItsGuest) {
  constexpr state::Point kChair{3, 3};
  const state::PieceId chair = CafeScreenTest::Add(201, kChair);
  Show();
  CafeCharacter& body = Add(kChair);
  const Sprite& arms =
      *TheWorld().Find(fmt::format("Furniture_{:06}", chair))->Find("OverParts")->Get<Sprite>();
  // A greater depth is drawn in front. While the guest is seated, the arms cover the body; after
  // getting up, the body must come before the arms.
  EXPECT_LT(body.RendererDepth(), arms.depth());
  const state::Point before = wire::rules::InFrontOf(kChair, state::Direction::Bottom);
  body.Start(body.Walk({before}));
  // Long enough to get up but not to reach the next square. The depth must therefore follow the
  // pose and not only the square, which is still that of the chair.
  Steps(20);
  Picture("cafe_armchair");
  ASSERT_EQ(body.Square(), kChair) << "the customer has only just got up";
  EXPECT_GT(body.RendererDepth(), arms.depth());
}

TEST_F(CafePeopleTest, ACardMayBorrowThePictureOfAnother) {
  constexpr uint64_t kCard = 7, kBorrowed = 300;
  // Card 7 names picture 300 as its own, so the clerk made from card 7 must fetch the picture of
  // 300.
  state::master::Set<wire::Card>({{._id = kCard, ._character_asset_id = kBorrowed}});
  Show();
  AssetBundles::CacheClear();
  const auto is_fetched = [picture = FigureBundles::GetBaseAssetName(
                               CharacterLook::Clerk(kBorrowed), CharacterActions::CharacterAngle::Down)] {
    return TheAssetBundles().IsDownloaded(picture, ArtKinds::AssetType::CharacterModel);
  };
  // Without this check the wait at the end would prove nothing, since the picture might still be
  // there from before.
  ASSERT_FALSE(is_fetched());
  CharacterCreator creator(*TheWorld().Find("People"), map->Plan(),
                           std::make_shared<state::CafeVisits>(map->Plan()), {});
  creator.AddClerk({2, 2}, kCard, {});
  StepUntil(is_fetched);
}

}  // namespace
}  // namespace game
