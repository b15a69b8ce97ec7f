/*
 * Holds the bodies, places and stopwatch that the scene's benchmarks share, and runs the scene
 * with the engine. Each body sits in a component that moves its sprite and pulls on a partner. The
 * stopwatch decides when the run is over.
 */
#include "bench/scene.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>

#include "base/content.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/draw/label.h"
#include "engine/draw/renderer.h"
#include "engine/draw/sprite.h"

namespace bench {

using namespace engine;

// --- common ---

int SpriteCount(Arguments arguments) {
  // At least 2; text that isn't a number gives 2 as well.
  return arguments.empty() ? 2000 : std::max(2, std::atoi(arguments[0]));
}

Vec2 ButtonPlace(int button) {
  // Four buttons to a row: button 5 is in column 1 of row 1, at {-78, -200}.
  return {static_cast<float>(button % 4) * 156 - 234, static_cast<float>(button / 4) * 200 - 400};
}

void Body::Step(Body& partner, float delta) {
  // Pulls the partner towards this body, while this body's own speed stays as it is.
  partner.speed += (at - partner.at) * (0.2f * delta);
  at += speed * delta;
  // Turns back only when moving outwards; otherwise a body still beyond the edge would flip on
  // every step and stay stuck there.
  if (std::abs(at.x) > kHalfScreen.x && at.x * speed.x > 0) speed.x = -speed.x;
  if (std::abs(at.y) > kHalfScreen.y && at.y * speed.y > 0) speed.y = -speed.y;
}

std::vector<Body> StartingBodies(int count) {
  std::vector<Body> bodies;
  for (int i = 0; i < count; ++i) {
    // Spreads the bodies between -1 and 1 without random numbers, so each run starts alike. For i
    // = 3 and step 379, 1137 % 1000 is 137, which gives -0.726.
    const auto share = [i](int step) { return static_cast<float>(i * step % 1000) / 500 - 1; };
    bodies.push_back({kHalfScreen * Vec2{share(379), share(613)}, Vec2{share(211), share(457)} * 100});
  }
  return bodies;
}

bool Stopwatch::FrameShown() {
  using namespace std::chrono;
  const double now = duration<double>(steady_clock::now().time_since_epoch()).count();
  // The clock starts at the second frame and stops at the 302nd, so exactly 300 frames lie
  // between.
  if (++frames_ == 2) {
    std::puts("first");
    std::fflush(stdout);
    start_ = now;
  }
  if (frames_ < 302) return false;
  std::printf("frame_ms %.3f\n", (now - start_) / 300 * 1000);
  return true;
}

// --- with the engine ---

namespace {

class Mover : public Component {
 public:
  Body body;
  Ref<Mover> partner;

  void OnFrame(float delta) override {
    if (partner) body.Step(partner->body, delta);
    object().SetPosition(body.at);
  }
};

Sprite& AddSprite(const char* picture, Vec2 at, Vec2 size) {
  Sprite& sprite = Object::Make(picture).Add<Sprite>();
  sprite.SetPicture(picture);
  sprite.SetSize(size);
  sprite.object().SetPosition(at);
  return sprite;
}

int Run(Arguments arguments) {
  const int count = SpriteCount(arguments);
  App app({.unlimited = true});
  AddPictures(base::ContentFolder() / "share/pictures");
  AddSprite(kBackground, {}, kHalfScreen * 2);
  std::vector<Mover*> movers;
  for (const Body& body : StartingBodies(count)) {
    Mover& mover = AddSprite(kSprite, body.at, {kSpriteSize, kSpriteSize}).object().Add<Mover>();
    mover.body = body;
    movers.push_back(&mover);
  }
  // Needs a loop of its own, since a partner may come later in the list and must exist first.
  for (int i = 0; i < count; ++i)
    movers[static_cast<size_t>(i)]->partner = movers[static_cast<size_t>(PartnerOf(i, count))];
  for (int i = 0; i < kButtons; ++i) {
    Sprite& button = AddSprite(kButton, ButtonPlace(i), {140, 80});
    Label& label = Object::Make("label", &button.object()).Add<Label>();
    label.SetText("はい");
    label.SetFont(28);
    label.SetOutline(kCocoa);
  }

  Stopwatch watch;
  for (;;) {
    app.Step();
    // Count frames only once all pictures are loaded.
    if (TheRenderer().IsComplete() && watch.FrameShown()) return 0;
  }
}

const Entry scene("scene", "draws 20 buttons and N moving objects: \"first\" frame, \"frame_ms\" of 300 more",
                  Run);

}  // namespace
}  // namespace bench
