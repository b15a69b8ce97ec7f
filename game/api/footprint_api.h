#pragma once
// Visits to the player's café.

#include <memory>
#include <optional>
#include <vector>

#include "game/api/api_base.h"
#include "wire/symbols.h"

namespace state {
struct OtherPlayer;
}
namespace game {

struct Footprint {
  base::DateTime time;
  wire::FootprintKind deed;
  std::shared_ptr<state::OtherPlayer> visitor;
};

namespace FootprintApi {

using namespace api;

// Newest first.
OutcomeOf<std::optional<std::vector<Footprint>>> GetList(Cup cup);

}  // namespace FootprintApi
}  // namespace game
