// Cafés to look at, in build/pictures/.

#include "engine/draw/camera.h"
#include "game/cafe/map/cafe_camera_controller.h"
#include "tests/game/cafe_screen_test.h"

namespace game {
namespace {

class CafePicturesTest : public CafeScreenTest {};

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

}  // namespace
}  // namespace game
