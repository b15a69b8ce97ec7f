/*
 * Runs the present window: a paged list, and the routines by which presents are received. Drawing
 * and receiving are kept apart by two handles. filling_ is the routine that builds the rows and is
 * replaced with each ShowPage; receiving_ covers a whole reception, from the tap or the question
 * to the last sheet, and blocks closing, a second reception and outside redraws until then. Both
 * kinds of reception end in TellWhatBecameOf, which shows the outcome, returns to a valid page and
 * signals the change.
 */
#include "game/presents/present_box_controller.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/description.h"
#include "game/api/reward_api.h"
#include "game/presents/present_receive_controller.h"
#include "game/presents/ui_present_box_item.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/player/game_data_info.h"
#include "state/player/present_box_info.h"

namespace game {
namespace {

// The first is the size of a page; a page with more rows than the second can be scrolled.
constexpr int kOnPage = 20, kInView = 5;

PresentBoxInfo& Box() {
  return *GameDataInfo::Inst().present_box;
}

// At least 1, even for an empty box, since TurnTo divides by it. Otherwise it is rounded up: 40
// presents give 2 pages, 41 give 3.
int PageCount() {
  return std::max(1, (static_cast<int>(Box().PresentArray().size()) + kOnPage - 1) / kOnPage);
}

Presents Copy(const wire::List<wire::UserPresentbox>& records) {
  Presents presents;
  for (const auto& record : records) presents.push_back(*record);
  return presents;
}

}  // namespace

void PresentBoxController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&PresentBoxController::ScrollView_, &PresentBoxController::ObjectScrollBar_,
           &PresentBoxController::GridRoot_, &PresentBoxController::LabelPage_,
           &PresentBoxController::ObjectAllButtonOn_, &PresentBoxController::ObjectAllButtonOff_,
           &PresentBoxController::ObjectAllReceived_, &PresentBoxController::ObjectBackButton_,
           &PresentBoxController::ObjectNextButton_>();
  d.Handlers<&PresentBoxController::OnPageBack, &PresentBoxController::OnPageForward,
             &PresentBoxController::OnReceiveAll, &PresentBoxController::OnClose>();
}
COMPONENT(PresentBoxController)

void PresentBoxController::Open() {
  auto& window = *InstantiateAs<PresentBoxController>("presents/PresentBox");
  window.ShowPage();
  window.Init();
  window.SetOverlay();
  // Something may arrive while the window is open.
  window.hears_ = Box().did_present_box_badge_update.Hear(Guard(&window, [&window] {
    // If 41 presents become 40 while the third page is open, page_ goes from 2 to 1. During a
    // reception this is skipped, as TellWhatBecameOf redraws afterwards.
    if (!window.receiving_.IsRunning()) window.TurnTo(std::min(window.page_, PageCount() - 1));
  }));
}

void PresentBoxController::OnClose() {
  // A reception still needs the window for its sheets and the redraw, so closing is ignored until
  // it ends.
  if (!receiving_.IsRunning()) Close({});
}

// --- pages ---

void PresentBoxController::TurnTo(int page) {
  // Good for one step beyond either end: with 2 pages, -1 gives 1, and 2 gives 0.
  page_ = (page + PageCount()) % PageCount();
  ShowPage();
}

Routine PresentBoxController::Fill(Presents presents) {
  // The rows of the last page go first. The loop ends because DestroyNow takes the child off the
  // list at once; a delayed removal would keep it going forever.
  Object& list = GridRoot_->object();
  while (!list.children().empty()) list.children().back()->DestroyNow();
  co_await FillGrid(GridRoot_, presents.size(), [&](size_t i) {
    // The callback copies the present, because `presents` belongs to this routine and is gone when
    // the routine is.
    InstantiateAs<UIPresentBoxItem>("presents/PresentBoxItem", &list)
        ->Init(presents[i], Guard(this, [this, present = presents[i]] { Receive(ReceiveOne(present)); }));
  });
  ScrollView_->Reset();
}

