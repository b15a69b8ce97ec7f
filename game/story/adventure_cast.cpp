/*
 * Keeps the characters on the stage of a story. CreateCharacter first clears the place, then loads
 * the newcomer, adds it to people_, brings it to the front and runs the waiting move and scale.
 * The other methods look characters up by the name of their object.
 */
#include "game/story/adventure_cast.h"

#include <algorithm>
#include <utility>

#include "engine/object/description.h"

namespace game {
namespace {

using enum state::Symbol::PosCharacter;

constexpr float kFeet = -500, kAside = 150, kOutside = 450;
constexpr float kNear = 1.3f;

// CenterL and CenterR stand in the middle like Center; they differ in the side from which they
// enter.
Vec3 PlaceOf(state::Symbol::PosCharacter pos) {
  return {pos == Left ? -kAside : pos == Right ? kAside : 0, kFeet, 0};
}

// Left and CenterR come from x = -450, all others from 450.
Vec3 EntranceOf(state::Symbol::PosCharacter pos) {
  return {pos == Left || pos == CenterR ? -kOutside : kOutside, kFeet, 0};
}

}  // namespace

COMPONENT(AdventureCast)

Routine AdventureCast::CreateCharacter(Entrance who) {
  MakeRoom(who);
  const Ref<AdventureCharacter> person = co_await AdventureCharacter::Create(object(), who.id);
  Object& figure = person->object();
  figure.SetName(who.name);
  person->pos = who.pos;
  person->is_near = who.is_near;
  person->ChangeFace(who.face);
  // Must come after SetName and before MoveForward, which looks for the name in this list.
  people_.push_back(person);
  if (who.is_mirrored) figure.SetTurn({0, 180, 0});
  if (who.is_near) figure.SetScale({kNear, kNear, kNear});
  figure.SetPosition(who.slides_in ? EntranceOf(who.pos) : PlaceOf(who.pos));
  MoveForward(who.name);
  // Taken out before the call, so each runs once. They come after the placing and scaling above,
  // which would otherwise undo them.
  if (auto move = std::exchange(action_move_, nullptr)) move();
  if (auto scale = std::exchange(action_scale_, nullptr)) scale();
  if (who.slides_in) co_await person->Move(EntranceOf(who.pos), PlaceOf(who.pos));
}

// A close-up, CenterL or CenterR clears the stage, and so does a newcomer while a close-up is
// there. Otherwise at most two go: if A stands left and B right, and A enters again on the right,
// first the old A is removed and then B.
void AdventureCast::MakeRoom(const Entrance& who) {
  const bool is_alone = who.is_near || who.pos == CenterR || who.pos == CenterL ||
                        std::ranges::any_of(people_, [](const auto& other) { return other->is_near; });
  if (is_alone) {
    while (!people_.empty()) Remove(people_.back().get());
    return;
  }
  Remove(Find(who.name));
  const auto there = std::ranges::find(people_, who.pos, [](const auto& other) { return other->pos; });
  if (there != people_.end()) Remove(there->get());
}

AdventureCharacter* AdventureCast::Find(std::string_view name) const {
  const auto found =
      std::ranges::find(people_, name, [](const auto& person) { return person->object().name(); });
  return found == people_.end() ? nullptr : found->get();
}

void AdventureCast::Remove(AdventureCharacter* person) {
  if (!person) return;
  // Out of the list first, so that people_ never refers to a destroyed object.
  std::erase(people_, person);
  person->object().DestroyNow();
}

void AdventureCast::Delete(std::string_view name) {
  Remove(Find(name));
}

void AdventureCast::ChangeFace(std::string_view name, state::Symbol::Face face) {
  if (AdventureCharacter* person = Find(name)) person->ChangeFace(face);
}

void AdventureCast::MoveForward(std::string_view name) {
  const AdventureCharacter* speaker = Find(name);
  for (size_t i = 0; i < people_.size(); ++i) {
    const bool speaks = people_[i] == speaker;
    // Steps of 2, because a character uses its depth for the body and the next one for the face.
    // With a base of 10 and the second of three speaking, the depths are 10, 12 and 6.
    people_[i]->SetDepth(speaks ? DepthBackCharacter_ + 2 : DepthBackCharacter_ - 2 * static_cast<int>(i));
    people_[i]->SetSpeaking(speaks);
  }
}

void AdventureCast::Move(std::string name, float x, float y) {
  // Looks the name up when it runs, since that character may be gone or replaced by then. The
  // values are added to the position, whereas Scale replaces the size.
  action_move_ = [this, name = std::move(name), x, y] {
    if (AdventureCharacter* person = Find(name))
      person->object().SetPosition(person->object().position() + Vec3{x, y, 0});
  };
}

void AdventureCast::Scale(std::string name, float scale) {
  action_scale_ = [this, name = std::move(name), scale] {
    if (AdventureCharacter* person = Find(name)) person->object().SetScale({scale, scale, 1});
  };
}

void AdventureCast::LightFully() {
  for (const auto& person : people_) person->LightFully();
}

void AdventureCast::LightAsBefore() {
  for (const auto& person : people_) person->LightAsBefore();
}

}  // namespace game
