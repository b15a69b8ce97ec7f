// The window with all presents that wait for the player.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <utility>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/api/reward_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/presents/screens.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/page_number.h"
#include "game/uikit/windows/answers.h"
#include "state/common/server_time.h"
#include "state/missions/reward.h"
#include "state/player/player.h"
#include "state/player/present_box.h"

namespace game {
namespace {

// Rows on a page, and how many of them fit before the list has to scroll.
constexpr int kOnPage = 20, kInView = 5;

// Rounds up, so 21 presents need 2 pages. An empty box counts as 1 page, because TurnTo takes a
// remainder by this number and page_ - 1 needs a lower end of 0.
int PageCount() {
  return std::max(
      1, (static_cast<int>(state::ThePlayer().present_box->Presents().size()) + kOnPage - 1) / kOnPage);
}

// Turns the server's records into plain values, the form that ReceivedPresents compares with the
// box.
state::Presents Copy(const wire::List<wire::UserPresentbox>& records) {
  state::Presents presents;
  for (const auto& record : records) presents.push_back(*record);
  return presents;
}

// Coins have the number in front of the name, even for one. Other things have it behind, and not
// at all below 2: a count of 3 adds ×3 to the name, a count of 1 leaves the name alone.
std::string NameWithCount(const wire::UserPresentbox& present) {
  const std::string name = state::GetItemName(state::Wealth{present._wealth_type}, present._wealth_id);
  if (present._wealth_type == state::Wealth::Coins) return fmt::format("{}{}", present._wealth_count, name);
  return present._wealth_count < 2 ? name : fmt::format("{}×{}", name, present._wealth_count);
}

}  // namespace

// A present in the list.
class PresentRow : public Component {
 public:
  // `did_receive` is called when the button is tapped.
  void Init(const wire::UserPresentbox& present, std::function<void()> did_receive) {
    did_receive_ = std::move(did_receive);
    // Kept because OnFrame works out the remaining time anew while the row is open.
    reset_time_ = present._receive_limit_datetime;
    Icon_->SetSpriteItem(state::Wealth{present._wealth_type}, present._wealth_id);
    LabelPresentTitle_->SetMarkup(false);  // it may contain a friend's name
    LabelPresentTitle_->SetText(state::ThePlayer().present_box->TitleOf(present));
    LabelItemName_->SetText(NameWithCount(present));
    const base::Calendar day = present._present_reward_datetime.Fields();
    LabelSetTime_->SetText(fmt::format("獲得日:{:04}/{:02}/{:02}", day.year, day.month, day.day));
  }

  HANDLER(OnReceive) { did_receive_(); }

  void OnFrame(float) override {
    const base::DateTime now = state::DateTimeNow();
    // The number of the current minute: second 119 gives 1, second 120 gives 2. The text is made
    // again when this number changes, not in each frame; the -1 at the start makes the first frame
    // write it.
    const int64_t minute = now.ToUnix() / 60;
    if (std::exchange(minute_, minute) != minute)
      LabelResetTime_->SetText(state::GetPresentLimitText(reset_time_, now));
  }

 private:
  FIELDS(Ref<BundleSprite>, Icon_);
  FIELDS(Ref<Label>, LabelPresentTitle_, LabelItemName_, LabelSetTime_, LabelResetTime_);
  base::DateTime reset_time_;
  int64_t minute_ = -1;  // the one for which the remaining time is shown
  std::function<void()> did_receive_;
};
COMPONENT(PresentRow)

// Shows twenty presents on a page. The player can receive one of them, or all at once; up to four sheets then
// show the outcome.
class PresentsWindow : public WindowFor<ShowPresents> {
 public:
  void Show(ShowPresents) override {
    ShowPage();
    // Something may arrive while the window is open.
    hears_ = state::ThePlayer().present_box->did_change.Hear(Guard(this, [this] {
      // Presents may have gone as well, so the page is limited to the last one. During a reception
      // nothing is drawn here, because TellWhatBecameOf does it at the end.
      if (!IsOccupied()) TurnTo(std::min(page_, PageCount() - 1));
    }));
  }

  HANDLER(OnBack) { TurnTo(page_ - 1); }
  HANDLER(OnNext) { TurnTo(page_ + 1); }
  // Single presents go through StartAlone too, so the checks of IsOccupied cover both ways of
  // receiving.
  HANDLER(OnReceiveAll) { StartAlone(ReceiveAll()); }
  void OnClose() override {
    // A reception still has sheets to open and a page to redraw, so a tap on close is ignored
    // while one runs.
    if (!IsOccupied()) Close();
  }

 private:
  // After the last page comes the first, and vice versa.
  void TurnTo(int page);
  // Draws page_ from the present state of the box. page_ must be below PageCount(), or the range
  // would start past the end of the list.
  void ShowPage();
  Routine Fill(state::Presents presents);
  Routine ReceiveOne(wire::UserPresentbox present);
  Routine ReceiveAll();
  Routine TellWhatBecameOf(state::Presents asked, RewardApi::Received received, state::OwnedOnce owned);

