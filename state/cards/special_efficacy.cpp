#include "state/cards/special_efficacy.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/cards/character_data.h"
#include "state/cards/deck_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/rules/growth.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_furniture.h"
#include "wire/symbols.h"

namespace game {

SpecialEfficacy::SpecialEfficacy(const wire::CardSpecialtyFood& specialty, const wire::rules::Growth& card)
    : CookingSpeedUp(card.CookingTimeCut(specialty)),
      AddCreationCount(card.ExtraDishes(specialty)),
      NeedFood(specialty._food_id) {}

SpecialEfficacy SpecialEfficacy::operator+(const SpecialEfficacy& other) const {
  SpecialEfficacy sum;
  sum.CookingSpeedUp = CookingSpeedUp + other.CookingSpeedUp;
  sum.AddCreationCount = AddCreationCount + other.AddCreationCount;
  sum.CafeFactorCustomerSpeed = CafeFactorCustomerSpeed + other.CafeFactorCustomerSpeed;
  sum.CafeFactorCurrency = CafeFactorCurrency + other.CafeFactorCurrency;
  sum.CafeFactorExpReview = CafeFactorExpReview + other.CafeFactorExpReview;
  sum.CafeUpExpIntimacy = CafeUpExpIntimacy + other.CafeUpExpIntimacy;
  sum.CafeUpTensionModeEnter = CafeUpTensionModeEnter + other.CafeUpTensionModeEnter;
  sum.EventPointUp = EventPointUp + other.EventPointUp;
  return sum;
}

SpecialEfficacy SpecialEfficacy::operator+(const std::vector<SpecialEfficacy>& others) const {
  SpecialEfficacy sum = SpecialEfficacy() + *this;
  for (const SpecialEfficacy& other : others) sum = sum + other;
  return sum;
}

bool SpecialEfficacy::CheckNeedFood(const std::vector<uint64_t>& foods) const {
  return NeedFood == 0 || std::ranges::find(foods, NeedFood) != foods.end();
}

// --- where bundles come from ---

SpecialEfficacy SpecialEfficacy::GetEfficaryFurnitureResult(const wire::FurnitureEffect& effect) {
  using wire::SymbolDefine::CafeEffectable;
  SpecialEfficacy bundle;
  const int value = static_cast<int>(effect._effect_value);
  switch (CafeEffectable{effect._effect_type}) {
    case CafeEffectable::ExpUp:
      bundle.CafeFactorExpReview = effect._effect_value;
      break;
    case CafeEffectable::CoinUp:
      bundle.CafeFactorCurrency = value;
      break;
    case CafeEffectable::EventPoints:
      bundle.EventPointUp = value;
      break;
    case CafeEffectable::Uptension:
      bundle.CafeUpTensionModeEnter = value;
      break;
    case CafeEffectable::FriendshipExpUp:
      bundle.CafeUpExpIntimacy = value;
      break;
    default:
      break;
  }
  return bundle;
}

SpecialEfficacy SpecialEfficacy::GetEfficaryClerkResult(const std::vector<uint64_t>& foods) {
  SpecialEfficacy sum;
  for (const auto& card : GameDataInfo::Inst().Deck->GetCafeDeckCharaDataArray()) {
    if (!card) continue;
    for (const SpecialEfficacy& bundle : card->Efficacy) {
      if (bundle.CheckNeedFood(foods)) sum = sum + bundle;
    }
  }
  return sum;
}

// --- description ---

std::vector<std::pair<std::string, std::string>> SpecialEfficacy::GetSkillCommentDetail() const {
  std::vector<std::pair<std::string, std::string>> lines;
  const auto add = [&](std::string_view title, std::string text) {
    lines.emplace_back(fmt::format("[3B2E22]{}", title), std::move(text));
  };
  const auto add_factor = [&](std::string_view title, int percent) {
    if (percent > 0) add(title, fmt::format("[F02E00]{}[3B2E22]%上昇", percent));
  };

  std::string dishes = "[3B2E22]料理";
  if (const auto* food = NeedFood == 0 ? nullptr : master::Get<wire::Food>(NeedFood)) {
    dishes = fmt::format("[F02E00]{}[3B2E22]を使用した料理", food->_name);
  }
  if (CookingSpeedUp > base::Span{}) {
    add("料理作成",
        fmt::format("{}の作製時間を[F02E00]{}[3B2E22]短縮", dishes, GetTimeStringCreate(CookingSpeedUp)));
  }
  if (AddCreationCount > 0) {
    add("料理作成", fmt::format("{}の作製個数を[F02E00]{}個[3B2E22]追加", dishes, AddCreationCount));
  }
  add_factor("顧客来店速度", CafeFactorCustomerSpeed);
  add_factor("リル獲得時", CafeFactorCurrency);
  add_factor("イベントポイント獲得時", EventPointUp);
  return lines;
}

std::string SpecialEfficacy::GetTimeStringCreate(base::Span time) {
  const int64_t seconds = time.ticks / base::Span::kPerSecond;
  const int64_t h = seconds / 3600 % 24, m = seconds / 60 % 60, s = seconds % 60;
  if (h != 0 && m == 0 && s == 0) return fmt::format("{}時間", h);
  if (h != 0) return fmt::format("{}時間{}分{}秒", h, m, s);
  if (m != 0) return fmt::format("{}分{}秒", m, s);
  return fmt::format("{}秒", s);
}

}  // namespace game
