/*
 * Reads skeletons from JSON and computes where their parts are at a given moment of an animation.
 * The reader throws at the first mistake, and Rig::Read turns that into a null pointer and a
 * message. Posing evaluates the keys of each part and then applies its parent's matrix, relying on
 * two rules the reader keeps: a parent comes before its children, and each animation has one track
 * per part, at the same index.
 */
#include "engine/figure/rig.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

#include "base/rapid_json.h"

namespace engine {
namespace {

// The position of a name is the index of its channel in a track, so the order has to match the
// constants that Pose uses.
constexpr std::array<std::string_view, Rig::kChannels> kChannelNames{"x",  "y",     "rot", "sx",
                                                                     "sy", "alpha", "show"};

// Needs keys in ascending time; the reader keeps the order of the file. Before the first key and
// after the last one their values hold, and each key's ease applies from it to the next. Between
// value 10 at time 0 and 20 at time 2, time 0.5 gives 12.5 if linear and about 11.5 with sine.
float ValueAt(const std::vector<Rig::Key>& keys, float time, float at_rest) {
  if (keys.empty()) return at_rest;
  // Finds the first key that is strictly later, so of several keys with the same time the last one
  // counts.
  const auto next = std::ranges::upper_bound(keys, time, {}, &Rig::Key::time);
  if (next == keys.begin()) return keys.front().value;
  const Rig::Key& last = *(next - 1);
  if (next == keys.end() || last.ease == Rig::Ease::Step) return last.value;
  float share = (time - last.time) / (next->time - last.time);
  if (last.ease == Rig::Ease::Sine) share = 0.5f - 0.5f * std::cos(std::numbers::pi_v<float> * share);
  return last.value + (next->value - last.value) * share;
}

using Json = rapidjson::Value;

// Throws the type that Rig::Read catches. As it never returns, functions may end with it instead
// of a return value.
[[noreturn]] void Expect(std::string_view what) {
  throw std::runtime_error(std::string(what) + " expected");
}

const Json& Member(const Json& json, const char* name) {
  // Checked first, because RapidJSON's operator[] asserts that the member exists.
  if (!json.IsObject() || !json.HasMember(name)) Expect(name);
  return json[name];
}
auto MembersOf(const Json& json) {
  if (!json.IsObject()) Expect("an object");
  return json.GetObject();
}
// Size 0 accepts a list of any length.
auto Array(const Json& json, size_t size = 0) {
  if (!json.IsArray() || (size && json.Size() != size)) Expect("a list of the right length");
  return json.GetArray();
}
float Number(const Json& json) {
  if (!json.IsNumber()) Expect("a number");
  return json.GetFloat();
}
std::string Text(const Json& json) {
  if (!json.IsString()) Expect("a text");
  return json.GetString();
}
Vec2 Pair(const Json& json) {
  const auto numbers = Array(json, 2);
  return {Number(numbers[0]), Number(numbers[1])};
}
Rect Area(const Json& json) {
  const auto numbers = Array(json, 4);
  return {Number(numbers[0]), Number(numbers[1]), Number(numbers[2]), Number(numbers[3])};
}

}  // namespace

// Parses the file; throws an exception on any mistake.
class RigReader {
 public:
  void Read(const Json& json, Rig& rig) {
    if (Number(Member(json, "format")) != 1) Expect("format 1");
    // Has to be set before the roots are read, since ReadPart converts pixels to units with it: 2
    // pixels per unit make 0.5.
    pixel_ = 1 / Number(Member(json, "pixelsPerUnit"));
    rig.sheet_size_ = Pair(Member(json, "texture"));
    for (const auto& cell : MembersOf(Member(json, "cells")))
      rig.cells_[cell.name.GetString()] = Area(cell.value);
    for (const Json& root : Array(Member(json, "roots"))) ReadRoot(root, rig.roots_.emplace_back());
    if (rig.roots_.empty()) Expect("a root");
  }

 private:
  void ReadRoot(const Json& json, Rig::Root& root) {
    root.name_ = Text(Member(json, "name"));
    // Each part is added only after it was read, so its parent can only be an earlier one.
    // Animations follow after all parts, because their tracks refer to parts by name.
    for (const Json& part : Array(Member(json, "parts"))) root.parts_.push_back(ReadPart(part, root));
    for (size_t i = 0; i < root.parts_.size(); ++i) {
      // Parts without an area are mere joints: they move their children but aren't drawn.
      if (root.parts_[i].area.width > 0) root.drawn_.push_back(i);
    }
    // Stable, so that parts of equal order stay in the order of the file.
    std::ranges::stable_sort(root.drawn_, {}, [&](size_t part) { return root.parts_[part].order; });
    for (const auto& animation : MembersOf(Member(json, "animations"))) {
      root.animations_[animation.name.GetString()] = ReadAnimation(animation.value, root);
    }
  }

