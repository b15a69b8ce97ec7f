// The scene that shows any character from all sides, in every action.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <optional>
#include <string_view>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "engine/ui/text_input.h"
#include "game/debug/screens.h"
#include "game/figures/character_figure.h"
#include "game/figures/portrait.h"
#include "game/frame/the_game.h"
#include "game/uikit/member_names.h"
#include "game/uikit/windows/ok_window.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_passers.h"

namespace game {

using state::CustomerType;

// The values index the search captions in CharacterWindow::Show, so both must keep the same order.
enum class CharacterType { Avatar, Customer, Clerk };

// Finds a character by an id, and shows it. The answer is its look, or nullopt. Avatars are found by a
// costume, customers by their row or their asset, clerks by a card.
struct AskForCharacter {
  static constexpr WindowLayout kLayout{"debug/CharacterWindow"};
  using Answer = std::optional<CharacterLook>;
  CharacterType type = CharacterType::Avatar;
};

// --- the scene ---

// Shows the player's own avatar until another character is chosen.
class FiguresScene : public SceneFor<TestFigures> {
 public:
  using CharacterAngle = CharacterActions::CharacterAngle;
  using ActionName = CharacterActions::ActionName;

  void Show(TestFigures) override;

  // Turns the character, and starts the last action again.
  HANDLER(OnDirection, CharacterAngle angle) {
    // The angle is set first, because OnMotion reads it and restores it after restarting the
    // action.
    Character_->SetAngle(angle);
    OnMotion(motion_);
  }
  HANDLER(OnChangeCharacter, CharacterType type) { Start(Change(type)); }
  // Leaves by restarting the game, so nothing here has to put the former scene back.
  HANDLER(OnBack) { TheGame::Reboot(); }

 private:
  void OnMotion(ActionName action);
  Routine Change(CharacterType type);

  FIELDS(Ref<CharacterFigure>, Character_);
  FIELDS(Ref<Grid>, Grid_);
  // The action last chosen, kept so that turning the character can play it again.
  ActionName motion_ = ActionName::Waiting;
};
COMPONENT(FiguresScene)

void FiguresScene::Show(TestFigures) {
  // Makes one button for each value from None to OpenEye, both included. This relies on the values
  // having no gaps, and an action added after OpenEye needs a new end here.
  for (auto action = ActionName::None; action <= ActionName::OpenEye;
       action = ActionName{static_cast<int>(action) + 1}) {
    Object& item = Instantiate("debug/MotionButton", &Grid_->object());
    item.SetName(fmt::format("Motion_{}", NameOfMember(action)));
    PartOf<Label>(item).SetText(NameOfMember(action));
    PartOf<Button>(item).click.Add(Bind(this, &FiguresScene::OnMotion, action));
  }
  Grid_->Reposition();
  // GetParts gives what the player wears now, so the scene starts with a character before any
  // search.
  Character_->Init(CharacterLook::Avatar(state::ThePlayer().avatar->GetParts()));
}

void FiguresScene::OnMotion(ActionName action) {
  motion_ = action;
  // Read before playing, as an action may turn the character.
  const CharacterAngle angle = Character_->Angle();
  Character_->PlayAction(ActionName::None);  // otherwise a running action would continue
  Character_->PlayAction(action);
  Character_->SetAngle(angle);  // some actions turn to the player
}

// Suspends until the window is answered. Closing it gives nullopt, and then the character on show
// stays.
Routine FiguresScene::Change(CharacterType type) {
  const std::optional<CharacterLook> look = co_await Ask(AskForCharacter{type});
  if (look) Character_->Init(*look);
}

// --- choosing a character ---

namespace {

// The picture of a customer, by the id of either; 0 if there is none.
template <typename Row>
wire::Id<wire::CharacterAsset> AssetOf(uint64_t id) {
  // The row's own id goes first. If 7 is the id of one row and the asset of another, the first one
  // wins; the asset is tried only when no row has the id 7.
  const Row* row = state::master::Find(&Row::_id, id);
  if (!row) row = state::master::Find(&Row::_character_asset_id, id);
  return row ? row->_character_asset_id : 0;
}

// Each kind of customer has a table of its own, so the same number can mean different characters.
// Kinds without a case are looked up among the normal customers.
wire::Id<wire::CharacterAsset> AssetOf(CustomerType type, uint64_t id) {
  switch (type) {
    case CustomerType::Takeout:
      return AssetOf<wire::TakeoutCustomer>(id);
    case CustomerType::Special:
      return AssetOf<wire::SpecialCustomer>(id);
    case CustomerType::Vip:
      return AssetOf<wire::VipCustomer>(id);
    case CustomerType::Passer:
      return AssetOf<wire::Passer>(id);
    default:
      return AssetOf<wire::NormalCustomer>(id);
  }
}

// By the list's entries.
constexpr CustomerType kKinds[] = {CustomerType::Normal, CustomerType::Takeout, CustomerType::Special,
                                   CustomerType::Vip, CustomerType::Passer};

}  // namespace

// Searches by the typed id and shows what it found before the developer decides. OnId keeps the
// look in found_, and OnDecide answers with it. The type of the request decides which table is
// searched and whether the list of customer kinds is shown.
class CharacterWindow : public WindowFor<AskForCharacter> {
 public:
  void Show(AskForCharacter what) override;

