/*
 * Plays silent cues from a pack on a simulated clock and checks when they start, pause, end and
 * give way to each other; the last test feeds blocks of samples to the Limiter. Decoding is
 * background work, so a new playback is preparing until a Step has let that work finish. Lengths
 * are counted in frames of 1/60 s, which makes the short cue 6 frames long and the long one 60.
 */
#include <gmock/gmock.h>

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <filesystem>
#include <set>
#include <string>
#include <vector>

#include "base/files.h"
#include "engine/files/pack.h"
#include "engine/object/clock.h"
#include "engine/object/object.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "engine/sound/cue_player.h"
#include "engine/sound/limiter.h"
#include "tests/folders.h"

namespace engine {
namespace {

// A silent WAV file.
std::string Silence(double seconds) {
  // Writes the lowest byte first, as WAV requires: number(44100, 4) gives the bytes 44 AC 00 00.
  // More than 4 bytes would shift a 32-bit value too far.
  const auto number = [](uint32_t value, size_t bytes) {
    std::string text;
    for (size_t i = 0; i < bytes; ++i) text += static_cast<char>(value >> 8 * i);
    return text;
  };
  const std::string samples(static_cast<size_t>(seconds * 44100) * 2, '\0');
  const auto size = static_cast<uint32_t>(samples.size());
  // The 36 counts what follows the first length field apart from the samples: 4 bytes for "WAVE",
  // 24 for the format and 8 for the head of the data. One channel of 2-byte samples makes 88200
  // bytes a second.
  return "RIFF" + number(36 + size, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) + number(1, 2) +
         number(44100, 4) + number(88200, 4) + number(2, 2) + number(16, 2) + "data" + number(size, 4) +
         samples;
}

class CuePlayerTest : public testing::Test {
 protected:
  void SetUp() override {
    Pack pack;
    pack.sounds["short"].data = Silence(0.1);
    pack.sounds["long"].data = Silence(1);
    pack.sounds["broken"].data = "nothing that anybody could play";
    ASSERT_TRUE(base::WriteFile(kFile, pack.Write()));
    TheCueSheets().Add("sheet", kFile);
    player_->SetSheet("sheet");
  }
  void TearDown() override {
    TheWorld().EndAll();
    // The sheets are shared by all tests, so this one's has to go before the next test adds its
    // own under the same name.
    TheCueSheets().RemoveAll();
    std::filesystem::remove(kFile);
  }
  void Step(int frames) {
    for (; frames > 0; --frames) {
      // Waiting for the decoder before the clock moves keeps the results independent of the
      // machine's speed.
      FinishWork();
      TheClock().StepBy(1 / 60.0);
      TheWorld().RunRoutines();
    }
  }

