#include "engine/draw/picture.h"

#include <SDL.h>

#include <set>

#include "base/log.h"
#include "engine/draw/device.h"
#include "engine/object/value.h"
#include "engine/routine/worker.h"

namespace engine {

// --- decoding ---

struct Sheet::Loading {
  std::function<Pixels()> decode;
  Pixels pixels;
  bool begun = false;
  std::atomic<bool> done = false;

  void Run() {
    pixels = decode();
    decode = nullptr;
    done = true;
  }
};

// --- sheets ---

Sheet::Sheet(Pixels pixels) : width_(pixels.width()), height_(pixels.height()), pixels_(std::move(pixels)) {}

Sheet::Sheet(int width, int height, std::function<Pixels()> decode)
    : width_(width), height_(height), loading_(std::make_shared<Loading>()) {
  loading_->decode = std::move(decode);
}

std::shared_ptr<Sheet> Sheet::ForTarget(int width, int height) {
  auto sheet = std::make_shared<Sheet>(Pixels());
  sheet->width_ = width;
  sheet->height_ = height;
  sheet->is_target_ = true;
  return sheet;
}

Sheet::~Sheet() {
  const Device& device = TheDevice();
  if (texture_ && device.renderer && device.number == device_) SDL_DestroyTexture(texture_);
}

bool Sheet::IsReady() {
  return texture() != nullptr;
}

bool Sheet::IsLoaded() const {
  return texture_ && device_ == TheDevice().number;
}

void Sheet::Paint(const Pixels& part, int x, int y) {
  if (SDL_Texture* texture = this->texture()) {
    const int left = std::max(x, 0), top = std::max(y, 0);
    const SDL_Rect area{left, top, std::min(x + part.width(), width_) - left,
                        std::min(y + part.height(), height_) - top};
    if (area.w <= 0 || area.h <= 0) return;
    SDL_UpdateTexture(texture, &area, part.Row(top - y) + left - x, part.width() * 4);
  }
}

SDL_Texture* Sheet::texture() {
  Device& device = TheDevice();
  if (texture_ && device_ == device.number) return texture_;
  if (!device.renderer) return nullptr;
  if (loading_) {
    if (!loading_->begun) {
      loading_->begun = true;
      if (device.decode_at_once) {
        loading_->Run();
      } else {
        StartWork([loading = loading_] { loading->Run(); });
      }
    }
    const bool is_first = device.uploads_left == Device::kUploads;
    const bool may_upload = is_first || device.uploads_left >= width_ * height_ || device.decode_at_once;
    if (!loading_->done || !may_upload) {
      device.is_lacking = true;
      return nullptr;
    }
    device.uploads_left -= width_ * height_;
    pixels_ = std::move(loading_->pixels);
    loading_ = nullptr;
  }
  if (!is_target_ && pixels_.IsEmpty()) return nullptr;
  texture_ =
      SDL_CreateTexture(device.renderer, SDL_PIXELFORMAT_RGBA32,
                        is_target_ ? SDL_TEXTUREACCESS_TARGET : SDL_TEXTUREACCESS_STATIC, width_, height_);
  device_ = device.number;
  if (!texture_) {
    base::LogError("no texture of {} x {}: {}", width_, height_, SDL_GetError());
    return nullptr;
  }
  SDL_SetTextureBlendMode(
      texture_, SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA,
                                           SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
                                           SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD));
  if (!is_target_) {
    SDL_UpdateTexture(texture_, nullptr, pixels_.Row(0), width_ * 4);
    pixels_ = {};
  }
  return texture_;
}

// --- pictures ---

std::shared_ptr<const Picture> Picture::Make(Pixels pixels, float pixels_per_unit, Margins margins) {
  const Rect all{0, 0, static_cast<float>(pixels.width()), static_cast<float>(pixels.height())};
  const Vec2 size = Vec2{all.width, all.height} * (1 / pixels_per_unit);
  return std::make_shared<Picture>(
      Picture{size, margins, {{std::make_shared<Sheet>(std::move(pixels)), all}}});
}

std::shared_ptr<const Picture> Picture::MakeScaled(Pixels pixels, float pixels_per_unit) {
  Pixels half = pixels.Halved();
  Pixels quarter = half.Halved();
  auto picture = std::make_shared<Picture>(*Make(std::move(pixels), pixels_per_unit));
  picture->parts.push_back(Make(std::move(half))->parts[0]);
  picture->parts.push_back(Make(std::move(quarter))->parts[0]);
  return picture;
}

bool Picture::IsReady() const {
  return !parts.empty() && parts[0].sheet->IsReady();
}

// --- by name ---

namespace {

std::vector<std::shared_ptr<PictureSource>> sources;

PicturePtr White() {
  static PicturePtr white;
  static int device = -1;
  if (device != TheDevice().number) {
    Pixels pixels(4, 4);
    for (int y = 0; y < 4; ++y) std::fill_n(pixels.Row(y), 4, 0xFFFFFFFFu);
    white = Picture::Make(std::move(pixels));
    device = TheDevice().number;
  }
  return white;
}

PicturePtr AskSources(std::string_view name) {
  if (name == "white") return White();
  for (const auto& source : sources) {
    if (PicturePtr found = source->Find(name)) return found;
  }
  return nullptr;
}

}  // namespace

void AddPictureSource(std::shared_ptr<PictureSource> source) {
  sources.push_back(std::move(source));
}

void RemovePictureSource(const PictureSource& source) {
  std::erase_if(sources, [&](const auto& s) { return s.get() == &source; });
}

PicturePtr FindPicture(std::string_view name) {
  if (PicturePtr found = AskSources(name)) return found;
  static std::set<std::string, std::less<>> missing;
  if (missing.emplace(name).second) base::LogWarning("there is no picture \"{}\"", name);
  return nullptr;
}

bool ReadValue(std::string_view name, PicturePtr& picture, TextContext& context) {
  PicturePtr found = AskSources(name);
  if (found) {
    picture = std::move(found);
  } else {
    context.Mistake(fmt::format("nobody has drawn \"{}\"", name));
  }
  return found != nullptr;
}

}  // namespace engine
