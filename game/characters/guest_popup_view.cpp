/*
 * Shows a banner for a guest and after it, once for each kind of guest, an explanation.
 * AnnounceGuest picks the banner and the sound, awaits GuestPopupView::Show, which fills the
 * banner and steps its motion frame by frame, and only then calls ExplainFirst. The player's
 * tutorial state remembers which kinds were explained.
 */
#include "game/characters/guest_popup_view.h"

#include "engine/draw/label.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/tutorial_api.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/help_page.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/motions/caction.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"

namespace game {
namespace {

// Each kind has a lesson of its own, so a player who has read about VIPs still gets the page about
// special guests.
void ExplainFirst(bool is_vip) {
  using wire::SymbolDefine::HelpCategory;
  const auto lesson = is_vip ? AchievedTutorial::CareGuest : AchievedTutorial::ServeSpecialCustomer;
  if (GameDataInfo::Inst().Tutorial->IsAchieved(lesson)) return;
  const HelpCategory help = is_vip ? HelpCategory::IsVipCustomer : HelpCategory::IsSpecialCustomer;
  // The help page is set as an event from the callback of Achieve, not right here, so
  // AnnounceGuest doesn't wait for it.
  TutorialApi::Achieve(lesson, [help] {
    CafeEventController::Inst().SetEvent([help](auto didEnd) { OpenHelp(help, didEnd); }, true);
  });
}

}  // namespace

class GuestPopupView : public Component {
 public:
  Routine Show(StepOrderPtr order) {
    // Markup is off before the name is set, so that characters in a name are shown as they are.
    Label_->SetMarkup(false);
    Label_->SetText(order->CustomerName);
    CharaTex_->CreateTexture(CharacterLook::Customer(order->Type, order->CharacterId));
    Object* panel = Panel_.get();
    // One second of scaling, one of rest and 0.3 of sliding to the left make about 2.3 seconds.
    // The loop below goes on while Apply returns a negative value.
    const auto play = CAction::Sequence::Create(
        {CAction::Scale::Create(panel, 1, {}, {0.7f, 0.7f, 0.7f}, Easing::ElasticOut),
         CAction::Wait::Create(1),
         CAction::MoveLocalPlus::Create(panel, 0.3f, {-1000, 0, 0}, Easing::SineIn)});
    while (play->Apply(TheClock().Delta()) < 0) co_await NextFrame();
  }

 private:
  FIELDS(Ref<Object>, Panel_);
  FIELDS(Ref<UIPartAnimTexture>, CharaTex_);
  FIELDS(Ref<Label>, Label_);
};
COMPONENT(GuestPopupView)

Routine AnnounceGuest(StepOrderPtr order) {
  // Goes with the routine, also when the guest is taken away before.
  struct Banner {
    Ref<GuestPopupView> view;
    ~Banner() {
      // The view can be gone before the routine is, so the Ref is checked first.
      if (view) view->object().Destroy();
    }
  };
  const bool is_vip = order->IsVip();
  const Banner banner{
      InstantiateAs<GuestPopupView>(is_vip ? "Cafe/Effect/UI_GuestVip" : "Cafe/Effect/UI_GuestSpecial")};
  CueSoundManager::Instance().PlaySE(is_vip ? E_SE_Cafe::VIP_ComingToStore : E_SE_Cafe::Guest_ComingToStore);
  co_await banner.view->Show(order);
  ExplainFirst(is_vip);
}

}  // namespace game
