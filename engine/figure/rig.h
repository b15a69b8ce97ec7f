#pragma once
// The skeleton of all figures and its animations; for the file format see content/art/rig/README.md. A figure
// is one painted sheet; the rig defines which rectangle of it moves where.

#include <array>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/geometry.h"

namespace engine {

// A rectangle of the sheet and its placement at one moment.
struct PosedPart {
  std::string_view name;
  Rect area;     // in pixels of the sheet, y down
  Rect box;      // the same picture relative to its joint, in units, y up
  bool flipped;  // the picture is mirrored within its box
  Matrix place;  // from the joint to the figure's origin, 80 units above the soles
  float alpha;
};

class Rig {
 public:
  struct Part {
    std::string name;
    std::optional<size_t> parent;  // index among the parts of its root
    Vec2 position;
    Rect area, box;  // without an area it is only a joint
    bool flipped = false, shown = true;
    int order = 0;
  };

  enum Channel { X, Y, Turn, ScaleX, ScaleY, Alpha, Shown, kChannels };
  enum class Ease { Step, Linear, Sine };
  struct Key {
    float time, value;
    Ease ease;
  };
  struct Animation {
    float length = 0;
    int plays = 1;    // 0: for ever
    float base = 80;  // units from the figure's origin down to its soles, or to its seat
    // Keys for each part and channel; no keys mean the rest position.
    std::vector<std::array<std::vector<Key>, kChannels>> tracks;
  };

  // A body or a pair of eyes, which plays one animation at a time.
  class Root {
   public:
    const std::string& name() const { return name_; }
    // Returns null if there is no animation of this name.
    const Animation* Find(std::string_view animation) const;
    const std::map<std::string, Animation, std::less<>>& animations() const { return animations_; }
    // Replaces `parts` with the visible ones at this second of the animation, rearmost first. After the end
    // of the animation, its last pose stays.
    void Pose(const Animation& animation, float time, std::vector<PosedPart>& parts) const;

   private:
    friend class RigReader;
    std::string name_;
    std::vector<Part> parts_;
    std::vector<size_t> drawn_;  // parts with a picture, rearmost first
    std::map<std::string, Animation, std::less<>> animations_;
  };

  // Returns null if the text isn't a valid rig; `mistake` then says why.
  static std::shared_ptr<const Rig> Read(std::string_view json, std::string* mistake = nullptr);

  Vec2 sheet_size() const { return sheet_size_; }
  // The body first; only the front view has eyes.
  const std::vector<Root>& roots() const { return roots_; }
  // The cell of the sheet into which a costume part is painted ("Hair", "Clothes" …); null if it is unknown.
  const Rect* Cell(std::string_view name) const;

 private:
  friend class RigReader;
  Vec2 sheet_size_;
  std::map<std::string, Rect, std::less<>> cells_;
  std::vector<Root> roots_;
};

}  // namespace engine
