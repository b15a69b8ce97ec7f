/*
 * Uploads pictures to textures when they are first asked for, and removes those that can be
 * decoded again when room is needed. texture() drives it all: it marks the sheet as seen, lets
 * Decode fetch the pixels over one or more frames, then creates the texture. The number of the
 * device tells whether a texture still belongs to the present renderer.
 */
#include "engine/draw/sheet.h"

#include <SDL.h>

#include <algorithm>
#include <atomic>
#include <utility>
#include <vector>

#include "base/log.h"
#include "engine/draw/device.h"
#include "engine/routine/worker.h"

namespace engine {
namespace {

// Decoded sheets that are on the graphics card.
std::vector<Sheet*>& OnCard() {
  static std::vector<Sheet*>& sheets = *new std::vector<Sheet*>;  // sheets may outlive static data
  return sheets;
}

}  // namespace

// Shared by the sheet and its work, so it survives if the sheet is destroyed first. `done` is set
// last: once it reads true, the other two fields are complete.
struct Sheet::Decoding {
  Pixels pixels;
  bool is_opaque = false;
  std::atomic<bool> done = false;
};

Sheet::Sheet(Pixels pixels)
    : width_(pixels.width()),
      height_(pixels.height()),
      is_opaque_(!pixels.IsEmpty() && pixels.IsOpaque()),
      pixels_(std::move(pixels)) {}

Sheet::Sheet(int width, int height, std::function<Pixels()> decode)
    : width_(width), height_(height), decode_(std::move(decode)) {}

std::shared_ptr<Sheet> Sheet::ForTarget(int width, int height) {
  auto sheet = std::make_shared<Sheet>(Pixels());
  sheet->width_ = width;
  sheet->height_ = height;
  sheet->is_target_ = true;
  return sheet;
}

Sheet::~Sheet() {
  Leave();
}

void Sheet::Leave() {
  // A texture of an earlier device isn't destroyed here, only forgotten.
  if (IsLoaded()) SDL_DestroyTexture(texture_);
  texture_ = nullptr;
  if (decode_) std::erase(OnCard(), this);
}

bool Sheet::IsLoaded() const {
  const Device& device = TheDevice();
  return texture_ && device.renderer && device_ == device.number;
}

void Sheet::Paint(const Pixels& part, int x, int y) {
  if (SDL_Texture* texture = this->texture()) {
    const int left = std::max(x, 0), top = std::max(y, 0);
    // Clips the part to the sheet: 10 pixels wide at x = -2 gives left 0 and width 8. The pitch
    // below stays that of the whole part.
    const SDL_Rect area{left, top, std::min(x + part.width(), width_) - left,
                        std::min(y + part.height(), height_) - top};
    if (area.w <= 0 || area.h <= 0) return;
    is_opaque_ = false;
    HasChanged();
    SDL_UpdateTexture(texture, &area, part.Row(top - y) + left - x, part.width() * 4);
  }
}

void Sheet::HasChanged() {
  // One counter for all sheets, so that a content number also identifies the sheet. It starts at
  // 1; 0 means never changed.
  static uint64_t last = 0;
  content_ = ++last;
}

// Returns true once the pixels are decoded and may be uploaded in this frame.
bool Sheet::Decode() {
  Device& device = TheDevice();
  if (!decoding_) {
    decoding_ = std::make_shared<Decoding>();
    const auto decode = [decoding = decoding_, decode = decode_] {
      decoding->pixels = decode();
      decoding->is_opaque = decoding->pixels.IsOpaque();
      decoding->done = true;
    };
    device.decode_at_once ? decode() : StartWork(decode);
  }
  // The first upload of a frame may exceed the budget; otherwise a sheet larger than the budget
  // could never be loaded.
  const bool is_first = device.uploads_left == Device::kUploads;
  const bool may_upload = is_first || device.uploads_left >= Area() || device.decode_at_once;
  if (!decoding_->done || !may_upload) {
    device.is_lacking = true;
    return false;
  }
  device.uploads_left -= static_cast<int>(Area());
  pixels_ = std::move(decoding_->pixels);
  is_opaque_ = decoding_->is_opaque;
  decoding_ = nullptr;
  return true;
}

SDL_Texture* Sheet::texture() {
  Device& device = TheDevice();
  seen_ = device.frame;
  if (IsLoaded()) return texture_;
  // The order matters: without a renderer no decoding starts, and Decode must fill pixels_ before
  // they are checked. Targets have no pixels.
  if (!device.renderer || (decode_ && !Decode()) || (!is_target_ && pixels_.IsEmpty())) return nullptr;
  // Drops a stale texture and its entry in OnCard, which would otherwise be listed twice.
  Leave();
  texture_ =
      SDL_CreateTexture(device.renderer, SDL_PIXELFORMAT_RGBA32,
                        is_target_ ? SDL_TEXTUREACCESS_TARGET : SDL_TEXTUREACCESS_STATIC, width_, height_);
  device_ = device.number;
  HasChanged();
  if (!texture_) {
    base::LogError("can't create a texture of {} x {}: {}", width_, height_, SDL_GetError());
    return nullptr;
  }
  // For colours already multiplied by alpha: half-transparent red (0.5, 0, 0) over white gives (1,
  // 0.5, 0.5).
  SDL_SetTextureBlendMode(
      texture_, SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA,
                                           SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
                                           SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD));
  if (!is_target_) SDL_UpdateTexture(texture_, nullptr, pixels_.Row(0), width_ * 4);
  pixels_ = {};
  if (decode_) OnCard().push_back(this);
  return texture_;
}

void Sheet::MakeRoom(int64_t pixels) {
  int64_t used = 0;
  for (const Sheet* sheet : OnCard()) used += sheet->Area();
  if (used <= pixels) return;
  // A copy, because Leave erases from OnCard during the loop.
  std::vector<Sheet*> oldest = OnCard();
  std::ranges::sort(oldest, {}, &Sheet::seen_);
  for (Sheet* sheet : oldest) {
    // By the sort order, the remaining sheets were seen in this frame too, so the total may stay
    // above the limit.
    if (used <= pixels || sheet->seen_ == TheDevice().frame) return;
    used -= sheet->Area();
    sheet->Leave();
  }
}

}  // namespace engine
