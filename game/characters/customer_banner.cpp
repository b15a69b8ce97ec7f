/*
 * Announces a special customer or a VIP with a banner and a sound, and explains such customers the
 * first time. AnnounceCustomer keeps the banner until its routine ends and waits for the animation
 * before ExplainFirst runs. The help page is only queued, so the announcement doesn't wait for it
 * to be read.
 */
#include "game/characters/customer_banner.h"

#include "engine/draw/label.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/object/temporary.h"
#include "engine/ui/layouts.h"
#include "game/api/tutorial_api.h"
#include "game/figures/portrait.h"
#include "game/frame/cafe_events.h"
#include "game/frame/help_page.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/motion.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"

namespace game {
namespace {

Routine ExplainFirst(bool is_vip) {
  using wire::HelpCategory;
  const auto lesson =
      is_vip ? state::AchievedTutorial::CareGuest : state::AchievedTutorial::ServeSpecialCustomer;
  if (state::ThePlayer().tutorial->IsAchieved(lesson)) co_return;
  const HelpCategory help = is_vip ? HelpCategory::IsVipCustomer : HelpCategory::IsSpecialCustomer;
  // The help is shown only if the lesson could be recorded. Otherwise the next customer of this
  // kind tries again, as long as IsAchieved stays false.
  if (!co_await TutorialApi::Achieve(lesson)) co_return;
  TheCafeEvents().Queue([help]() -> Routine { co_await OpenHelp(help); });
}

}  // namespace

class CustomerBanner : public Component {
 public:
  Routine Show(state::StepOrderPtr order) {
    Label_->SetText(order->customer_name);
    CharacterTexture_->ShowWhole(CharacterLook::Customer(order->type, order->character_id));
    // Starts from nothing, so that the panel grows to 0.7. Growing, resting and sliding out to the
    // left take 2.3 seconds together.
    Panel_->SetScale({});
    co_await Motion(1, ScaleTo(*Panel_, {0.7f, 0.7f, 0.7f}, ease::ElasticOut));
    co_await Seconds(1);
    co_await Motion(0.3f, MoveTo(*Panel_, Panel_->position() - Vec3{1000, 0}, ease::SineIn));
  }

 private:
  FIELDS(Ref<Object>, Panel_);
  FIELDS(Ref<Portrait>, CharacterTexture_);
  FIELDS(Ref<Label>, Label_);
};
COMPONENT(CustomerBanner)

Routine AnnounceCustomer(state::StepOrderPtr order) {
  const bool is_vip = order->IsVip();
  const engine::Temporary<CustomerBanner> banner(InstantiateAs<CustomerBanner>(
      is_vip ? "characters/VipCustomerBanner" : "characters/SpecialCustomerBanner"));
  // Started before the wait, so that the sound accompanies the banner.
  TheCueSounds().PlaySe(is_vip ? SeCafe::VipComingToStore : SeCafe::CustomerComingToStore);
  co_await banner->Show(order);
  co_await ExplainFirst(is_vip);
}

}  // namespace game
