/*
 * Builds a layout on a temporary stage with its own camera, photographs it and destroys the stage.
 * While the builder works, it hands over nodes with sample data, and these fill labels, figures,
 * bars and sprites. A sprite's sample can itself be a layout, which is drawn by the same steps
 * before the outer one is finished, so drawing is recursive.
 */
#include "engine/ui/layout_picture.h"

#include <algorithm>
#include <filesystem>
#include <limits>
#include <string>
#include <utility>
#include <vector>

#include "base/content.h"
#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/draw/particles.h"
#include "engine/draw/sprite.h"
#include "engine/figure/figure.h"
#include "engine/ui/builder.h"
#include "engine/ui/slider.h"

namespace engine {
namespace {

constexpr Colour kGround{0.93f, 0.87f, 0.83f};
constexpr float kScale = 2;  // pixels per unit of pictures inside a picture

class Easel {
 public:
  Easel() : reader_(base::ContentFolder() / "share/layouts", LayoutReader::Samples::Keep) {
    const std::filesystem::path samples = base::ContentFolder() / "samples";
    AddPictures(samples);
    // The layouts among the samples join the game's in one reader, so both can be drawn and used
    // as samples. A file that can't be read counts as empty text.
    for (const std::string& path : LayoutReader(samples / "layouts").Paths())
      reader_.Add(path, base::ReadFile(samples / "layouts" / (path + ".xml")).value_or(""));
    // The rules hold `this`, so the Easel must stay where it was made.
    rules_.has_layout = [this](std::string_view path) { return reader_.Has(path); };
    rules_.say = [](const LayoutMistake& mistake) { base::LogWarning("{}", mistake.ToText()); };
    rules_.show_sample = [this](const LayoutNode& node, Object& object) { Show(node.Get("sample"), object); };
  }

  Pixels Draw(std::string_view path, float scale) {
    const Layout* layout = reader_.Find(path);
    // Logged before the check for null, so that the reasons for a failed reading are told as well.
    for (const LayoutMistake& mistake : reader_.TakeMistakes()) rules_.say(mistake);
    if (!layout) {
      base::LogError("there is no layout \"{}\"", path);
      return {};
    }
    Object& stage = Object::Make("stage");
    Camera& camera = stage.Add<Camera>();
    const Vec2 area = TheScreen().Area();
    camera.SetHeight(area.y);
    camera.SetTarget(static_cast<int>(area.x * scale), static_cast<int>(area.y * scale));
    Sprite& ground = Object::Make("ground", &stage).Add<Sprite>();
    // The lowest possible order puts the ground behind the layout.
    ground.object().Add<Panel>().SetOrder(std::numeric_limits<int>::min());
    ground.SetPicture("white");
    ground.SetColour(kGround);
    ground.SetSize(area);
    // Noted only while the layout is being built, since that is when samples are shown; see Show.
    drawing_.emplace_back(path);
    Builder builder(rules_);
    builder.Build(*layout, &stage);
    builder.Awake();
    drawing_.pop_back();
    for (Particles* particles : stage.GetAllBelow<Particles>()) Spread(*particles);
    Pixels pixels = camera.Photograph();
    stage.DestroyNow();
    return pixels;
  }

 private:
  // Shows the particles half way through their first life.
  static void Spread(Particles& particles) {
    particles.Play();
    // With a delay of 0.2 and a life of 1 second this is 0.7 seconds, passed in steps of a
    // sixtieth as in a running game.
    const float half = particles.settings().delay + particles.settings().life / 2;
    for (float time = 0; time < half; time += 1 / 60.f) particles.OnFrame(1 / 60.f);
  }

  // The first fitting component decides what the sample means: text, a look, a number or a
  // picture. For a sprite, a sample with a blank is a character, whose look follows the blank;
  // otherwise it is a layout if there is one of that name, or else the name of a picture.
  void Show(const std::string& sample, Object& object) {
    if (auto* label = object.Get<Label>()) return label->SetText(base::Replace(sample, "\\n", "\n"));
    if (auto* figure = object.Get<Figure>()) return figure->SetLook(sample);
    if (auto* bar = object.Get<Progress>()) return bar->SetValue(std::strtof(sample.c_str(), nullptr));
    auto* sprite = object.Get<Sprite>();
    if (!sprite) return;
    if (const size_t blank = sample.find(' '); blank != sample.npos) {
      sprite->SetPicture(Portrait(sample.substr(blank + 1), sample.starts_with("face"), sprite->DrawnSize()));
    } else if (reader_.Has(sample)) {
      // A layout that contains itself, directly or through others, would be drawn without end; the
      // sprite keeps its picture instead.
      if (std::ranges::find(drawing_, sample) != drawing_.end()) return;
      // Drawn and declared at the same scale, so that the picture keeps its size in units but has
      // twice the pixels each way.
      sprite->SetPicture(Picture::Make(Draw(sample, kScale), kScale));
    } else {
      sprite->SetPicture(sample);
    }
  }

  // A character's face or whole figure, as large as fits.
  static PicturePtr Portrait(const std::string& look, bool is_face, Vec2 size) {
    // The smaller ratio makes both sides fit: a whole figure in 240 x 168 gets min(2, 1) = 1, a
    // face in 50 x 80 gets 0.5.
    const float scale = is_face ? std::min(size.x, size.y) / 100 : std::min(size.x / 120, size.y / 168);
    Object& stage = Object::Make("portrait");
    Camera& camera = stage.Add<Camera>();
    camera.SetHeight(size.y);
    camera.SetTarget(static_cast<int>(size.x * kScale), static_cast<int>(size.y * kScale));
    Object& place = Object::Make("figure", &stage);
    place.SetPosition({0, (is_face ? -25 : -3) * scale});
    place.SetScale({scale, scale, 1});
    Figure& figure = place.Add<Figure>();
    figure.SetShadow(false);
    figure.SetLook(look);
    Pixels pixels = camera.Photograph();
    stage.DestroyNow();
    return Picture::Make(std::move(pixels), kScale);
  }

  LayoutReader reader_;
  Builder::Rules rules_;
  std::vector<std::string> drawing_;
};

}  // namespace

Pixels DrawLayout(std::string_view path, float scale) {
  // Made at the first call and kept, so the samples are gathered only once.
  static Easel easel;
  return easel.Draw(path, scale);
}

}  // namespace engine
