#pragma once
// The skeleton of all figures and its animations (content/art/rig/README.md describes the file). A figure is
// one painted sheet; the rig says which rectangle of it moves where.

#include <array>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/matrix.h"

namespace engine {

// A rectangle of the sheet, placed for one moment.
struct PosedPart {
  std::string_view name;
  Rect area;     // pixels of the sheet, y down
  Rect box;      // the same picture round its joint, in units, y up
  bool flipped;  // the picture is mirrored within its box
  Matrix place;  // from the joint to the figure's origin, 80 units above the soles
  float alpha;
};

class Rig {
 public:
  struct Part {
    std::string name;
    std::optional<size_t> parent;  // place among the parts of its root
    Vec2 position;
    Rect area, box;  // without an area it is a bare joint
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
    int plays = 1;  // 0: without end
    // Keys for each part and channel; none: at rest.
    std::vector<std::array<std::vector<Key>, kChannels>> tracks;
  };

  // A body or a pair of eyes: what plays one animation.
  class Root {
   public:
    const std::string& name() const { return name_; }
    // Null if the root has no animation of this name.
    const Animation* Find(std::string_view animation) const;
    const std::map<std::string, Animation, std::less<>>& animations() const { return animations_; }
    // Replaces `parts` by the visible ones at this second of the animation, the hindmost first. After the
    // animation's end its last pose stays.
    void Pose(const Animation& animation, float time, std::vector<PosedPart>& parts) const;

   private:
    friend class RigReader;
    std::string name_;
    std::vector<Part> parts_;
    std::vector<size_t> drawn_;  // parts with a picture, the hindmost first
    std::map<std::string, Animation, std::less<>> animations_;
  };

  // Null when the text is no rig; `mistake` then says why.
  static std::shared_ptr<const Rig> Read(std::string_view json, std::string* mistake = nullptr);

  Vec2 sheet_size() const { return sheet_size_; }
  // The body first; only the front view has eyes.
  const std::vector<Root>& roots() const { return roots_; }
  // Where a costume part's picture is painted on the sheet ("Hair", "Clothes" …); null for an unknown one.
  const Rect* Cell(std::string_view name) const;

 private:
  friend class RigReader;
  Vec2 sheet_size_;
  std::map<std::string, Rect, std::less<>> cells_;
  std::vector<Root> roots_;
};

}  // namespace engine
