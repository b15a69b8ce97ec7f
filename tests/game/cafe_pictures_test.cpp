// Cafés to look at, in build/pictures/.

#include <fmt/format.h>

#include "tests/game/cafe_screen_test.h"

namespace game {
namespace {

class CafePicturesTest : public CafeScreenTest {
 protected:
  static void SetUpTestSuite() { Open(640, 1136); }
};

TEST_F(CafePicturesTest, ATableWithFourChairs) {
  Add(107, {2, 2});
  Add(201, {1, 2}, Direction::Left);
  Add(201, {4, 2}, Direction::Right);
  Add(202, {2, 1}, Direction::Top);
  Add(202, {3, 3}, Direction::Bottom);
  Add(601, {4, 4});
  Add(501, {5, 5});
  Add(301, {5, 0});
  Add(3, {1, 5});
  Add(806, {6, 2}, Direction::Right);
  Add(807, {3, 6}, Direction::Top);
  Show();
  Picture("cafe_6x6");
}

TEST_F(CafePicturesTest, TheFullestCafe) {
  FillCafe();
  Show();
  for (const auto& item : map->MapInfo().GetFurnitureLayoutList(CafeDefine::FurnitureCategory::Table))
    map->SetFurnitureCuisine(item->ClientUniqueId, 1002 + item->ClientUniqueId % 20);
  for (const float size : {0.5f, 1.3f, 2.0f}) {
    for (float off = 1; std::abs(off) > 0.01f; off = map->CameraCtrl().CameraOrthographicSize() - size) {
      TheInput().FeedWheel(5 * off);
      ASSERT_TRUE(app->Step());
    }
    Picture(fmt::format("cafe_10x10_{}", size));
  }
}

}  // namespace
}  // namespace game
