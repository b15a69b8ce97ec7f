#pragma once
// Visits to the player's café.

#include <optional>
#include <vector>

#include "game/api/api_base.h"
#include "wire/symbols.h"

namespace state {
struct PlayerData;
}
namespace game {

struct Footprint {
  base::DateTime time;
  wire::SymbolDefine::Footprint deed;
  std::shared_ptr<state::PlayerData> visitor;
};

namespace FootprintApi {

using namespace api;

// Newest first.
OutcomeOf<std::optional<std::vector<Footprint>>> GetList(Cup cup);

}  // namespace FootprintApi
}  // namespace game