void PresentBoxController::ShowPage() {
  const Presents& presents = Box().PresentArray();
  // Relies on page_ being below PageCount(). In an empty box page_ is 0, so first and end are the
  // same and no rows are made.
  const auto first = presents.begin() + page_ * kOnPage;
  const auto end = first + std::min<ptrdiff_t>(presents.end() - first, kOnPage);
  filling_.Stop();
  // The braces copy this page's presents out of the box, so the routine does not depend on the
  // list behind `presents`.
  filling_ = Start(Fill({first, end}));
  const bool is_long = end - first > kInView;
  ScrollView_->SetEnabled(is_long);
  ObjectScrollBar_->SetActive(is_long);

  ObjectAllButtonOn_->SetActive(!presents.empty());
  ObjectAllButtonOff_->SetActive(presents.empty());
  ObjectAllReceived_->SetActive(presents.empty());
  LabelPage_->SetText(fmt::format("{}/{}", page_ + 1, PageCount()));
  ObjectBackButton_->SetActive(PageCount() > 1);
  ObjectNextButton_->SetActive(PageCount() > 1);
}

// --- receiving ---

void PresentBoxController::Receive(Routine receiving) {
  // A routine that comes while another runs is not started, so two quick taps send one request.
  if (!receiving_.IsRunning()) receiving_ = Start(std::move(receiving));
}

void PresentBoxController::OnReceiveAll() {
  Receive(ReceiveAll());
}

Routine PresentBoxController::ReceiveOne(wire::UserPresentbox present) {
  // Has to come before the request, as the answer may change what the player owns.
  const OwnedOnce owned = OwnedOnce::Now();
  const auto received = co_await Called(RewardApi::ReceiveFromPresentBox, present._id);
  // Done before the outcome is worked out, or the presents just taken would still be found in the
  // box.
  for (const auto& taken : received) Box().Delete(taken->_id);
  co_await TellWhatBecameOf({present}, received, owned);
}

Routine PresentBoxController::ReceiveAll() {
  // The question is part of the reception, so the window cannot close and its list is not redrawn
  // while it is open.
  if (!co_await Answer(UIDialogYesNo::Open("一括受け取りを行いますか？", false).SetCheckBox(false, false)))
    co_return;
  const Presents asked = Box().PresentArray();
  const OwnedOnce owned = OwnedOnce::Now();
  const auto received = co_await Called(RewardApi::ReceiveAllFromPresentBox);
  co_await TellWhatBecameOf(asked, received, owned);
}

Routine PresentBoxController::TellWhatBecameOf(Presents asked, wire::List<wire::UserPresentbox> received,
                                               OwnedOnce owned) {
  using enum PresentReceiveController::Mode;
  // The list is fetched again before the comparison below, so that it uses the box as the server
  // has it now.
  if (!received) co_await RewardApi::GetList(true);  // refused: it may have lain there too long
  const ReceivedPresents news(asked, Copy(received), Box().PresentArray(), std::move(owned));
  const std::pair<PresentReceiveController::Mode, const Presents*> sheets[] = {{Received, &news.received},
                                                                               {CantReceive, &news.left},
                                                                               {Converted, &news.converted},
                                                                               {Deleted, &news.deleted}};
  // `news` lives in this routine until the last sheet has closed, so the pointers in the table
  // stay good across the waits.
  for (const auto& [mode, presents] : sheets) {
    if (presents->empty()) continue;
    // The large form for a single present is used just for received ones; the other kinds are
    // shown as lists.
    const bool is_single = mode == Received && news.is_single;
    co_await Called([&, mode = mode, presents = presents](auto closed) {
      PresentReceiveController::Open(mode, *presents, closed, is_single);
    });
  }
  // The box may have fewer pages now, so the old number is limited before the page is drawn.
  TurnTo(std::min(page_, PageCount() - 1));
  Box().did_present_box_badge_update();
}

}  // namespace game
