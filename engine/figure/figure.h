#pragma once
// Animated people.

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/painting.h"
#include "engine/draw/widget.h"
#include "engine/figure/rig.h"

namespace engine {

// Shows a figure from the front (facing the lower left) or from behind (facing the upper left); mirrored it
// faces right. The object's position is the figure's origin, 80 units above the soles.
class Figure : public Widget {
 public:
  enum View { Front, Rear };

  // Plays the animations of the body or the eyes: base, closed eyes, stand, walk, sit down, eat, emotion,
  // bow, difficulty, happy, peppy, waiting, joy.
  class Mover {
   public:
    static constexpr int kForever = 0, kAsStored = -1;

    // Starts an animation and plays it `times` times. The previous one is stopped, and its `end` isn't
    // called. After the last round the final pose stays and `end` is called. Returns false if there is no
    // such animation.
    bool Play(std::string_view animation, int times = kAsStored, float rate = 1,
              std::function<void()> end = {});
    void SetPaused(bool paused) { is_paused_ = paused; }
    bool IsPlaying() const { return is_playing_; }
    const std::string& animation() const { return name_; }
    float rate() const { return rate_; }
    // While frozen, the pose doesn't change, whatever is playing.
    void SetFrozen(bool frozen) { is_frozen_ = frozen; }

   private:
    friend class Figure;
    // Switches to another skeleton and continues the animation there.
    void Use(const Rig::Root& root);
    void Step(float delta);
    void Pose();

    const Rig::Root* root_ = nullptr;
    const Rig::Animation* playing_ = nullptr;
    std::string name_;
    std::function<void()> end_;
    float time_ = 0, rate_ = 1;
    int times_ = 1;
    bool is_playing_ = false, is_paused_ = false, is_frozen_ = false;
    std::vector<PosedPart> parts_;
  };

  static void Describe(Description& d);

  // The skeleton of all figures. If the game's content lacks it, logs an error and returns an empty one.
  static const Rig& TheRig(View view);

  // Uses the sheets "figure/NAME_front" and "figure/NAME_rear".
  void SetLook(std::string_view name);
  // Sets the painted sheet for one view. A child's sheet is smaller than the rig's: its size is that of the
  // person.
  void SetSheet(View view, PicturePtr sheet);
  // Starts a transparent sheet of its own for one view and returns it, for figures composed of parts.
  Painting& Paint(View view);
  // Paints a part's picture into a cell ("Hair", "Clothes" …) of such a sheet. Ignores unknown cells.
  void PaintPart(View view, std::string_view cell, PicturePtr part);
  // True if the sheet of the current view is completely loaded.
  bool IsReady();

  View view() const { return view_; }
  // The body continues its animation.
  void SetView(View view);
  bool is_mirrored() const { return is_mirrored_; }
  void SetMirrored(bool mirrored) { is_mirrored_ = mirrored; }
  // The shadow below the feet. Pictures of faces and on cards have none.
  void SetShadow(bool yes) { has_shadow_ = yes; }

  Mover& body() { return body_; }
  // Visible only from the front.
  Mover& eyes() { return eyes_; }
  // Plays the same animation with body and eyes.
  void Play(std::string_view animation, int times = Mover::kAsStored, float rate = 1);

  Vec2 NaturalSize() const override { return {112, 160}; }
  void OnCreate() override;
  void OnFrame(float delta) override;
  void Draw(Canvas& canvas) override;

 private:
  void DrawParts(Canvas& canvas, const std::vector<PosedPart>& parts);

  View view_ = Front;
  PicturePtr sheets_[2];
  std::unique_ptr<Painting> paintings_[2];
  Mover body_, eyes_;
  bool is_mirrored_ = false, has_shadow_ = true;
};

}  // namespace engine
