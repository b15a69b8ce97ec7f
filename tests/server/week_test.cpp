#include "tests/server/world.h"
#include "wire/api/cafe.h"
#include "wire/api/clerk.h"
#include "wire/api/cooking.h"
#include "wire/api/puzzle.h"
#include "wire/api/tray_service.h"
#include "wire/api/user.h"

namespace server {
namespace {

// Somebody who plays by requests alone. He knows no rule: he tries what he would like best, and the server
// says what goes.
class Visitor {
 public:
  explicit Visitor(World& world) : world_(world), phone_(world.NewPlayer()) {
    card_ = phone_.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list[0]->_id;
  }

  void Play(int64_t minutes) {
    phone_.LogIn();
    for (const base::DateTime end = world_.now + base::Span::WholeSeconds(60 * minutes); world_.now < end;) {
      cafe_ = phone_.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
      const int64_t took = Collect() ? 4 : Serve() ? 4 : Cook() ? 9 : Gather() ? 110 : 25;
      world_.Wait(took);
    }
  }
  wire::User Status() {
    phone_.LogIn();
    return *phone_.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data;
  }
  int cooked = 0, plays = 0;

 private:
  template <typename Request>
  bool Works(const Request& request) {
    return phone_.Try(request) == ResponseCode::BaseSuccess;
  }
  bool Collect() {
    return std::ranges::any_of(cafe_->_user_cooking_list, [&](const auto& cooking) {
      return cooking->_cooking_end_time <= world_.now && Works(wire::RequestCookingGet{cooking->_id});
    });
  }
  bool AnyPiece(auto what) {
    return std::ranges::any_of(cafe_->_user_cafe_furniture_list,
                               [&](const auto& piece) { return what(piece->_id); });
  }
  bool Serve() {
    return std::ranges::any_of(cafe_->_user_dish_list, [&](const auto& dish) {
      return dish->_num > 0 && AnyPiece([&](uint64_t counter) {
               return Works(wire::RequestTrayServiceSetFromStock{counter, dish->_dish_id, dish->_num});
             });
    });
  }
  bool Cook() {
    for (auto dish = TestTables().dishes.end(); dish != TestTables().dishes.begin();) {
      const uint64_t id = (*--dish)->_id;
      if (AnyPiece([&](uint64_t stove) { return Works(wire::RequestCookingSet{stove, id}); }))
        return ++cooked;
    }
    return false;
  }
  bool Gather() {
    return Works(wire::RequestPuzzleStart{1, "[]"}) &&
           Works(wire::RequestPuzzleResult{1, 100'000, 1001, 3, card_, "[]", "[]"}) && ++plays;
  }

  World& world_;
  Phone phone_;
  uint64_t card_;
  std::shared_ptr<wire::ResponseCafeLoad> cafe_;
};

TEST(Week, IsPlayedAtTheRealServer) {
  World world;
  Visitor visitor(world);
  for (int day = 0; day < 7; ++day) {
    for (const auto& [minutes, pause] : {std::pair{8, 280}, {10, 420}, {25, 160}, {12, 525}}) {
      visitor.Play(minutes);
      world.Wait(60 * pause);
    }
    const wire::User user = visitor.Status();
    printf("day %d: level %d, %lld coins, %d cookings, %d puzzles\n", day + 1, user._lv,
           static_cast<long long>(user._coin), visitor.cooked, visitor.plays);
  }
}

}  // namespace
}  // namespace server