  inline static const std::string kFile = tests::BuildFolder() + "/sound_test.cue";
  Ref<CuePlayer> player_ = Object::Make("player").Add<CuePlayer>();
};

TEST_F(CuePlayerTest, CuesOverlapAndEndOnTime) {
  const Playback long_one = player_->Start("long");
  EXPECT_TRUE(long_one.IsPreparing());
  Step(2);
  const Playback short_one = player_->Start("short");
  Step(2);
  EXPECT_FALSE(long_one.IsPreparing());
  EXPECT_TRUE(long_one.IsPlaying() && short_one.IsPlaying());
  Step(8);
  EXPECT_TRUE(long_one.IsPlaying() && !short_one.IsPlaying());

  // Holds for cues started from now on: the long one began before and still has to end within the
  // 70 frames.
  player_->SetLoop(true);
  Playback loop = player_->Start("short");  // already decoded, so it starts immediately
  EXPECT_TRUE(loop.IsPlaying());
  Step(70);
  EXPECT_TRUE(!long_one.IsPlaying() && loop.IsPlaying());
  loop.Stop();
  EXPECT_FALSE(player_->IsPlaying());
}

TEST_F(CuePlayerTest, PauseHoldsTheTime) {
  Playback playback = player_->Start("short");
  playback.SetPaused(true);  // before it is decoded
  // Ten times the cue's length passes, yet its position stays at 0 and it still counts as playing.
  Step(60);
  EXPECT_TRUE(playback.IsPlaying());
  EXPECT_EQ(playback.Position(), 0);
  playback.SetPaused(false);
  Step(4);
  EXPECT_NEAR(playback.Position(), 4 / 60.0, 1e-6);
  Step(4);
  EXPECT_FALSE(playback.IsPlaying());
}

TEST_F(CuePlayerTest, MissingAndStoppedCuesAreSilent) {
  Playback stopped = player_->Start("long");
  // Stopped while still preparing, so the end of the decoding must not start it.
  stopped.Stop();
  const Playback broken = player_->Start("broken"), missing = player_->Start("missing");
  player_->SetSheet("no such sheet");
  player_->Start("long");
  Step(3);
  EXPECT_FALSE(stopped.IsPreparing() || broken.IsPreparing() || missing.IsPreparing() ||
               player_->IsPlaying());

  player_->SetSheet("sheet");
  player_->Start("long");
  Step(1);
  EXPECT_TRUE(player_->IsPlaying());
  TheCueSheets().Remove("sheet");
  // No Step comes between, so removing a sheet has to end its cues at once.
  EXPECT_FALSE(player_->IsPlaying());
}

TEST_F(CuePlayerTest, OnlyOnePieceOfMusicPlays) {
  player_->SetVoices(Voices::Music);
  const Playback first = player_->Start("long");
  Step(1);
  const Playback second = player_->Start("short");
  // The first piece has to stop within Start itself, as no frame has run since.
  EXPECT_TRUE(!first.IsPlaying() && second.IsPlaying());
  Step(8);
  EXPECT_FALSE(player_->IsPlaying());
}

TEST_F(CuePlayerTest, MusicResumesWhereItStopped) {
  player_->SetVoices(Voices::Music);
  // Starting at 0.9 s leaves 0.1 s, or 6 frames: it still plays after 3 and is over after 11.
  player_->Start("long", 0.9);
  Step(3);
  EXPECT_TRUE(player_->IsPlaying());
  Step(8);
  EXPECT_FALSE(player_->IsPlaying());
}

TEST_F(CuePlayerTest, RepeatedCuesVary) {
  // Three hundredths of 60 frames are about 2, so the tolerance of 5 leaves some room.
  player_->SetVariety(0.03);
  std::set<int> lengths;
  for (int i = 0; i < 8; ++i) {
    const Playback playback = player_->Start("long");
    int frames = 0;
    for (; playback.IsPreparing() || playback.IsPlaying(); ++frames) Step(1);
    EXPECT_NEAR(frames, 60, 5);
    lengths.insert(frames);
  }
  EXPECT_GT(lengths.size(), 1u);
}

TEST(Limiter, LimitsLoudSumsAndLeavesQuietOnesAlone) {
  constexpr size_t kBlock = 2048, kLate = 256;
  // Two channels take turns: samples 0 and 1 belong to the same moment, the second at 0.8 of the
  // level.
  const auto wave = [](size_t i, float level) {
    return level * std::sin(static_cast<float>(i / 2) * 0.05f) * (i % 2 ? 0.8f : 1.f);
  };
  Limiter limiter;
  float loudest = 0, wrong = 0;
  for (size_t at = 0; at < 60 * kBlock; at += kBlock) {
    // Ten quiet blocks are followed by ten loud ones, three times over.
    const float level = at / kBlock % 20 < 10 ? 0.5f : 4.f;  // alternates without a transition
    std::vector<float> samples;
    for (size_t i = 0; i < kBlock; ++i) samples.push_back(wave(at + i, level));
    limiter.Limit(samples);
    for (size_t i = 0; i < kBlock; i += 2) {
      loudest = std::max(loudest, std::abs(samples[i]));
      // The limiter's output comes 256 samples late, so it is compared with the earlier input.
      // Block 5 lies within the first quiet stretch, and its index is large enough for the
      // subtraction not to wrap around.
      if (at == 5 * kBlock) wrong = std::max(wrong, std::abs(samples[i] - wave(at + i - kLate, level)));
    }
  }
  EXPECT_LT(loudest, 0.95f);
  EXPECT_LT(wrong, 1e-5f);
}

}  // namespace
}  // namespace engine
