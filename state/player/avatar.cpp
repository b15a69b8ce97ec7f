/*
 * Turns worn costumes into parts of the figure, looks up what the player owns, and works out what
 * the clothes do for the café. Server replies or the tutorial methods fill parts and owned_parts,
 * and the queries combine them with the master tables, which hold a costume's type, colours and
 * effects. Café effects depend on the clothes alone: Clothes finds them, ClothesEffects fetches
 * their rows, and Efficacy picks one value per effect type, asking FindEventEffect whether the
 * running event favours the costume.
 */
#include "state/player/avatar.h"

#include <algorithm>

#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_events.h"
#include "wire/structures/others.h"
#include "wire/symbols.h"

namespace state {
namespace {

using wire::AvatarSlot;
using wire::CafeEffectable;

constexpr int kClothesPart = 6;

// A template, because the player's own parts and other players' parts have different wire types
// with the same two fields. If two parts map to the same place on the figure, the later one wins.
template <typename Worn>
Avatar::FigureParts ToFigure(const std::vector<std::shared_ptr<Worn>>& parts) {
  Avatar::FigureParts figure;
  for (const auto& part : parts) {
    figure[Avatar::FigurePartOf(part->_equipable_type)] = part->_avatar_costume_id;
  }
  return figure;
}

}  // namespace

// --- for the figure ---

Avatar::FigureParts Avatar::ConvertToParts(
    const std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>>& parts) {
  return ToFigure(parts);
}

Avatar::FigureParts Avatar::ConvertToParts(
    const std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>>& parts) {
  return ToFigure(parts);
}

Avatar::FigureParts Avatar::ClothesOnly(wire::Id<wire::AvatarCostume> avatar_costume_id) {
  return {{kClothesPart, avatar_costume_id}};
}

// The slots of the face keep their number, so 3 stays 3. Any other value counts as clothes, so 0
// becomes 6.
int Avatar::FigurePartOf(int slot) {
  return slot >= 1 && slot <= 5 ? slot : kClothesPart;
}

// --- the wardrobe ---

std::vector<const wire::AvatarCostume*> Avatar::ColoursOf(int type, int sort_id) {
  // Colours of one item are the rows that share both type and sort priority; only their ids tell
  // them apart.
  return master::Where(&wire::AvatarCostume::_equipable_type, type,
                       &wire::AvatarCostume::_equipable_sort_priority, sort_id);
}

std::vector<std::shared_ptr<wire::UserAvatarCostume>> Avatar::OwnedFor(int type) const {
  std::vector<std::shared_ptr<wire::UserAvatarCostume>> found;
  std::ranges::copy_if(owned_parts, std::back_inserter(found), [&](const auto& owned) {
    // An owned costume doesn't carry its slot, so the slot comes from the master table. Costumes
    // without a row there are left out, so callers can rely on finding the row again.
    const auto* costume = master::Find<wire::AvatarCostume>(owned->_avatar_costume_id);
    return costume && costume->_equipable_type == type;
  });
  return found;
}

std::shared_ptr<wire::UserEquipAvatarCostume> Avatar::Clothes() const {
  for (const auto& part : parts) {
    if (part->_equipable_type == AvatarSlot::Cloth) return part;
  }
  return nullptr;
}

// --- effects of the clothes on the café ---

std::vector<const wire::AvatarCostumeEffect*> Avatar::ClothesEffects() const {
  const auto clothes = Clothes();
  if (!clothes) return {};
  return master::Where(&wire::AvatarCostumeEffect::_avatar_costume_id, clothes->_avatar_costume_id);
}

SpecialEfficacy Avatar::Efficacy() const {
  SpecialEfficacy bundle;
  const auto effects = ClothesEffects();
  // Only the first effect of a type counts, as a whole number.
  const auto value = [&](CafeEffectable type) {
    // The cast drops any fraction: 2.5 would count as 2. A type that the clothes don't have gives
    // 0.
    for (const auto* effect : effects) {
      if (effect->_effect_type == type) return static_cast<int>(effect->_effect_value);
    }
    return 0;
  };
  bundle.cafe_factor_currency = value(CafeEffectable::CoinUp);
  bundle.cafe_up_exp_friendship = value(CafeEffectable::FriendshipExpUp);
  bundle.cafe_factor_exp_review = static_cast<float>(value(CafeEffectable::ExpUp));
  // The rows all belong to the worn costume, so the first one's id will do. Without a running
  // event that favours it, its event points aren't applied.
  if (!effects.empty() && FindEventEffect(effects.front()->_avatar_costume_id)) {
    bundle.event_point_up = value(CafeEffectable::EventPoints);
  }
  return bundle;
}

const wire::AvatarCostumeEffect* Avatar::FindEventEffect(wire::Id<wire::AvatarCostume> costume_id) {
  const auto event = ThePlayer().events->Running();
  if (!event) return nullptr;
  for (const auto* favoured : master::Where(&wire::EventAvatarCostumeEffect::_event_id, event->event_id)) {
    // Both keys must match, so an effect that the event favours on a different costume doesn't
    // count.
    const auto* effect = master::Find(&wire::AvatarCostumeEffect::_id, favoured->_avatar_costume_effect_id,
                                      &wire::AvatarCostumeEffect::_avatar_costume_id, costume_id);
    if (effect) return effect;
  }
  return nullptr;
}

// --- replies ---

void Avatar::UpdateParts(const wire::List<wire::UserEquipAvatarCostume>& parts) {
  if (this->parts.empty()) {
    this->parts = parts.Elements();
    return;
  }
  for (const auto& news : parts) {
    // A slot that isn't worn yet finds no match here, and its news is dropped rather than added.
    for (auto& part : this->parts) {
      if (part->_equipable_type == news->_equipable_type) part = news;
    }
  }
}

void Avatar::UpdateHasParts(const wire::List<wire::UserAvatarCostume>& parts) {
  for (const auto& news : parts) {
    const auto held = std::ranges::find_if(owned_parts, [&](const auto& owned) {
      return owned->_avatar_costume_id == news->_avatar_costume_id;
    });
    // Replacing in place keeps a costume's position, so the wardrobe's order changes only by
    // additions at the end.
    if (held == owned_parts.end()) {
      owned_parts.push_back(news);
    } else {
      *held = news;
    }
  }
}

std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>> Avatar::TutorialCreateParts() {
  std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>> parts;
  for (const auto* row : master::Where(&wire::AvatarCostumeDefault::_first_equipped_flag, true)) {
    // The size before the insertion serves as a running number: the first costume gets 0, the
    // second 1.
    parts.push_back(std::make_shared<wire::UserEquipAvatarCostume>(
        wire::UserEquipAvatarCostume{parts.size(), 0, row->_equipable_type, row->_avatar_costume_id}));
  }
  return parts;
}

void Avatar::TutorialUpdateHasParts() {
  owned_parts.clear();
  for (const auto* row : master::Where(&wire::AvatarCostume::_selectable_tutorial, true)) {
    owned_parts.push_back(std::make_shared<wire::UserAvatarCostume>(
        wire::UserAvatarCostume{owned_parts.size(), row->_id, false}));
  }
}

}  // namespace state
