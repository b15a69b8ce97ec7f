#include "game/characters/guest_popup_view.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/tutorial_api.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/help_page.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "game/uikit/motions/caction.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"

namespace game {

using CafeDefine::CustomerType;

namespace {

void ExplainFirst(CustomerType type) {
  using wire::SymbolDefine::HelpCategory;
  const bool is_vip = type == CustomerType::VIP;
  const auto lesson = is_vip ? AchievedTutorial::CareGuest : AchievedTutorial::ServeSpecialCustomer;
  if (GameDataInfo::Inst().Tutorial->IsAchieved(lesson)) return;
  const HelpCategory help = is_vip ? HelpCategory::IsVipCustomer : HelpCategory::IsSpecialCustomer;
  TutorialApi::Achieve(lesson, [help] {
    CafeEventController::Inst().SetEvent([help](auto didEnd) { OpenHelp(help, didEnd); }, true);
  });
}

}  // namespace

void GuestPopupView::Describe(Description& d) {
  d.Fields<&GuestPopupView::Panel_, &GuestPopupView::CharaTex_, &GuestPopupView::Label_>();
}
COMPONENT(GuestPopupView)

void GuestPopupView::Create(Component& guest, CustomerType type, const std::string& name,
                            uint64_t characterId, std::function<void()> didEnd) {
  const bool is_vip = type == CustomerType::VIP;
  auto& banner =
      *InstantiateAs<GuestPopupView>(is_vip ? "Cafe/Effect/UI_GuestVip" : "Cafe/Effect/UI_GuestSpecial");
  banner.Label_->SetMarkup(false);
  banner.Label_->SetText(name);
  banner.CharaTex_->CreateTexture(CharacterLook::Customer(type, characterId));
  CueSoundManager::Instance().PlaySE(is_vip ? E_SE_Cafe::VIP_ComingToStore : E_SE_Cafe::Guest_ComingToStore);
  banner.Start(banner.Show(type, std::move(didEnd)));
  banner.Start([&banner, guest = Ref<Component>(guest)]() -> Routine {
    co_await Until([guest] { return !guest; });
    banner.object().Destroy();
  });
}

Routine GuestPopupView::Show(CustomerType type, std::function<void()> didEnd) {
  Object* panel = Panel_.get();
  const auto play = CAction::Sequence::Create(
      {CAction::Scale::Create(panel, 1, {}, {0.7f, 0.7f, 0.7f}, Easing::ElasticOut), CAction::Wait::Create(1),
       CAction::MoveLocalPlus::Create(panel, 0.3f, {-1000, 0, 0}, Easing::SineIn)});
  while (play->Apply(TheClock().Delta()) < 0) co_await NextFrame();
  ExplainFirst(type);
  object().Destroy();
  didEnd();
}

}  // namespace game