  FIELDS(Ref<Scroll>, Scroll_);
  FIELDS(Ref<Object>, ObjectScrollBar_, ObjectAllButtonOn_, ObjectAllButtonOff_, ObjectAllReceived_);
  FIELDS(Ref<Grid>, GridRoot_);
  FIELDS(Ref<PageNumber>, Number_);
  int page_ = 0;
  // Kept so that ShowPage can stop a filling that is still at work when the page changes.
  RoutineHandle filling_;
  std::shared_ptr<void> hears_;
};
COMPONENT(PresentsWindow)

// --- pages ---

void PresentsWindow::TurnTo(int page) {
  // The added count keeps the remainder from being negative: with 4 pages, -1 becomes 3, and 4
  // becomes 0.
  page_ = (page + PageCount()) % PageCount();
  ShowPage();
}

// Empties the grid and builds the rows anew. It owns its copy of the presents, since the box may
// change before the last row is made.
Routine PresentsWindow::Fill(state::Presents presents) {
  Object& list = GridRoot_->object();
  while (!list.children().empty()) list.children().back()->DestroyNow();
  co_await FillGrid(GridRoot_, presents.size(), [&](size_t i) {
    // The row's callback carries the present itself, not its index, which would mean nothing once
    // this routine's list is gone.
    InstantiateAs<PresentRow>("presents/PresentRow", &list)
        ->Init(presents[i], Guard(this, [this, present = presents[i]] { StartAlone(ReceiveOne(present)); }));
  });
  // Comes after the last row, when the length of the list is settled.
  Scroll_->Reset();
}

void PresentsWindow::ShowPage() {
  const state::Presents& presents = state::ThePlayer().present_box->Presents();
  const auto first = presents.begin() + page_ * kOnPage;
  // The last page may be short: with 45 presents, page 2 runs from 40 to 45. Those 5 rows still
  // fit, so scrolling stays off.
  const auto end = first + std::min<ptrdiff_t>(presents.end() - first, kOnPage);
  // Two fillings at once would mix their rows in one grid, so the old one ends before the new one
  // starts.
  filling_.Stop();
  filling_ = Start(Fill({first, end}));
  const bool is_long = end - first > kInView;
  Scroll_->SetEnabled(is_long);
  ObjectScrollBar_->SetActive(is_long);

  ObjectAllButtonOn_->SetActive(!presents.empty());
  ObjectAllButtonOff_->SetActive(presents.empty());
  ObjectAllReceived_->SetActive(presents.empty());
  Number_->Show(page_, PageCount());
}

// --- receiving ---

Routine PresentsWindow::ReceiveOne(wire::UserPresentbox present) {
  // Noted before the request, because receiving may change what the player owns.
  const state::OwnedOnce owned = state::OwnedOnce::Now();
  const auto received = co_await RewardApi::ReceiveFromPresentBox(present._id);
  co_await TellWhatBecameOf({present}, received, owned);
}

Routine PresentsWindow::ReceiveAll() {
  if (!co_await SaysYes(YesNoWindow::Open("一括受け取りを行いますか？"))) co_return;
  // Copied once the player has agreed, as more may have arrived during the question, and before
  // the request, after which the box is no longer the same.
  const state::Presents asked = state::ThePlayer().present_box->Presents();
  const state::OwnedOnce owned = state::OwnedOnce::Now();
  const auto received = co_await RewardApi::ReceiveAllFromPresentBox();
  co_await TellWhatBecameOf(asked, received, owned);
}

// Shared end of both receptions. It compares what was asked for, what was received and what now
// lies in the box, and shows a sheet for each kind of outcome that occurred.
Routine PresentsWindow::TellWhatBecameOf(state::Presents asked, RewardApi::Received received,
                                         state::OwnedOnce owned) {
  if (!received) co_await RewardApi::GetList(Cup::Shown);  // refused: the present may have expired
  const state::ReceivedPresents news(asked, Copy(received), state::ThePlayer().present_box->Presents(),
                                     std::move(owned));
  using enum ShowTakenPresents::Mode;
  // The first entry names its type, and the others in braces take it from there. It is also the
  // one that passes on is_single, so the large form is meant for received presents.
  for (const ShowTakenPresents& sheet : {ShowTakenPresents{Received, news.received, news.is_single},
                                         {CantReceive, news.left},
                                         {Converted, news.converted},
                                         {Deleted, news.deleted}}) {
    // Waits until the player has closed a sheet before it opens the next.
    if (!sheet.presents.empty()) co_await Closed(Open(sheet));
  }
  // Receiving may have emptied the last pages: from page 2 of 3, a box with 20 presents left leads
  // back to page 0.
  TurnTo(std::min(page_, PageCount() - 1));
  // Tells the other listeners. This window's own one does nothing, as the reception still occupies
  // it.
  state::ThePlayer().present_box->did_change();
}

}  // namespace game
