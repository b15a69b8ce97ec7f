#include "game/characters/cafe_passer.h"

#include <vector>

#include "engine/object/description.h"
#include "game/characters/cafe_character.h"

namespace game {

COMPONENT(CafePasser)

Routine CafePasser::Walk(state::Passer passer) {
  CafeCharacter& body = *Get<CafeCharacter>();
  co_await body.Looks().Init(CharacterLook::Customer(state::CustomerType::Passer, passer.character_asset_id));
  for (auto step = passer.way.begin(); step != passer.way.end();) {
    // Walk one stretch at a time: either in sight or out of sight.
    std::vector<state::Point> way;
    const bool is_hidden = step->is_hidden;
    for (; step != passer.way.end() && step->is_hidden == is_hidden; ++step) way.push_back(step->square);
    body.SetVisible(!is_hidden);
    co_await body.Walk(std::move(way));
  }
  object().Destroy();
}

}  // namespace game