  HANDLER(OnId);
  HANDLER(OnDecide);
  // An empty look rather than found_, so that closing discards the search.
  void OnClose() override { Answer(std::optional<CharacterLook>()); }

 private:
  CharacterType type_ = CharacterType::Avatar;
  std::optional<CharacterLook> found_;
  FIELDS(Ref<Label>, IdKind_, NoData_);
  FIELDS(Ref<Portrait>, Figure_);
  FIELDS(Ref<Object>, CustomerParent_);
  FIELDS(Ref<PopupList>, PopupList_);
  FIELDS(Ref<TextInput>, Id_);
};
COMPONENT(CharacterWindow)

void CharacterWindow::Show(AskForCharacter what) {
  constexpr std::string_view kSearch[] = {"AvatarId検索", "CustomerId検索", "CardId検索"};
  type_ = what.type;
  IdKind_->SetText(kSearch[static_cast<size_t>(type_)]);
  // The list of kinds matters for customers only; avatars and clerks have a single table.
  CustomerParent_->SetActive(type_ == CharacterType::Customer);
}

void CharacterWindow::OnId() {
  // Text that isn't a number is searched as 0.
  const uint64_t id = base::ReadNumber<uint64_t>(Id_->value()).value_or(0);
  if (type_ == CharacterType::Avatar) {
    if (const auto* costume = state::master::Find<wire::AvatarCostume>(id)) {
      // A copy of the player's parts with one replaced: the costume is shown with the rest of what
      // the player wears, and the player's own avatar isn't changed.
      auto parts = state::ThePlayer().avatar->GetParts();
      parts[state::Avatar::FigurePartOf(costume->_equipable_type)] = costume->_id;
      found_ = CharacterLook::Avatar(parts);
    }
  } else if (type_ == CharacterType::Customer) {
    // The list's entries must stand in the order of kKinds. A negative index, with nothing chosen,
    // is raised to 0 and means normal customers.
    const CustomerType kind = kKinds[std::max(0, PopupList_->Index())];
    // 0 means no asset, so found_ is set only for a real one. The kind goes into the look together
    // with the asset.
    if (const auto asset = AssetOf(kind, id)) found_ = CharacterLook::Customer(kind, asset);
  } else if (const auto asset = AssetOf<wire::Card>(id)) {
    // For a clerk the typed number may be the card's id or its asset's, as AssetOf tries both.
    found_ = CharacterLook::Clerk(asset);
  }
  NoData_->object().SetActive(!found_);
  Figure_->object().SetActive(found_.has_value());
  if (found_) Figure_->ShowWhole(*found_);
}

void CharacterWindow::OnDecide() {
  // Without a look there is no answer, only a message, so another id can be tried.
  if (found_) return Answer(found_);
  OkWindow::Open("Idの値が不正です。");
}

}  // namespace game
