// The footprints of players who helped in the café.

#include <fmt/format.h>

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/label.h"
#include "engine/object/world.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/api/footprint_api.h"
#include "game/api/other_api.h"
#include "game/figures/portrait.h"
#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "game/menu/main_menu.h"
#include "game/uikit/lists/tab_button.h"
#include "game/uikit/windows/window_with_message.h"
#include "state/friends/friends.h"
#include "state/player/player.h"

namespace game {
namespace {

constexpr size_t kPage = 10;

// Pads with zeros, so 5 March 2024, 7:08 becomes "2024/03/05 07:08".
std::string DateText(base::DateTime time) {
  const base::Calendar date = time.Fields();
  return fmt::format("{:04}/{:02}/{:02} {:02}:{:02}", date.year, date.month, date.day, date.hour,
                     date.minute);
}

// Reads the friendship from the shared visitor, so the friends' tab and the row's icon follow the
// same state.
bool IsOfFriend(const Footprint& footprint) {
  return footprint.visitor->friendship == state::FriendState::Friend;
}

}  // namespace

// One footprint.
class FootprintRow : public Component {
 public:
  void Init(const Footprint& footprint);

  HANDLER(OnPlayer) { Open(ShowPlayer{visitor_}); }
  HANDLER(OnVisit) { VisitPlayer(*visitor_); }

 private:
  FIELDS(Ref<Portrait>, SpriteCharacter_);
  FIELDS(Ref<Label>, LabelDateTime_, LabelPlayerName_, LabelHelpDetail_);
  FIELDS(Ref<Object>, ObjectFriendIcon_, ObjectSpecialIcon_, ObjectVipIcon_, ObjectClerkIcon_,
         ObjectCookIcon_);
  std::shared_ptr<state::OtherPlayer> visitor_;
};
COMPONENT(FootprintRow)

void FootprintRow::Init(const Footprint& footprint) {
  using enum wire::FootprintKind;
  visitor_ = footprint.visitor;
  // Turned off before the name is set, so that brackets or tags in a player's name appear as
  // typed.
  LabelPlayerName_->SetMarkup(false);
  LabelPlayerName_->SetText(visitor_->player_name);
  LabelDateTime_->SetText(DateText(footprint.time));
  ObjectFriendIcon_->SetActive(IsOfFriend(footprint));
  // Ties each deed to its icon and sentence. A new deed needs an entry here to be shown.
  const struct {
    wire::FootprintKind deed;
    Object& icon;
    std::string_view text;
  } deeds[] = {
      {CookingHelp, *ObjectCookIcon_, "作成中の料理をお手伝いしました。"},
      {ClerkTouch, *ObjectClerkIcon_, "スタッフとの親密度アップをお手伝いしました。"},
      {SpecialCustomerHelp, *ObjectSpecialIcon_, "オーダー客のお手伝いをしました。"},
      {VipCustomerHelp, *ObjectVipIcon_, "貴賓客のお手伝いをしました。"},
  };
  // Cleared first, so a deed that is not in the table leaves the text empty and all four icons
  // off.
  LabelHelpDetail_->SetText("");
  for (const auto& [deed, icon, text] : deeds) {
    icon.SetActive(deed == footprint.deed);
    if (deed == footprint.deed) LabelHelpDetail_->SetText(text);
  }
  SpriteCharacter_->ShowFace(CharacterLook::Avatar(visitor_->figure_parts));
}

// Newest first, ten on a page; those of all players, or of friends only.
class FootprintsWindow : public WindowFor<ShowFootprints, MessagePanel> {
 public:
  void Show(ShowFootprints) override;

  // A change of tab starts at page 0, because the other selection may have fewer pages.
  HANDLER(OnAll) { ShowPage(false, 0); }
  HANDLER(OnFriends) { ShowPage(true, 0); }
  HANDLER(OnStranger) { VisitStranger(); }
  // page_ is unsigned and would wrap below 0; ShowPage hides this button on page 0.
  HANDLER(OnBack) { ShowPage(only_friends_, page_ - 1); }
  HANDLER(OnNext) { ShowPage(only_friends_, page_ + 1); }

 private:
  Routine Load();
  void ShowPage(bool only_friends, size_t page);

  FIELDS(std::vector<Ref<TabButton>>, Tabs_);  // all, friends
  FIELDS(Ref<Grid>, ObjectGrid_);
  FIELDS(Ref<Object>, ObjectButtonBack_, ObjectButtonNext_, ObjectEmpty_);
  FIELDS(Ref<Scroll>, Scroll_);
  FIELDS(Ref<Label>, LabelLoading_);
  // The whole list, loaded once. Tabs and pages are cut from it without asking the server again.
  std::vector<Footprint> list_;
  bool only_friends_ = false;
  size_t page_ = 0;
};
COMPONENT(FootprintsWindow)

void FootprintsWindow::Show(ShowFootprints) {
  LabelLoading_->SetText("読み込み中です...");
  ObjectButtonNext_->SetActive(false);
  Start(Load());
}

Routine FootprintsWindow::Load() {
  // The list of friends tells who of them is a friend.
  const auto footprints =
      co_await OtherApi::GetList(Cup::Shown) ? co_await FootprintApi::GetList(Cup::Shown) : std::nullopt;
  // No value means that a request failed, and the window closes. An empty list is a value and goes
  // on to show ObjectEmpty_.
  if (!footprints) {
    Close();
    co_return;
  }
  list_ = *footprints;
  state::Friends& friends = *state::ThePlayer().friends;
  friends.SeeFootprints();
  // The menu may be absent. Footprints no longer count for its icon here; received requests alone
  // decide it.
  if (auto* menu = TheWorld().FindComponent<MainMenu>())
    menu->SetFriendButtonNoticeIcon(friends.HasReceivedRequests());
  ShowPage(false, 0);
}

void FootprintsWindow::ShowPage(bool only_friends, size_t page) {
  only_friends_ = only_friends;
  page_ = page;
  TabButton::Open(Tabs_, only_friends ? 1 : 0);
  for (const auto& row : ObjectGrid_->object().children()) {
    row->SetActive(false);  // frees its place at once
    row->Destroy();
  }
  size_t count = 0;
  for (const Footprint& footprint : list_) {
    // Skipped before counting, so that a page of friends is filled with ten friends and not
    // thinned out by strangers.
    if (only_friends && !IsOfFriend(footprint)) continue;
    // On page 1 the 11th match has count 10, and 10 / 10 = 1 makes its row; the 21st gives 2 and
    // is passed over. The loop still runs to the end, because the buttons below need the full
    // count.
    if (count++ / kPage != page) continue;
    InstantiateAs<FootprintRow>("friends/FootprintRow", &ObjectGrid_->object())->Init(footprint);
  }
  ObjectGrid_->Reposition();
  Scroll_->Reset();
  LabelLoading_->object().SetActive(false);
  ObjectEmpty_->SetActive(count == 0);
  ObjectButtonBack_->SetActive(page > 0);
  // On page 1 with 20 matches, 2 * 10 < 20 is false and the button goes; with 21 it stays.
  ObjectButtonNext_->SetActive((page + 1) * kPage < count);
}

}  // namespace game
