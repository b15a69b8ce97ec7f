/*
 * Shows a short banner when a special or VIP guest comes to the café. Create builds the banner,
 * fills it in, plays the sound and starts two routines on it. One is Show, which animates the
 * panel, removes the banner and calls didEnd. The other waits for the guest's own object to go and
 * then removes the banner.
 */
#include "game/orders/guest_popup_view.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/characters/ui_part_anim_texture.h"
#include "game/startup/cue_sound_manager.h"
#include "game/uikit/caction.h"
#include "game/uikit/ui_panel_extension.h"

namespace game {

using CafeDefine::CustomerType;

void GuestPopupView::Describe(Description& d) {
  d.Fields<&GuestPopupView::Panel_, &GuestPopupView::CharaTex_, &GuestPopupView::Label_>();
}
COMPONENT(GuestPopupView)

void GuestPopupView::Create(Component& guest, CustomerType type, const std::string& name,
                            uint64_t characterId, std::function<void()> didEnd) {
  // Every type other than VIP gets the layout and the sound of a special guest.
  const bool is_vip = type == CustomerType::VIP;
  auto& banner =
      *InstantiateAs<GuestPopupView>(is_vip ? "Cafe/Effect/UI_GuestVip" : "Cafe/Effect/UI_GuestSpecial");
  // Markup goes off first, so that square brackets in a name are shown as they are.
  banner.Label_->SetMarkup(false);
  banner.Label_->SetText(name);
  banner.CharaTex_->CreateTexture(CharacterLook::Customer(type, characterId));
  CueSoundManager::Instance().PlaySE(is_vip ? E_SE_Cafe::VIP_ComingToStore : E_SE_Cafe::Guest_ComingToStore);
  banner.Start(banner.Show(std::move(didEnd)));
  banner.Start([&banner, guest = Ref<Component>(guest)]() -> Routine {
    co_await Until([guest] { return !guest; });
    banner.object().Destroy();
  });
}

Routine GuestPopupView::Show(std::function<void()> didEnd) {
  Object* panel = Panel_.get();
  // The steps run one after another: one second of growing, one of rest, 0.3 of sliding left,
  // about 2.3 seconds in all.
  const auto play = CAction::Sequence::Create(
      {CAction::Scale::Create(panel, 1, {}, {0.7f, 0.7f, 0.7f}, Easing::ElasticOut), CAction::Wait::Create(1),
       CAction::MoveLocalPlus::Create(panel, 0.3f, {-1000, 0, 0}, Easing::SineIn)});
  while (play->Apply(TheClock().Delta()) < 0) co_await NextFrame();
  object().Destroy();
  // Called without a test for empty, so callers must pass a real function.
  didEnd();
}

}  // namespace game
