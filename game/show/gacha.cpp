// Free draws, to see each kind of effect.

#include <cstdint>
#include <vector>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/gacha/gacha_ceremony.h"
#include "game/gacha/gacha_staging.h"
#include "game/gacha/screens.h"
#include "game/startup/game_login.h"
#include "game/uikit/windows/answers.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "state/reply/server.h"

namespace game {

class GachaShow : public Component {
 public:
  // What a button asks for. Ten and Plain get the same prizes and differ only in how these are
  // shown.
  enum class Draw { Common, Rare, Ten, Plain };

  static void Describe(Description& d) {
    d.Fields<&GachaShow::Ceremony_, &GachaShow::Staging_, &GachaShow::Buttons_>();
    d.Handlers<&GachaShow::OnDraw>();
  }

  // Drawing needs a server.
  void OnStart() override {
    // Play() begins with a fetch, so without an address the buttons are switched off.
    for (const auto& button : Buttons_) button->SetEnabled(!state::Server::Url().empty());
  }

  void OnDraw(Draw draw) { StartAlone(Play(draw)); }

 private:
  Routine Play(Draw draw) {
    // Awaited first, since everything after it relies on the loaded data.
    co_await GetOrAdd<GameLogin>().FetchGame();        // for the names and the pictures of the prizes
    state::ThePlayer().avatar->TutorialUpdateParts();  // an avatar that wears the clothes
    const auto prizes = PrizesOf(draw);
    if (draw == Draw::Plain) {
      // Shows the staging without the ceremony around it. Each draw makes its own copy and
      // destroys it once the show is over.
      auto& staging = *InstantiateAs<GachaStaging>(Staging_);
      co_await staging.Show(prizes);
      staging.object().Destroy();
    } else {
      // The ceremony, unlike the staging, is one object that all other draws use again.
      co_await Ceremony_->Show(prizes);
      // Only the draw of ten ends with the list of prizes, and the routine lasts until that window
      // is closed.
      if (draw == Draw::Ten) co_await Closed(Open(ShowGachaPrizes{prizes}));
    }
  }

  // The prizes are fixed, not drawn, so each button shows the same thing every time. Common and
  // Rare return a single prize; Ten and Plain both fall through to the full list of ten.
  static std::vector<state::GachaPrize> PrizesOf(Draw draw) {
    // `is_having` marks a prize the player already owns. Three of the ten have it set, a card, a
    // costume and a piece of furniture, so that case is seen for each kind.
    const auto prize = [](state::Wealth kind, uint64_t id, bool is_having = false) {
      return state::GachaPrize{state::GachaItem(static_cast<int32_t>(kind), id), is_having};
    };
    using enum state::Wealth;
    const state::GachaPrize common = prize(Cards, 300), rare = prize(Cards, 1200);
    if (draw == Draw::Common) return {common};
    if (draw == Draw::Rare) return {rare};
    return {common,
            prize(Furnitures, 303),           // a stove
            prize(Furnitures, 4000006),       // a floor
            prize(AvatarCostumes, 60000012),  // a dress
            prize(AvatarCostumes, 50000031),  // a hairstyle
            prize(Cards, 1000, true),         // already there: a crystal
            prize(AvatarCostumes, 60000010, true),
            prize(Furnitures, 605),
            prize(Furnitures, 206, true),
            rare};
  }

  Ref<GachaCeremony> Ceremony_;
  // Copied for each plain draw, never shown itself.
  Template Staging_;
  std::vector<Ref<Button>> Buttons_;
};
COMPONENT(GachaShow)

}  // namespace game