  Rig::Part ReadPart(const Json& json, const Rig::Root& root) {
    Rig::Part part;
    part.name = Text(Member(json, "name"));
    if (const std::string parent = Text(Member(json, "parent")); !parent.empty())
      part.parent = Find(root, parent);
    part.position = Pair(Member(json, "pos"));
    part.shown = !json.HasMember("show") || json["show"].IsTrue();
    if (json.HasMember("rect")) {
      part.area = Area(json["rect"]);
      part.order = static_cast<int>(Number(Member(json, "order")));
      part.flipped = json.HasMember("flipX") && json["flipX"].IsTrue();
      const Vec2 joint = Pair(Member(json, "pivot"));
      // The pivot is measured from the upper left of the unflipped picture. With width 40, pivot x
      // 10 and 0.5 units per pixel, the box begins at -5, or at -15 if flipped. With height 60 and
      // pivot y 20 its lower edge is at -20 and its upper edge at 10.
      const float left = part.flipped ? part.area.width - joint.x : joint.x;
      part.box = {-left * pixel_, (joint.y - part.area.height) * pixel_, part.area.width * pixel_,
                  part.area.height * pixel_};
    }
    return part;
  }

  Rig::Animation ReadAnimation(const Json& json, const Rig::Root& root) {
    Rig::Animation animation{Number(Member(json, "length")), static_cast<int>(Number(Member(json, "loop")))};
    if (json.HasMember("base")) animation.base = Number(json["base"]);
    // Parts that the animation doesn't mention get empty channels, so Pose can index every track
    // and finds the values at rest.
    animation.tracks.resize(root.parts_.size());
    for (const auto& track : MembersOf(Member(json, "tracks"))) {
      // Find throws if there is no such part, so the result can be dereferenced without a check.
      auto& channels = animation.tracks[*Find(root, track.name.GetString())];
      for (const auto& channel : MembersOf(track.value)) {
        const auto name = std::ranges::find(kChannelNames, channel.name.GetString());
        if (name == kChannelNames.end())
          Expect("a channel instead of " + std::string(channel.name.GetString()));
        auto& keys = channels[static_cast<size_t>(name - kChannelNames.begin())];
        for (const Json& key : Array(channel.value)) keys.push_back(ReadKey(key));
      }
    }
    return animation;
  }

  // A key is a list of time, value and ease, where the ease describes the way to the next key.
  Rig::Key ReadKey(const Json& json) {
    const auto key = Array(json, 3);
    const std::string ease = Text(key[2]);
    if (ease == "step") return {Number(key[0]), Number(key[1]), Rig::Ease::Step};
    if (ease == "linear") return {Number(key[0]), Number(key[1]), Rig::Ease::Linear};
    if (ease == "sine") return {Number(key[0]), Number(key[1]), Rig::Ease::Sine};
    Expect("step, linear or sine");
  }

  std::optional<size_t> Find(const Rig::Root& root, std::string_view name) {
    const auto part = std::ranges::find(root.parts_, name, &Rig::Part::name);
    if (part == root.parts_.end()) Expect("a part that is called " + std::string(name));
    return static_cast<size_t>(part - root.parts_.begin());
  }

  float pixel_ = 0;  // size in units
};

// Errors of the parser are thrown as well, so that they take the same way out as mistakes in the
// content. A partly filled rig is dropped, and `mistake` is written only on failure.
std::shared_ptr<const Rig> Rig::Read(std::string_view json, std::string* mistake) {
  rapidjson::Document document;
  document.Parse(json.data(), json.size());
  auto rig = std::make_shared<Rig>();
  try {
    if (document.HasParseError())
      throw std::runtime_error(rapidjson::GetParseError_En(document.GetParseError()));
    RigReader().Read(document, *rig);
    return rig;
  } catch (const std::runtime_error& error) {
    if (mistake) *mistake = error.what();
    return nullptr;
  }
}

// The pointer leads into the rig itself and must not outlive it.
const Rect* Rig::Cell(std::string_view name) const {
  const auto cell = cells_.find(name);
  return cell == cells_.end() ? nullptr : &cell->second;
}

const Rig::Animation* Rig::Root::Find(std::string_view animation) const {
  const auto found = animations_.find(animation);
  return found == animations_.end() ? nullptr : &found->second;
}

void Rig::Root::Pose(const Animation& animation, float time, std::vector<PosedPart>& posed) const {
  // Kept between calls to save allocations; each thread has its own, and each call overwrites all
  // places it uses.
  thread_local std::vector<Matrix> places;
  places.resize(parts_.size());
  for (size_t i = 0; i < parts_.size(); ++i) {
    const Part& part = parts_[i];
    const auto& keys = animation.tracks[i];
    // Keys are offsets from the part's own position, so a part without keys stays there.
    const Vec2 position = part.position + Vec2{ValueAt(keys[X], time, 0), ValueAt(keys[Y], time, 0)};
    places[i] = Matrix::Place(position, {0, 0, ValueAt(keys[Turn], time, 0)},
                              {ValueAt(keys[ScaleX], time, 1), ValueAt(keys[ScaleY], time, 1), 1});
    // The parent's place is already complete here, with all its ancestors applied, because parents
    // have smaller indices.
    if (part.parent) places[i] = places[*part.parent] * places[i];
  }
  posed.clear();
  for (const size_t i : drawn_) {
    const Part& part = parts_[i];
    const auto& keys = animation.tracks[i];
    // Visibility and alpha aren't inherited: a hidden part still moves its children, and they are
    // shown by their own keys.
    if (ValueAt(keys[Shown], time, part.shown) < 0.5f) continue;
    posed.push_back({part.name, part.area, part.box, part.flipped, places[i], ValueAt(keys[Alpha], time, 1)});
  }
}

}  // namespace engine
