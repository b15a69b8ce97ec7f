#pragma once
// The people of the game.

#include <functional>
#include <string>
#include <string_view>

#include "engine/draw/painting.h"
#include "engine/draw/widget.h"
#include "engine/figure/rig.h"

namespace engine {

// Shows a figure from the front (looking to the lower left) or from behind (to the upper left); mirrored it
// looks to the right. The object's place is the figure's origin, 80 units above the soles.
class Figure : public Widget {
 public:
  enum View { Front, Rear };

  // Plays the animations of the body or of the eyes: base, closed eyes, stand, walk, sit down, eat, emotion,
  // bow, difficulty, happy, peppy, waiting, joy.
  class Mover {
   public:
    static constexpr int kForever = 0, kAsStored = -1;

    // From its beginning, so many times; what played before ends without its `end`. When it is over the last
    // pose stays and `end` is called. False if there is no such animation.
    bool Play(std::string_view animation, int times = kAsStored, float rate = 1,
              std::function<void()> end = {});
    // Ends it where it stands, without its `end`.
    void Stop();
    void SetPaused(bool paused) { is_paused_ = paused; }
    bool IsPlaying() const { return is_playing_; }
    const std::string& animation() const { return name_; }
    float rate() const { return rate_; }
    // Frozen, the picture stays as it is, whatever plays.
    void SetFrozen(bool frozen) { is_frozen_ = frozen; }

   private:
    friend class Figure;
    // Moves by another skeleton and goes on there.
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

  // The skeleton of all figures; empty, with a line in the log, if the game's content lacks it.
  static const Rig& TheRig(View view);

  // Takes the sheets "figure/NAME_front" and "figure/NAME_rear".
  void SetLook(std::string_view name);
  // The painted sheet for one view. For a child it is smaller than the rig's: its size says how large the
  // person is.
  void SetSheet(View view, PicturePtr sheet);
  // Begins an own sheet for one view, transparent, and gives it back: for figures put together from parts.
  Painting& Paint(View view);
  // Paints a part's picture into the cell of that name ("Hair", "Clothes" …) of such a sheet. Nothing happens
  // for an unknown cell.
  void PaintPart(View view, std::string_view cell, PicturePtr part);
  // Whether all of the sheet of the present view is there.
  bool IsReady();

  View view() const { return view_; }
  // What the body plays goes on.
  void SetView(View view);
  bool is_mirrored() const { return is_mirrored_; }
  void SetMirrored(bool mirrored) { is_mirrored_ = mirrored; }
  // The spot below the feet; pictures of faces and cards go without.
  void SetShadow(bool yes) { has_shadow_ = yes; }

  Mover& body() { return body_; }
  // Seen only from the front.
  Mover& eyes() { return eyes_; }
  // Body and eyes play the same.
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
