/*
 * Dresses a Figure in downloaded pictures and plays its actions. Init and InitPortrait go through
 * Take, which loads a sheet for each view or, for avatars, leaves the costumes to Dress; both use
 * the pictures in a callback from LoadAll. As loads can end in any order, request_ marks the
 * newest look and worn_ the newest costume of each part. Do looks up an action in kManners and
 * restarts the blinking that OnFrame continues.
 */
#include "game/figures/character_figure.h"

#include <algorithm>
#include <array>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/object/description.h"

namespace game {
namespace {

using enum CharacterActions::CharacterAngle;
using enum CharacterActions::ActionName;

constexpr float kEyesOpen = 3.5f, kEyesClosed = 0.15f;  // seconds
constexpr float kWalkRate = 1.4f;                       // matches the steps to the walking speed
constexpr std::string_view kSomebody = "staff_01";

// By ActionName.
struct Manner {
  std::string_view animation;
  bool lasts = false, blinks = false;
  // Follows from `lasts` unless given: sitting lasts but names 1, so the movement plays once and
  // the pose stays.
  int times = lasts ? 0 : 1;  // 0: without end
};
constexpr std::array<Manner, 14> kManners = {{{"stand"},
                                              {"emotion"},
                                              {"bow"},
                                              {"difficulty", true},
                                              {"eat", true},
                                              {"happy"},
                                              {"peppy"},
                                              {"stand", true, true},
                                              {"walk", true, true},
                                              {"sit down", true, true, 1},
                                              {"waiting", true},
                                              {"joy"},
                                              {"closed eyes"},
                                              {"base"}}};

const Manner& MannerOf(CharacterActions::ActionName action) {
  return kManners[static_cast<size_t>(action)];
}

// Calls `when_done` with all bundles once the last one is loaded; those that aren't available are null. False
// if `host` is gone by then.
using Assets = std::vector<AssetRef>;
Outcome LoadAll(Ref<Component> host, std::vector<std::string> names, std::function<void(Assets&)> when_done) {
  std::vector<OutcomeOf<AssetRef>> coming;
  // All bundles are requested before the first is awaited, so that one doesn't hold up the request
  // of the next.
  for (const std::string& name : names)
    coming.push_back(TheAssetBundles().GetAssetBundle(name, ArtKinds::AssetType::CharacterModel));
  Assets assets;
  for (OutcomeOf<AssetRef>& one : coming) {
    const AssetRef asset = co_await one;
    // A bundle without pictures counts as missing, so PictureOf can take the first one. Null keeps
    // the place, as callers match assets to names by index.
    assets.push_back(asset && !asset->pictures().empty() ? asset : nullptr);
  }
  // The callbacks use the host's bare `this`, so they mustn't run once it is gone.
  if (host) when_done(assets);
  co_return static_cast<bool>(host);
}

PicturePtr PictureOf(const AssetRef& asset) {
  return asset->pictures().begin()->second;
}

}  // namespace

COMPONENT(CharacterFigure)

// --- looks ---

WaitFor CharacterFigure::Init(const CharacterLook& look) {
  return Called([&](auto there) {
    Take(look, false, [this, there](bool fine) {
      if (!fine) figure().SetLook(kSomebody);
      PlayAction(Stand);
      there();
    });
  });
}

OutcomeOf<bool> CharacterFigure::InitPortrait(const CharacterLook& look) {
  return Called<bool>([&](auto there) { Take(look, true, there); });
}

void CharacterFigure::Take(const CharacterLook& look, bool front_only, std::function<void(bool)> when_done) {
  // ++request_ makes older loads stale: if A takes 1 and B then takes 2, A's end compares 1 with 2
  // and stays silent. It must come before LoadAll below, whose callback copies the new number.
  const auto end = [this, request = ++request_, when_done = std::move(when_done)](bool fine) {
    if (request == request_) when_done(fine);
  };
  // Costumes still loading for the former look are now painted only if the new look wears them
  // too.
  worn_.clear();
  for (const View view : {Figure::Front, Figure::Rear}) {
    figure().SetSheet(view, nullptr);
    sheets_[view] = nullptr;
  }
  if (look.clerk_type == state::ClerkType::Avatar) return Dress(look.parts, front_only, end);
  // The order matters: the callback uses the index as the View, 0 for the front and 1 for the
  // rear.
  std::vector<std::string> names{FigureBundles::GetBaseAssetName(look, Down)};
  if (!front_only) names.push_back(FigureBundles::GetBaseAssetName(look, Up));
  LoadAll(*this, names, [this, request = request_, end](Assets& assets) {
    const bool fine = std::ranges::all_of(assets, [](const AssetRef& asset) { return asset != nullptr; });
    // Sets nothing unless all pictures came and this is still the newest request, so front and
    // rear don't come from different looks.
    for (size_t view = 0; fine && request == request_ && view < assets.size(); ++view) {
      figure().SetSheet(static_cast<View>(view), PictureOf(assets[view]));
      sheets_[view] = std::move(assets[view]);
    }
    end(fine);
  });
}

WaitFor CharacterFigure::SetParts(const Parts& parts) {
  return Called([&](auto done) { Dress(parts, false, done); });
}

void CharacterFigure::Dress(const Parts& parts, bool front_only, std::function<void(bool)> when_done) {
  struct Piece {
    View view;
    int key;
    wire::Id<wire::AvatarCostume> costume;
  };
  std::vector<Piece> pieces;
  std::vector<std::string> names;
  for (const auto& [key, costume] : parts) {
    if (FigureBundles::GetPartsCell(key).empty()) continue;
    // Noted before loading, so that a later call can overrule this one: if part 5 gets costume A
    // and then B, A's picture arrives, finds B here and is skipped.
    worn_[key] = costume;
    for (const View view : {Figure::Front, Figure::Rear}) {
      if (view == Figure::Rear && front_only) continue;
      // Both lists grow together, so that pieces[i] describes assets[i]: two parts with both views
      // make four of each.
      pieces.push_back({view, key, costume});
      names.push_back(FigureBundles::GetPartsAssetName(view == Figure::Front ? Down : Up, key, costume));
    }
  }
  LoadAll(*this, names, [this, pieces = std::move(pieces), when_done = std::move(when_done)](Assets& assets) {
    bool is_dressed = false;
    for (size_t i = 0; i < pieces.size(); ++i) {
      const auto& [view, key, costume] = pieces[i];
      const auto wanted = worn_.find(key);
      if (!assets[i] || wanted == worn_.end() || wanted->second != costume) continue;
      figure().PaintPart(view, FigureBundles::GetPartsCell(key), PictureOf(assets[i]));
      // One painted piece is enough. With no parts, or none available, this stays false and Init
      // shows its substitute.
      is_dressed = true;
    }
    when_done(is_dressed);
  });
}

// --- actions ---

WaitFor CharacterFigure::Perform(ActionName action) {
  return Called([&](auto done) { Do(action, done); });
}

void CharacterFigure::Do(ActionName action, std::function<void()> when_done) {
  const Manner& manner = MannerOf(action);
  if (action == CloseEye || action == OpenEye) {
    if (MannerOf(now_action_).blinks) figure().eyes().Play(manner.animation);
    return;
  }
  // Comes before the check for repeats, so a character that is already waiting still turns round.
  if ((action == Happy || action == Waiting) && (angle_ == Left || angle_ == Up))
    SetAngle(angle_ == Left ? Right : Down);
  if (action == now_action_ && manner.lasts) return;
  now_action_ = action;
  const float rate = action == Walk ? kWalkRate : 1;
  figure().eyes().Play(manner.animation, manner.times, rate);
  figure().body().Play(manner.animation, manner.times, rate, std::move(when_done));
  are_eyes_closed_ = false;
  eye_timer_ = kEyesOpen;
}

void CharacterFigure::SetAngle(CharacterAngle angle) {
  angle_ = angle;
  // Two views give four angles: Down is the front and Right its mirror image, Left is the rear and
  // Up its mirror image.
  figure().SetView(angle == Down || angle == Right ? Figure::Front : Figure::Rear);
  figure().SetMirrored(angle == Right || angle == Up);
}

void CharacterFigure::OnFrame(float delta) {
  if (!can_blink_ || !MannerOf(now_action_).blinks || (eye_timer_ -= delta) > 0) return;
  are_eyes_closed_ = !are_eyes_closed_;
  // The eyes change at most once a frame: even if a frame takes 0.2 s, longer than the 0.15 s of a
  // blink, they are closed for one frame.
  eye_timer_ = are_eyes_closed_ ? kEyesClosed : kEyesOpen;
  figure().eyes().Play(are_eyes_closed_ ? "closed eyes" : "base");
}

}  // namespace game
