#include "game/cafe/cafe_view.h"

#include "engine/object/description.h"
#include "game/cafe/cafe_cooking_controller.h"
#include "game/story/adventure_creator.h"
#include "game/uikit/answers.h"
#include "state/cafe/cafe_map_info.h"
#include "state/common/server_time.h"
#include "state/tables/master.h"
#include "wire/structures/master_stories.h"

namespace game {

void CafeView::Describe(Description& d) {
  d.Fields<&CafeView::MainController_, &CafeView::MapController_, &CafeView::Characters_>();
}
COMPONENT(CafeView)

void CafeView::Init(CafeCookingController& cookingCtrl, std::function<void()> didInitFinish) {
  CookingCtrl_ = cookingCtrl;
  ToutchBlockTime_ = DateTimeNow();
  const bool is_home = MapController_->IsHome();
  MainController_->Init(is_home ? UIMainMenuModel::Button::Cafe : UIMainMenuModel::Button::Friend);
  if (!is_home) MainController_->HeaderView().SetBackButton(false);
  MapController_->DidSelectOther.Add(Bind(this, &CafeView::OnSelectOther));
  MapController_->DidLackHelpPoints.Add(UIMainMenuHeaderView::OnBuyHelpStaminaStatic);
  MapController_->Init(Guard(this, [this, didInitFinish] {
    CookingCtrl_->Init(*MapController_);
    Characters_->Init(MapController_->MapInfo());
    Characters_->DeployClerk();
    didInitFinish();
  }));
}

void CafeView::OnSelectOther(uint32_t uniqueIndex) {
  using CafeDefine::FurnitureCategory;
  const base::DateTime now = DateTimeNow();
  const auto item = MapController_->MapInfo().GetFurnitureLayout(uniqueIndex);
  if (!item || now - ToutchBlockTime_ < base::Span::WholeSeconds(1)) return;
  if (item->Category == FurnitureCategory::Stove) {
    CookingCtrl_->AddCooking(*item);
  } else if (item->Category == FurnitureCategory::CateringTable) {
    CookingCtrl_->AddCuisine(item);
  } else {
    return;
  }
  ToutchBlockTime_ = now;
}

void CafeView::PlayTouchReaction(uint64_t cardId, bool isUpIntimacy, int intimacyLv) {
  Characters_->PlayTouchReaction(cardId, isUpIntimacy, intimacyLv, Guard(this, [this, cardId, intimacyLv] {
                                   if (intimacyLv > 0) Start(OfferCardStory(cardId, intimacyLv));
                                 }));
}

Routine CafeView::OfferCardStory(uint64_t cardId, int intimacyLv) {
  using wire::CardAdventure;
  const auto* story = master::First(&CardAdventure::_card_id, cardId, &CardAdventure::_card_level,
                                    static_cast<uint64_t>(intimacyLv));
  if (!story || story->_adventure_id == 0 || !AdventureCreator::Create) co_return;
  const uint64_t id = story->_adventure_id;
  UIDialog_YesNo& question = UIDialog_YesNo::Open(
      "親密度が上がり\nストーリーが開放されました。今すぐ読みますか？\n※キャラ詳細からいつでも\n読むことが可"
      "能です。",
      false);
  question.ShowGrayBg();
  if (co_await Answer(question)) AdventureCreator::Create(id, {});
}

}  // namespace game
