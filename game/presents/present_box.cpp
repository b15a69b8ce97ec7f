/*
 * Shows the waiting presents in pages and lets the player receive them. A tap goes through
 * Receive, which runs one routine at a time; ReceiveOne or ReceiveAll sends the request, and
 * TellWhatBecameOf then opens the sheets with the outcome, redraws the page and announces the
 * change. While receiving_ runs, the window neither closes nor follows changes of the box.
 * ShowPage draws from the box as it is now, so Page_ has to be brought into range before each
 * call.
 */
#include "game/presents/present_box.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/description.h"
#include "game/api/reward_api.h"
#include "game/presents/present_receive.h"
#include "game/presents/ui_present_box_item.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_present_box_info.h"

namespace game {
namespace {

constexpr int kOnPage = 20, kInView = 5;

GameDataPresentBoxInfo& Box() {
  return *GameDataInfo::Inst().PresentBox;
}

// Rounds up: 20 presents make 1 page, 21 make 2. An empty box still has one page, which also keeps
// TurnTo from dividing by 0.
int PageCount() {
  return std::max(1, (static_cast<int>(Box().PresentArray().size()) + kOnPage - 1) / kOnPage);
}

Presents Copy(const wire::List<wire::UserPresentbox>& records) {
  Presents presents;
  for (const auto& record : records) presents.push_back(*record);
  return presents;
}

}  // namespace

void PresentBox::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&PresentBox::ScrollView_, &PresentBox::ObjectScrollBar_, &PresentBox::GridRoot_,
           &PresentBox::LavelPage_, &PresentBox::ObjectAllButtonOn_, &PresentBox::ObjectAllButtonOff_,
           &PresentBox::ObjectAllReceived_, &PresentBox::ObjectBackButton_, &PresentBox::ObjectNextButton_>();
  d.Handlers<&PresentBox::OnPageBack, &PresentBox::OnPageForward, &PresentBox::OnRecieveAll,
             &PresentBox::OnClose>();
}
COMPONENT(PresentBox)

void PresentBox::Open() {
  auto& window = *InstantiateAs<PresentBox>("Prefabs/MainMenu/PresentBox");
  window.ShowPage();
  window.Init();
  window.SetOverlay();
  // Something may arrive while the window is open.
  window.hears_ = Box().DidPresentBoxBadgeUpdate.Hear(Guard(&window, [&window] {
    // The box may have shrunk, so the page is limited to the last one. A running reception is left
    // alone, because it redraws the page itself at its end.
    if (!window.receiving_.IsRunning()) window.TurnTo(std::min(window.Page_, PageCount() - 1));
  }));
}

void PresentBox::OnClose() {
  if (!receiving_.IsRunning()) Close({});
}

// --- pages ---

void PresentBox::TurnTo(int page) {
  // Adding the count first keeps -1 from staying negative: with 3 pages, -1 becomes 2, and 3
  // becomes 0.
  Page_ = (page + PageCount()) % PageCount();
  ShowPage();
}

// Takes its presents by value, because it can still be at work in later frames, when the box may
// have changed.
Routine PresentBox::Fill(Presents presents) {
  Object& list = GridRoot_->object();
  while (!list.children().empty()) list.children().back()->DestroyNow();
  co_await FillGrid(GridRoot_, presents.size(), [&](size_t i) {
    // Each row's callback keeps its own copy of the present, as it can be tapped long after this
    // routine has ended.
    InstantiateAs<UIPresentBoxItem>("Prefabs/MainMenu/PresentBoxItem", &list)
        ->Init(presents[i], Guard(this, [this, present = presents[i]] { Receive(ReceiveOne(present)); }));
  });
  ScrollView_->Reset();
}

void PresentBox::ShowPage() {
  const Presents& presents = Box().PresentArray();
  // A page beyond the last would put this past the end of the list. With 45 presents, page 2
  // starts at 40 and holds 5, which do not need scrolling yet.
  const auto first = presents.begin() + Page_ * kOnPage;
  const auto end = first + std::min<ptrdiff_t>(presents.end() - first, kOnPage);
  // The old filling has to stop first, or two routines would put rows into the same grid.
  filling_.Stop();
  filling_ = Start(Fill({first, end}));
  const bool is_long = end - first > kInView;
  ScrollView_->SetEnabled(is_long);
  ObjectScrollBar_->SetActive(is_long);

  ObjectAllButtonOn_->SetActive(!presents.empty());
  ObjectAllButtonOff_->SetActive(presents.empty());
  ObjectAllReceived_->SetActive(presents.empty());
  LavelPage_->SetText(fmt::format("{}/{}", Page_ + 1, PageCount()));
  ObjectBackButton_->SetActive(PageCount() > 1);
  ObjectNextButton_->SetActive(PageCount() > 1);
}

// --- receiving ---

void PresentBox::Receive(Routine receiving) {
  // While one reception runs, a further tap is dropped, not queued.
  if (!receiving_.IsRunning()) receiving_ = Start(std::move(receiving));
}

void PresentBox::OnRecieveAll() {
  Receive(ReceiveAll());
}

Routine PresentBox::ReceiveOne(wire::UserPresentbox present) {
  // Taken before the request, so that it shows the state before the presents come in.
  const OwnedOnce owned = OwnedOnce::Now();
  const auto received = co_await Called(RewardApi::ReceiveFromPresentBox, present._id);
  // The received ones leave the box first, because TellWhatBecameOf compares with what still lies
  // there.
  for (const auto& taken : received) Box().Delete(taken->_id);
  co_await TellWhatBecameOf({present}, received, owned);
}

Routine PresentBox::ReceiveAll() {
  if (!co_await Answer(UIDialog_YesNo::Open("一括受け取りを行いますか？", false).SetCheckBox(false, false)))
    co_return;
  // Copied after the answer, since presents may arrive while the question is open, and before the
  // request, which changes the box.
  const Presents asked = Box().PresentArray();
  const OwnedOnce owned = OwnedOnce::Now();
  const auto received = co_await Called(RewardApi::ReceiveAllFromPresentBox);
  co_await TellWhatBecameOf(asked, received, owned);
}

Routine PresentBox::TellWhatBecameOf(Presents asked, wire::List<wire::UserPresentbox> received,
                                     OwnedOnce owned) {
  using enum PresentReceive::Mode;
  if (!received) co_await RewardApi::GetList(true);  // refused: it may have lain there too long
  const ReceivedPresents news(asked, Copy(received), Box().PresentArray(), std::move(owned));
  const std::pair<PresentReceive::Mode, const Presents*> sheets[] = {{eRecieved, &news.Received},
                                                                     {eCantRecieve, &news.Left},
                                                                     {eConverted, &news.Converted},
                                                                     {eDeleted, &news.Deleted}};
  // The sheets open one after another, each when the last is closed. If 3 presents were received
  // and 1 was left, there are two sheets; the empty kinds are skipped.
  for (const auto& [mode, presents] : sheets) {
    if (presents->empty()) continue;
    const bool is_single = mode == eRecieved && news.IsSingle;
    co_await Called([&, mode = mode, presents = presents](auto closed) {
      PresentReceive::Open(mode, *presents, closed, is_single);
    });
  }
  TurnTo(std::min(Page_, PageCount() - 1));
  // This routine still counts as running here, so the window's own listener does not draw the page
  // a second time.
  Box().DidPresentBoxBadgeUpdate();
}

}  // namespace game
