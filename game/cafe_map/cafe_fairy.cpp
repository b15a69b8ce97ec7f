/*
 * Fades fairies in and out, one group at a time. Fly is an endless loop that shows a group, waits,
 * and sends it away; SetEditMode stops this loop and starts it anew. As group_ outlives the
 * routine, the new one begins with the group that was interrupted.
 */
#include "game/cafe_map/cafe_fairy.h"

#include <utility>
#include <vector>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "state/common/random.h"

namespace game {
namespace {

constexpr float kSeconds = 10.8f;  // the first 0.8 to fade in
constexpr int kGroups = 3;

}  // namespace

COMPONENT(CafeFairy)
COMPONENT(CafeFairies)

void CafeFairy::Appear() {
  fairy_ = Instantiate("cafe_map/Fairy", &object());
  const auto& kinds = fairy_->children();
  kinds[state::TheRandom().Below(kinds.size())]->SetActive(true);
}

void CafeFairy::Vanish() {
  // Clearing fairy_ first makes a second Vanish do nothing, and lets Appear create a new fairy
  // while the old one still fades out.
  const Ref<Object> fairy = std::exchange(fairy_, nullptr);
  if (!fairy) return;
  auto& fade = *fairy->Get<Tween>();
  fade.end.Set(Bind(fairy.get(), &Object::Destroy));
  fade.PlayBack();
}

void CafeFairies::SetEditMode(bool is_edit) {
  flying_.Stop();
  // Stopping Fly leaves the fairies of the current group in place, so they have to be sent away
  // here.
  for (CafeFairy* fairy : object().GetAllBelow<CafeFairy>()) fairy->Vanish();
  if (!is_edit) flying_ = Start(Fly());
}

Routine CafeFairies::Fly() {
  const std::vector<CafeFairy*> fairies = object().GetAllBelow<CafeFairy>();
  for (;; group_ = (group_ + 1) % kGroups) {
    for (CafeFairy* fairy : fairies) {
      if (fairy->Group_ == group_) fairy->Appear();
    }
    co_await Seconds(kSeconds);
    for (CafeFairy* fairy : fairies) {
      if (fairy->Group_ != group_) continue;
      fairy->Vanish();
      co_await NextFrame();
    }
  }
}

}  // namespace game
