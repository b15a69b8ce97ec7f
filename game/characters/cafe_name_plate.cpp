/*
 * Keeps a name and an optional greeting over a character by turning the character's place on the
 * map into one on the screen after each frame. Init fills in the labels and places the plate,
 * which stays at scale zero until Show sets is_shown_. Show also starts the loop that turns the
 * greeting on and off, and StopGreeting ends it. OnAfterFrame does the rest: position, scale,
 * depth, and the end of the plate when its owner is gone.
 */
#include "game/characters/cafe_name_plate.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/characters/cafe_character.h"
#include "state/common/random.h"

namespace game {
namespace {

constexpr Colour kWhite{1, 1, 1};
const Colour kGreen = Colour::FromRgba(0xA2E636FF), kPink = Colour::FromRgba(0xFF928FFF),
             kYellow = Colour::FromRgba(0xFFCE26FF);
constexpr float kPlateEdge = 14, kMark = 16;  // beside the name, on the plate
// The edges of a greeting, from its owner, and how far it can move to stay on the screen.
constexpr float kLeft = 144, kRight = 116, kFarthest = 120;

}  // namespace

COMPONENT(CafeNamePlate)

void CafeNamePlate::Init(CafeCharacter& owner, Whose whose, const std::string& name,
                         const std::string& greeting) {
  using enum Whose;
  owner_ = owner;
  // Players can write these texts, so tags in them must appear as plain characters.
  for (Label* label : {NameLabel_.get(), MessageLabel_.get()}) label->SetMarkup(false);
  const Colour colour = whose == Neighbour         ? kWhite
                        : whose == SpecialCustomer ? kYellow
                        : whose == Vip             ? kPink
                                                   : kGreen;
  ShowName(name, colour, whose == Player || whose == Neighbour);
  MessageLabel_->SetText(greeting);
  StopGreeting();
  OnAfterFrame(0);
}

void CafeNamePlate::ShowName(const std::string& name, Colour colour, bool is_marked) {
  NameLabel_->SetColour(colour);
  NameLabel_->SetText(name);
  // A name 100 wide gives a plate of 128, or 144 with the mark. The marked name then moves right
  // by 8, half a mark, to stay centred in the room that is left.
  const float width = NameLabel_->NaturalSize().x + 2 * kPlateEdge + (is_marked ? kMark : 0);
  Plate_->SetSize({width, Plate_->size().y});
  SpriteIconFriend_->SetActive(is_marked);
  if (!is_marked) return;
  const float left = -width / 2;
  SpriteIconFriend_->SetPosition({left, SpriteIconFriend_->position().y});
  NameLabel_->object().SetPosition({kMark / 2, NameLabel_->object().position().y});
}

void CafeNamePlate::Show() {
  is_shown_ = true;
  talk_.Stop();
  if (MessageLabel_->text().empty()) return;  // many players have never written one
  talk_ = Start([this]() -> Routine {
    for (;;) {
      MessageRoot_->SetActive(true);
      co_await Seconds(static_cast<float>(3 + state::TheRandom().Fraction()));
      MessageRoot_->SetActive(false);
      co_await Seconds(static_cast<float>(5 + 5 * state::TheRandom().Fraction()));
    }
  });
}

void CafeNamePlate::StopGreeting() {
  talk_.Stop();
  MessageRoot_->SetActive(false);
}

void CafeNamePlate::OnAfterFrame(float) {
  const auto* camera = owner_ ? owner_->object().GetAbove<CafeCamera>() : nullptr;
  if (!camera) return object().Destroy();
  const float size = camera->ViewSize();
  const Vec2 way = (owner_->object().position() - camera->object().position()).xy() + Vec2{0, 60};
  object().SetPosition(way * (1 / size));
  object().SetScale(is_shown_ && owner_->IsVisible() ? Vec3{1, 1, 1} : Vec3{});
  // Moves the texts closer as the view widens: the name is at 280 for a view size of 0.4 or less,
  // at 160 for 0.8, and at 40 from 2 on. The greeting stays 40 higher.
  const float near = 240 * std::sqrt(std::clamp(size - 0.4f, 0.f, 1.6f) / 1.6f);
  NameRoot_->SetPosition(Vec2{0, 280 - near});
  const float here = way.x / size, edge = TheScreen().Area().x / 2;
  // With an edge at 500 and the owner at 450, the greeting would reach 566, so it moves left by
  // 66.
  const float along = std::max(0.f, kLeft - edge - here) - std::max(0.f, here + kRight - edge);
  MessageRoot_->SetPosition(Vec2{std::clamp(along, -kFarthest, kFarthest), 320 - near});
  // The name plate of a character in front covers that of a character behind.
  const int higher = owner_->RendererDepth() - std::exchange(depth_, owner_->RendererDepth());
  if (higher == 0) return;
  // Adding only the difference keeps the order of the widgets among themselves. As depth_ starts
  // at 0, the first call adds the owner's whole depth.
  for (Widget* widget : object().GetAllBelow<Widget>()) widget->SetDepth(widget->depth() + higher);
}

}  // namespace game
