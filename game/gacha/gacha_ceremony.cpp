/*
 * Plays a draw from the first tap to the last prize. Show runs the stages in order: Prepare resets
 * the objects, Bless plays the goddess's animation, and Reveal shows the prizes one by one with
 * their messages and episodes. The stages share is_tapped_, which OnButtonTap sets and which must
 * be cleared before each stage that waits for a new tap.
 */
#include "game/gacha/gacha_ceremony.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "engine/ui/layouts.h"
#include "game/gacha/episode.h"
#include "game/gacha/gacha_reveal.h"
#include "game/gacha/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/story/screens.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/panel_priority.h"

namespace game {
namespace {

// Rarity 3 is still normal, 4 and above is a rainbow.
bool IsRainbow(const state::GachaPrize& prize) {
  return prize.item.rarity > 3;
}

}  // namespace

COMPONENT(GachaCeremony)

Routine GachaCeremony::Show(std::vector<state::GachaPrize> prizes) {
  Prepare(prizes);
  co_await Until([this] { return is_tapped_; });
  co_await Bless(prizes.size() == 1);
  // Stays on during the whole of Reveal, also between two prizes, when one reveal is destroyed and
  // the next not yet created. It goes off after a skip too, since Reveal then just returns.
  ResultBackground_->SetActive(true);
  object().SetActive(false);
  co_await Reveal(std::move(prizes));
  ResultBackground_->SetActive(false);
}

void GachaCeremony::Prepare(const std::vector<state::GachaPrize>& prizes) {
  is_tapped_ = false;
  object().SetActive(true);
  Arrow_->SetActive(true);
  Glow_->SetActive(true);
  // The same object serves for every draw, so what the last one left visible is hidden first.
  for (Object* later : {&Goddess_->object(), SingleBall_.get(), MultiBall_.get()}) later->SetActive(false);
  PanelPriority::SetHighPriority(*object().GetAbove<Panel>());

  const bool is_golden = std::ranges::any_of(prizes, IsRainbow);
  GoddessSprites_[0]->SetEnabled(!is_golden);
  GoddessSprites_[1]->SetEnabled(is_golden);
  const auto& balls = (prizes.size() == 1 ? SingleBall_ : MultiBall_)->children();
  // The bound on balls covers a draw with more prizes than balls; Reveal shows the others all the
  // same.
  for (size_t i = 0; i < prizes.size() && i < balls.size(); ++i)
    PartOf<Sprite>(*balls[i]).SetPicture(IsRainbow(prizes[i]) ? "BallRainbow" : "BallNormal");
}

void GachaCeremony::OnButtonTap() {
  TheCueSounds().PlaySe(SeCafe::TapGoddess);
  is_tapped_ = true;
}

// The flag stays set after a tap, so one tap also ends the later waits of Bless.
WaitFor GachaCeremony::Reach(float share) {
  return Until([this, share] { return is_tapped_ || Goddess_->Share() > share; });
}

Routine GachaCeremony::Bless(bool is_single) {
  // Forgets the tap that opened the dome; otherwise every Reach below would end at once.
  is_tapped_ = false;
  Arrow_->SetActive(false);
  (is_single ? SingleBall_ : MultiBall_)->SetActive(true);
  Goddess_->object().SetActive(true);

  CueSounds& sounds = TheCueSounds();
  co_await Reach(0.3f);
  Glow_->SetActive(false);  // the goddess hides it now
  // After a tap no new sound starts, while the StopSe calls below still end the one that is
  // playing.
  if (!is_tapped_) sounds.PlaySe(SeCafe::GoddessBless, true);
  co_await Reach(0.4f);
  sounds.StopSe();
  if (!is_tapped_) sounds.PlaySe(SeCafe::GoddessBlessParticle);
  co_await Reach(0.9f);
  sounds.StopSe();
}

Routine GachaCeremony::Reveal(std::vector<state::GachaPrize> prizes) {
  for (const state::GachaPrize& prize : prizes) {
    auto& reveal = *InstantiateAs<GachaReveal>(ResultLayout_, ResultRoot_.get());
    const bool goes_on = co_await reveal.Show(prize);
    // If the player skips, neither the crystal message nor the question about the episode appears
    // for this prize.
    const bool reads = goes_on && co_await TellAbout(prize);
    // Must come before the return and before the episode, so that the reveal is gone in both
    // cases.
    reveal.object().DestroyNow();  // its background disappears with it
    if (!goes_on) co_return;
    if (!reads) continue;
    co_await PlayEpisode(prize.item.id, 1);
    TheCueSounds().Pause();  // the story has started the scene's music again
  }
}

// The crystal window has to be closed before anything else is asked. The question about the
// episode appears just for a new clerk.
RoutineOf<bool> GachaCeremony::TellAbout(state::GachaPrize prize) {
  if (prize.IsCrystal()) co_await Closed(Open(ShowCrystal{prize}));
  co_return prize.IsNewClerk() && co_await AskToReadEpisode();
}

}  // namespace game
