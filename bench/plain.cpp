// The scene without an engine: arrays of bodies whose quads are passed directly to SDL.

#include <SDL.h>

#include <vector>

#include "base/content.h"
#include "base/files.h"
#include "bench/scene.h"
#include "engine/draw/pixels.h"
#include "engine/files/pack.h"

namespace bench {
namespace {

using engine::Pack;
using engine::PackedPicture;
using engine::Pixels;
using engine::Rect;
using engine::Vec2;

// One picture within a larger sheet. A default Image has no texture.
struct Image {
  SDL_Texture* texture = nullptr;
  Rect area;   // pixels of the texture
  Vec2 sheet;  // the texture's size
};

SDL_Texture* MakeTexture(SDL_Renderer* renderer, const Pixels& pixels) {
  SDL_Texture* texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC,
                                           pixels.width(), pixels.height());
  // A row takes four bytes for each pixel, which matches the RGBA32 format.
  SDL_UpdateTexture(texture, nullptr, pixels.Row(0), pixels.width() * 4);
  // The colour is added as it is and only the background is scaled by 1 - alpha, which is the
  // blending for colours already multiplied by their alpha.
  SDL_SetTextureBlendMode(
      texture, SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA,
                                          SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
                                          SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD));
  return texture;
}

Image Load(SDL_Renderer* renderer, const char* file, const char* name) {
  const auto pack = Pack::Read(base::ReadFile(base::ContentFolder() / "share/pictures" / file).value_or(""));
  // A pack that can't be read or doesn't have the picture gives an empty Image instead of an
  // error.
  if (!pack || !pack->pictures.contains(name)) return {};
  const PackedPicture& picture = pack->pictures.find(name)->second;
  // A sheet that can't be decoded is replaced by a single pixel, so there is still a texture to
  // create.
  const Pixels pixels =
      Pixels::Decode(pack->sheets[static_cast<size_t>(picture.sheet)].sizes[0]).value_or(Pixels(1, 1));
  return {MakeTexture(renderer, pixels),
          picture.area,
          {static_cast<float>(pixels.width()), static_cast<float>(pixels.height())}};
}

// Collects quads that share a texture, so that one call draws them all. Draw has to come before
// the first quad of another texture, since the texture is passed only there.
class Quads {
 public:
  void Add(const Image& image, Vec2 middle, Vec2 size, Rect part = {0, 0, 1, 1}) {
    const int first = static_cast<int>(corners_.size());
    // Places count from the middle of the 640 x 1136 window with y upwards, while SDL counts from
    // the top left with y downwards. A quad of 40 x 80 at {0, 100} gets its corner at {300, 428}.
    const Vec2 corner{320 + middle.x - size.x / 2, 568 - middle.y - size.y / 2};
    for (const Vec2 share : {Vec2{0, 0}, Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 1}}) {
      const Vec2 at = corner + share * size;
      // The part is given in shares of the picture, so it is scaled to the picture's area first
      // and divided by the sheet's size afterwards.
      const Vec2 from = Vec2{image.area.x, image.area.y} +
                        Vec2{part.x + share.x * part.width, part.y + share.y * part.height} *
                            Vec2{image.area.width, image.area.height};
      corners_.push_back(
          {{at.x, at.y}, {255, 255, 255, 255}, {from.x / image.sheet.x, from.y / image.sheet.y}});
    }
    // Two triangles share the diagonal. The second quad starts at corner 4 and adds 4, 5, 6 and 4,
    // 6, 7.
    for (const int i : {0, 1, 2, 0, 2, 3}) indices_.push_back(first + i);
  }

  void Draw(SDL_Renderer* renderer, SDL_Texture* texture) {
    SDL_RenderGeometry(renderer, texture, corners_.data(), static_cast<int>(corners_.size()), indices_.data(),
                       static_cast<int>(indices_.size()));
    // Emptied for the next texture; the vectors keep their capacity, so later frames needn't
    // allocate again.
    corners_.clear();
    indices_.clear();
  }

 private:
  std::vector<SDL_Vertex> corners_;
  std::vector<int> indices_;
};

int Run(Arguments arguments) {
  const int count = SpriteCount(arguments);
  SDL_Init(SDL_INIT_VIDEO);
  // The hints come before the renderer and the textures, because SDL reads them when it creates
  // those.
  SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
  SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
  SDL_Window* window =
      SDL_CreateWindow("plain", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, 640, 1136, 0);
  SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED);

  const Image background = Load(renderer, "puzzle.pack", kBackground);
  const Image sprite = Load(renderer, "food.pack", kSprite);
  const Image button = Load(renderer, "ui.pack", kButton);
  std::vector<Image> texts;
  for (int i = 0; i < kButtons; ++i) {
    // Every button gets a text texture of its own, so the texts can't be merged into one draw.
    texts.push_back({MakeTexture(renderer, Pixels(78, 50)), {0, 0, 78, 50}, {78, 50}});
  }

  std::vector<Body> bodies = StartingBodies(count);
  Quads quads;
  Stopwatch watch;
  do {
    SDL_Event event;
    // The events are dropped, but the queue has to be emptied for the system to see a responsive
    // window.
    while (SDL_PollEvent(&event)) {
    }
    for (int i = 0; i < count; ++i) {
      // A step also changes the partner's speed, so bodies later in the list already move with the
      // pull of earlier ones.
      bodies[static_cast<size_t>(i)].Step(bodies[static_cast<size_t>(PartnerOf(i, count))], 1 / 60.f);
    }
    SDL_RenderClear(renderer);
    quads.Add(background, {}, kHalfScreen * 2);
    quads.Draw(renderer, background.texture);
    for (const Body& body : bodies) quads.Add(sprite, body.at, {kSpriteSize, kSpriteSize});
    quads.Draw(renderer, sprite.texture);
    for (int i = 0; i < kButtons; ++i) {
      // A stretched button has two ends and a middle.
      const Vec2 at = ButtonPlace(i);
      // The ends are 40 wide and the middle 60, which cover -70 to -30, -30 to 30 and 30 to 70: a
      // button of 140 without gaps. Only the middle is stretched differently from the ends.
      quads.Add(button, at - Vec2{50, 0}, {40, 80}, {0, 0, 1 / 6.f, 1});
      quads.Add(button, at, {60, 80}, {1 / 6.f, 0, 4 / 6.f, 1});
      quads.Add(button, at + Vec2{50, 0}, {40, 80}, {5 / 6.f, 0, 1 / 6.f, 1});
      quads.Draw(renderer, button.texture);
      quads.Add(texts[static_cast<size_t>(i)], at, {78, 50});
      quads.Draw(renderer, texts[static_cast<size_t>(i)].texture);
    }
    SDL_RenderPresent(renderer);
  } while (!watch.FrameShown());
  SDL_Quit();
  return 0;
}

const Entry plain("plain", "the same scene without the engine: its quads go straight to SDL", Run);

}  // namespace
}  // namespace bench
