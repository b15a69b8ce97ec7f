/*
 * Keeps the people on a story's stage, with their places, depth and light. CreateChara makes room,
 * waits for the figure, names and places it, brings it to the front and lets it slide in. Move and
 * Scale don't act at once: each leaves one pending action, which the next CreateChara runs. People
 * are found by their object's name, so that name has to be set before MoveFoward.
 */
#include "game/story/adv_character_manager.h"

#include "engine/object/description.h"
#include "engine/routine/called.h"

namespace game {
namespace {

using enum Symbol::PosChara;

constexpr float kFeet = -500, kAside = 150, kOutside = 450;
constexpr float kNear = 1.3f;

// Left is -150 and Right 150; the other places, CenterR and CenterL among them, share 0.
Vec3 PlaceOf(Symbol::PosChara pos) {
  return {pos == Left ? -kAside : pos == Right ? kAside : 0, kFeet, 0};
}

Vec3 EntranceOf(Symbol::PosChara pos) {
  return {pos == Left || pos == CenterR ? -kOutside : kOutside, kFeet, 0};
}

}  // namespace

COMPONENT(AdvCharacterManager)

void AdvCharacterManager::Describe(Description& d) {
  d.Fields<&AdvCharacterManager::DepthBackCharacter_>();
}

Routine AdvCharacterManager::CreateChara(Entrance who) {
  MakeRoom(who);
  const auto person = co_await Called<Ref<AdvCharacter>>(
      [&](auto came) { AdvCharacter::CreateAsync(object(), who.id, came); });
  Object& figure = person->object();
  figure.SetName(who.name);
  person->Pos = who.pos;
  person->IsUp = who.isUp;
  person->ChangeFace(who.face);
  people_.push_back(person);
  if (who.isFlip) figure.SetTurn({0, 180, 0});
  if (who.isUp) figure.SetScale({kNear, kNear, kNear});
  figure.SetPosition(who.isSlide ? EntranceOf(who.pos) : PlaceOf(who.pos));
  MoveFoward(who.name);
  // The slot is emptied before the call, so an action serves one entrance only. It changes the
  // position or scale just set, hence its place after them.
  if (auto move = std::exchange(action_move_, nullptr)) move();
  if (auto scale = std::exchange(action_scale_, nullptr)) scale();
  if (who.isSlide) co_await person->Move(EntranceOf(who.pos), PlaceOf(who.pos));
}

void AdvCharacterManager::MakeRoom(const Entrance& who) {
  // A close-up, CenterR and CenterL need the stage alone, and so does anybody arriving while a
  // close-up is on it. Otherwise only the person of the same name and whoever holds the same place
  // have to go.
  const bool is_alone = who.isUp || who.pos == CenterR || who.pos == CenterL ||
                        std::ranges::any_of(people_, [](const auto& other) { return other->IsUp; });
  if (is_alone) {
    while (!people_.empty()) Remove(people_.back().get());
    return;
  }
  Remove(Find(who.name));
  const auto there = std::ranges::find(people_, who.pos, [](const auto& other) { return other->Pos; });
  if (there != people_.end()) Remove(there->get());
}

AdvCharacter* AdvCharacterManager::Find(std::string_view name) const {
  const auto found =
      std::ranges::find(people_, name, [](const auto& person) { return person->object().name(); });
  return found == people_.end() ? nullptr : found->get();
}

void AdvCharacterManager::Remove(AdvCharacter* person) {
  if (!person) return;
  // Out of the list first, so that no loop over people_ meets a destroyed person.
  std::erase(people_, person);
  person->object().DestroyNow();
}

void AdvCharacterManager::Delete(std::string_view name) {
  Remove(Find(name));
}

void AdvCharacterManager::ChangeFace(std::string_view name, Symbol::Face face) {
  if (AdvCharacter* person = Find(name)) person->ChangeFace(face);
}

void AdvCharacterManager::MoveFoward(std::string_view name) {
  const AdvCharacter* speaker = Find(name);
  for (size_t i = 0; i < people_.size(); ++i) {
    const bool speaks = people_[i] == speaker;
    // With a base of 10 the speaker gets 12, and the others 10, 8 or 6 for index 0, 1 or 2. A name
    // that nobody bears dims everybody.
    people_[i]->SetDepth(speaks ? DepthBackCharacter_ + 2 : DepthBackCharacter_ - 2 * static_cast<int>(i));
    people_[i]->Focus(speaks);
  }
}

void AdvCharacterManager::Move(std::string name, float x, float y) {
  // A second call before the next entrance replaces the first. The name is looked up when the
  // action runs, so it may be that of the person about to enter.
  action_move_ = [this, name = std::move(name), x, y] {
    if (AdvCharacter* person = Find(name))
      person->object().SetPosition(person->object().position() + Vec3{x, y, 0});
  };
}

void AdvCharacterManager::Scale(std::string name, float scale) {
  action_scale_ = [this, name = std::move(name), scale] {
    if (AdvCharacter* person = Find(name)) person->object().SetScale({scale, scale, 1});
  };
}

void AdvCharacterManager::FocusForce() {
  for (const auto& person : people_) person->FocusForce();
}

void AdvCharacterManager::FocusRevert() {
  for (const auto& person : people_) person->FocusRevert();
}

}  // namespace game
