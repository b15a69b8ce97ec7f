// Changes to the avatar before they are sent to the server.

#include <cstdint>
#include <vector>

#include "state/player/avatar_draft.h"
#include "tests/state/things.h"

namespace state {
namespace {

using testing::ElementsAre;

// These are the slots that _equipable_type distinguishes.
constexpr int kClothes = 0, kHair = 5;
constexpr uint64_t kBobBrown = 501, kBobSky = 502, kTailBrown = 511, kTailSky = 512, kCapBrown = 521;
constexpr uint64_t kApron = 601, kCoat = 602;

class AvatarLooksTest : public ThingsTest {
 protected:
  AvatarLooksTest() {
    const auto costume = [](uint64_t id, int slot, int shape, int colour) {
      return wire::AvatarCostume{._id = id,
                                 ._equipable_type = slot,
                                 ._equipable_sort_priority = shape,
                                 ._avatar_costume_color_id = colour};
    };
    // There are three hair shapes. The first two come in colours 1 and 5 and the cap only in 1,
    // which gives the tests a shape with the chosen colour and one without it.
    master::Set<wire::AvatarCostume>({costume(kBobBrown, kHair, 1, 1), costume(kBobSky, kHair, 1, 5),
                                      costume(kTailBrown, kHair, 2, 1), costume(kTailSky, kHair, 2, 5),
                                      costume(kCapBrown, kHair, 3, 1), costume(kApron, kClothes, 0, 1),
                                      costume(kCoat, kClothes, 0, 1)});
    auto& avatar = *ThePlayer().avatar;
    // The avatar begins with the apron and the sky bob, and the tests compare against these two.
    avatar.UpdateParts(
        ListOf<wire::UserEquipAvatarCostume>({{1, 1, kClothes, kApron}, {2, 1, kHair, kBobSky}}));
    // Among the owned parts only the coat is marked as new.
    avatar.UpdateHasParts(ListOf<wire::UserAvatarCostume>({{1, kBobBrown, false},
                                                           {2, kBobSky, false},
                                                           {3, kTailSky, false},
                                                           {4, kCapBrown, false},
                                                           {5, kApron, false},
                                                           {6, kCoat, true}}));
    // The draft is constructed before this body runs, so it has to take over the parts that were
    // just set.
    looks_.Revert();
  }
  static const wire::AvatarCostume& Costume(uint64_t id) { return *master::Find<wire::AvatarCostume>(id); }
  // Keeps the order of the parts, which the tests check along with the ids.
  static std::vector<uint64_t> Ids(const AvatarDraft::Worn& parts) {
    std::vector<uint64_t> ids;
    for (const auto& part : parts) ids.push_back(uint64_t{part->_avatar_costume_id});
    return ids;
  }
  AvatarDraft looks_;
};

TEST_F(AvatarLooksTest, AnotherShapeKeepsTheChosenColour) {
  EXPECT_EQ(AvatarDraft::ShapesOf(kHair).size(), 3u);
  // The brown tail is asked for, but colour 5 is worn, so the draft picks 512 instead of 511. The
  // cap below has no such colour and is worn as given.
  looks_.WearShape(Costume(kTailBrown));
  EXPECT_EQ(looks_.WornIn(kHair), kTailSky);
  looks_.WearShape(Costume(kCapBrown));
  EXPECT_EQ(looks_.WornIn(kHair), kCapBrown) << "this cap has only one colour";
}

TEST_F(AvatarLooksTest, OnlyChangesAreSent) {
  EXPECT_FALSE(looks_.IsModified());
  looks_.Wear(Costume(kCoat));
  EXPECT_THAT(Ids(looks_.ChangedParts()), ElementsAre(kCoat));
  // All parts include the unchanged hair, with the clothes first.
  EXPECT_THAT(Ids(looks_.AllParts()), ElementsAre(kCoat, kBobSky));
  EXPECT_EQ(ThePlayer().avatar->Clothes()->_avatar_costume_id, kApron)
      << "the café's avatar keeps its clothes until they are saved";
  // Going back to the saved clothes leaves nothing to send, yet the draft still counts as
  // modified. Only Revert clears that here, so the two questions can't replace each other.
  looks_.Wear(Costume(kApron));
  EXPECT_TRUE(looks_.IsModified());
  EXPECT_THAT(looks_.ChangedParts(), ElementsAre());
  looks_.Wear(Costume(kTailBrown));
  looks_.Revert();
  EXPECT_EQ(looks_.WornIn(kHair), kBobSky);
  EXPECT_FALSE(looks_.IsModified());
}

TEST_F(AvatarLooksTest, NewClothesAreMarkedOnce) {
  const wire::UserAvatarCostume apron{5, kApron, false}, coat{6, kCoat, true};
  EXPECT_TRUE(looks_.IsNew(coat));
  // The coat is selected twice but must be listed once, and the apron not at all. The record
  // itself still says that the coat is new, so the draft has to remember what was seen.
  for (const auto& owned : {apron, coat, coat}) looks_.SelectClothes(owned);
  EXPECT_FALSE(looks_.IsNew(coat)) << "the mark doesn't come back when the page is turned";
  EXPECT_THAT(looks_.SeenNew(), ElementsAre(kCoat));
  // After saving, the list is empty, so the same mark isn't reported again.
  looks_.Saved();
  EXPECT_THAT(looks_.SeenNew(), ElementsAre());
}

}  // namespace
}  // namespace state
