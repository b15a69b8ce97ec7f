/*
 * Picks random tips and a random picture from the master data, falling back to built-in values
 * when a table stays empty even after the local load. Both choosers read their table through
 * RowsOf.
 */
#include "game/startup/loading_tips.h"

#include <algorithm>
#include <utility>

#include "game/net/master_data_loader.h"
#include "state/common/random.h"
#include "state/tables/master.h"

namespace game {
namespace {

// The loading screen comes before the master data, but the last start has left a copy in the cache.
template <typename Row>
std::vector<Row> RowsOf() {
  if (state::master::Table<Row>().empty()) MasterDataLoader::LocalLoad(wire::TypeOf<Row>());
  const auto rows = state::master::Table<Row>();
  return {rows.begin(), rows.end()};
}

const std::vector<wire::Tip>& FirstTips() {
  static const std::vector<wire::Tip> tips = {
      {0, "食材について", "料理は「コンロ」をタップすると\n作成できます。\n料理作成には「食材」が必要です。"},
      {1, "店員について",
       "料理が完成したら\n「配膳」しましょう。\nカフェが賑わいます。\nそうすると特別なお客さまが\n"
       "来ることも…"},
      {2, "特別客について",
       "料理をたくさん配膳して\nカフェが賑わうと\nオーダーをされるお客さまが\n来店します。"}};
  return tips;
}

}  // namespace

std::vector<wire::Tip> ChooseTips() {
  constexpr size_t kMost = 10;
  std::vector<wire::Tip> tips = RowsOf<wire::Tip>();
  if (tips.empty()) tips = FirstTips();
  const size_t count = std::min(tips.size(), kMost);
  // A shuffle that stops after count places: place i swaps with a random one from i onward, so no
  // row is picked twice. With 12 tips, the first draw is among 12, the tenth among 3.
  for (size_t i = 0; i < count; ++i) std::swap(tips[i], tips[i + state::TheRandom().Below(tips.size() - i)]);
  tips.resize(count);
  return tips;
}

wire::Id<wire::BackgroundAsset> ChooseTipBackground() {
  const std::vector<wire::TipBackgroudAsset> rows = RowsOf<wire::TipBackgroudAsset>();
  return rows.empty() ? 1001 : rows[state::TheRandom().Below(rows.size())]._backgroud_asset_id;
}

}  // namespace game
