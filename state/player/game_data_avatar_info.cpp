/*
 * Manages the costumes that an avatar wears, in Parts, and those that its player owns, in
 * PartsHas. Replies are merged into these lists by slot and by costume id, while the tutorial
 * methods build starting sets from the master tables. For display, worn costumes are mapped to
 * numbered parts of the figure. For the café, the effect rows of the worn clothes are reduced to a
 * SpecialEfficacy, whose event points also depend on the event in session.
 */
#include "state/player/game_data_avatar_info.h"

#include <algorithm>

#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_events.h"
#include "wire/structures/others.h"
#include "wire/symbols.h"

namespace game {
namespace {

using wire::SymbolDefine::AvatorCostume;
using wire::SymbolDefine::CafeEffectable;

// The figure's number for clothes. It lies just past 1 to 5, which the other slots share with the
// figure.
constexpr int kClothesPart = 6;

// Serves both wire types of worn costumes, which need only a slot and a costume id. Assigning by
// key means that a later part replaces an earlier one at the same place.
template <typename Worn>
GameDataAvatarInfo::FigureParts ToFigure(const std::vector<std::shared_ptr<Worn>>& parts) {
  GameDataAvatarInfo::FigureParts figure;
  for (const auto& part : parts) {
    figure[GameDataAvatarInfo::ConvertServerSymbolToPartAnim(part->_equipable_type)] =
        part->_avatar_costume_id;
  }
  return figure;
}

}  // namespace

// --- for the figure ---

GameDataAvatarInfo::FigureParts GameDataAvatarInfo::ConverToParts(
    const std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>>& parts) {
  return ToFigure(parts);
}

GameDataAvatarInfo::FigureParts GameDataAvatarInfo::ConverToParts(
    const std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>>& parts) {
  return ToFigure(parts);
}

GameDataAvatarInfo::FigureParts GameDataAvatarInfo::GetAvatarCostumeParts(uint64_t avatarCostumeId) {
  // Builds a figure with a single entry, for showing a costume without any parts of the face.
  return {{kClothesPart, avatarCostumeId}};
}

// Slot 5 stays 5, while 0, 6 or a negative number all give 6, so no value is rejected.
int GameDataAvatarInfo::ConvertServerSymbolToPartAnim(int slot) {
  return slot >= 1 && slot <= 5 ? slot : kClothesPart;
}

// --- the wardrobe ---

std::vector<const wire::AvatarCostume*> GameDataAvatarInfo::CollectColorsByIdSort(int type, int sortId) {
  // Both conditions are needed: the sort number alone could also match an item of another type.
  return master::All(&wire::AvatarCostume::_equipable_type, type,
                     &wire::AvatarCostume::_equipable_sort_priority, sortId);
}

std::vector<std::shared_ptr<wire::UserAvatarCostume>> GameDataAvatarInfo::HasPartsFilterByType(
    int type) const {
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> found;
  std::ranges::copy_if(PartsHas, std::back_inserter(found), [&](const auto& owned) {
    // The type is known only to the master table. An owned costume that has no row there is
    // skipped, not reported.
    const auto* costume = master::Get<wire::AvatarCostume>(owned->_avatar_costume_id);
    return costume && costume->_equipable_type == type;
  });
  return found;
}

std::shared_ptr<wire::UserEquipAvatarCostume> GameDataAvatarInfo::Clothes() const {
  for (const auto& part : Parts) {
    // The first match is returned, and it is shared with Parts, not copied.
    if (part->_equipable_type == AvatorCostume::Cloth) return part;
  }
  return nullptr;
}

// --- effects of the clothes on the café ---

std::vector<const wire::AvatarCostumeEffect*> GameDataAvatarInfo::ClothesEffects() const {
  const auto clothes = Clothes();
  // Without clothes there are no effects, so Efficacy ends up with 0 for the currency, friendship
  // and review values.
  if (!clothes) return {};
  return master::All(&wire::AvatarCostumeEffect::_avatar_costume_id, clothes->_avatar_costume_id);
}

SpecialEfficacy GameDataAvatarInfo::Efficacy() const {
  SpecialEfficacy bundle;
  const auto effects = ClothesEffects();
  // The first effect of a kind counts, in whole numbers.
  const auto value = [&](CafeEffectable type) {
    // Values of the same type aren't summed: with rows of 10 and 5 for one type, the result is 10.
    for (const auto* effect : effects) {
      if (effect->_effect_type == type) return static_cast<int>(effect->_effect_value);
    }
    return 0;
  };
  bundle.CafeFactorCurrency = value(CafeEffectable::CoinUp);
  bundle.CafeUpExpIntimacy = value(CafeEffectable::FriendshipExpUp);
  bundle.CafeFactorExpReview = static_cast<float>(value(CafeEffectable::ExpUp));
  // The check for empty must come first, since front() on an empty vector is undefined. The event
  // decides only whether event points count; the amount still comes from the costume's own rows.
  if (!effects.empty() && GetEventEffect(effects.front()->_avatar_costume_id)) {
    bundle.EventPointUp = value(CafeEffectable::EventPoints);
  }
  return bundle;
}

const wire::AvatarCostumeEffect* GameDataAvatarInfo::GetEventEffect(uint64_t costumeId) {
  const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData();
  if (!event) return nullptr;
  // The event lists effects, not costumes, so each listed effect is looked up together with the
  // costume's id. The first that belongs to this costume ends the search.
  for (const auto* favoured : master::All(&wire::EventAvatarCostumeEffect::_event_id, event->EventId)) {
    const auto* effect = master::First(&wire::AvatarCostumeEffect::_id, favoured->_avatar_costume_effect_id,
                                       &wire::AvatarCostumeEffect::_avatar_costume_id, costumeId);
    if (effect) return effect;
  }
  return nullptr;
}

// --- replies ---

void GameDataAvatarInfo::UpdateParts(const wire::List<wire::UserEquipAvatarCostume>& parts) {
  // An empty list counts as not yet filled, so the reply is taken over whole. After that the set
  // of slots is fixed, and news for a slot that isn't in it has no effect.
  if (Parts.empty()) {
    Parts = parts.Elements();
    return;
  }
  for (const auto& news : parts) {
    for (auto& part : Parts) {
      if (part->_equipable_type == news->_equipable_type) part = news;
    }
  }
}

void GameDataAvatarInfo::UpdateHasParts(const wire::List<wire::UserAvatarCostume>& parts) {
  for (const auto& news : parts) {
    // Matching by costume id prevents duplicates: news of a costume already held replaces its
    // entry, and costumes that the reply doesn't mention stay as they are.
    const auto held = std::ranges::find_if(
        PartsHas, [&](const auto& owned) { return owned->_avatar_costume_id == news->_avatar_costume_id; });
    if (held == PartsHas.end()) {
      PartsHas.push_back(news);
    } else {
      *held = news;
    }
  }
}

std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>> GameDataAvatarInfo::TutorialCreateParts() {
  std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>> parts;
  for (const auto* row : master::All(&wire::AvatarCostumeDefault::_first_equipped_flag, true)) {
    // The number of parts so far becomes the first field, counting from 0, because it is read
    // before the new part is added.
    parts.push_back(std::make_shared<wire::UserEquipAvatarCostume>(
        wire::UserEquipAvatarCostume{parts.size(), 0, row->_equipable_type, row->_avatar_costume_id}));
  }
  return parts;
}

void GameDataAvatarInfo::TutorialUpdateHasParts() {
  // The wardrobe is emptied first, so earlier costumes don't remain and the numbering starts at 0
  // again.
  PartsHas.clear();
  for (const auto* row : master::All(&wire::AvatarCostume::_selectable_tutorial, true)) {
    PartsHas.push_back(
        std::make_shared<wire::UserAvatarCostume>(wire::UserAvatarCostume{PartsHas.size(), row->_id, false}));
  }
}

}  // namespace game
