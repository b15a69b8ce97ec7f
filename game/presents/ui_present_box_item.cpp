/*
 * Fills one row of the present box and keeps its time left up to date. Init sets everything that
 * stays the same and stores the time limit and the callback; OnFrame then rewrites just the time
 * left. Init must come before the button can be pressed, since OnReceive calls the stored function
 * without checking it.
 */
#include "game/presents/ui_present_box_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "state/common/server_time.h"
#include "state/missions/item_data.h"
#include "state/missions/received_presents.h"
#include "state/player/game_data_info.h"
#include "state/player/present_box_info.h"

namespace game {
namespace {

// Coins put the number first, without a sign. Other things get it after the name, so 3 gives
// "name×3", while 1 gives the bare name.
std::string NameWithCount(const wire::UserPresentbox& present) {
  const std::string name = ItemUtil::GetItemName(Wealth{present._wealth_type}, present._wealth_id);
  if (Wealth::Coins == present._wealth_type) return fmt::format("{}{}", present._wealth_count, name);
  return present._wealth_count < 2 ? name : fmt::format("{}×{}", name, present._wealth_count);
}

}  // namespace

void UIPresentBoxItem::Describe(Description& d) {
  using Item = UIPresentBoxItem;
  d.Fields<&Item::Icon_, &Item::LabelPresentTitle_, &Item::LabelItemName_, &Item::LabelSetTime_,
           &Item::LabelResetTime_>();
  d.Handlers<&Item::OnReceive>();
}
COMPONENT(UIPresentBoxItem)

void UIPresentBoxItem::Init(const wire::UserPresentbox& present, std::function<void()> did_receive) {
  did_receive_ = std::move(did_receive);
  reset_time_ = present._receive_limit_datetime;
  Icon_->SetSpriteItem(Wealth{present._wealth_type}, present._wealth_id);
  LabelPresentTitle_->SetMarkup(false);  // it may name a friend
  LabelPresentTitle_->SetText(GameDataInfo::Inst().present_box->GetPresentBoxTitle(present));
  LabelItemName_->SetText(NameWithCount(present));
  const base::Calendar day = present._present_reward_datetime.Fields();
  LabelSetTime_->SetText(fmt::format("獲得日:{:04}/{:02}/{:02}", day.year, day.month, day.day));
}

void UIPresentBoxItem::OnFrame(float) {
  const base::DateTime now = DateTimeNow();
  const int64_t minute = now.ToUnix() / 60;
  // Builds the text once a minute, not in each frame. The stored minute starts at -1, which no
  // current time matches, so the first frame writes it.
  if (std::exchange(minute_, minute) != minute)
    LabelResetTime_->SetText(GetPresentLimitText(reset_time_, now));
}

}  // namespace game
