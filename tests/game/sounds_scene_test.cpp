/*
 * Checks which sounds are heard when scenes change, when a story ends and when voices follow each
 * other, and how changed sheets are downloaded. The fixture writes small sheets into a cache
 * folder of its own, where the sound code finds them as if they had been downloaded. Time passes
 * only through Step. The speaker, the sheets and the world are shared by the tests, so TearDown
 * goes back to the title and empties them. The download test talks to a scripted server whose
 * files it changes between the runs.
 */
#include <gmock/gmock.h>

#include <cstdlib>
#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/files.h"
#include "engine/files/pack.h"
#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "game/net/server_line.h"
#include "game/sound/cue_sounds.h"
#include "game/sound/scene_sheets.h"
#include "game/sound/sound_downloads.h"
#include "state/reply/server.h"
#include "state/tables/master.h"
#include "tests/folders.h"
#include "tests/scripted_server.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

using testing::ElementsAre;

// A sheet whose cues are half a second long.
std::string Sheet(std::initializer_list<std::string_view> cues) {
  // The length is given because the header contains zero bytes, at which the text would otherwise
  // end.
  std::string wave(
      "RIFF\xCC\xAC\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x44\xAC\0\0\x88\x58\1\0\2\0\x10\0data\x44\xAC\0\0", 44);
  // The rest is filled with zeros, which is silence, so the tests ask the speaker what is playing.
  wave.resize(44 + 44100);
  Pack pack;
  for (const std::string_view cue : cues) pack.sounds[std::string(cue)].data = wave;
  return pack.Write();
}

class SoundsScene : public testing::Test {
 protected:
  void SetUp() override {
    // Comes first, because Clear and Keep work in the cache folder that this variable selects.
    setenv("XDG_CACHE_HOME", (tests::BuildFolder() + "/cue_sound_test").c_str(), 1);
    SoundDownloads::Clear();
    Keep("BGM_Cafe_CueSheet", {"kafe___saishin"});
    Keep("BGM_Puzzle_CueSheet", {"sute_ji_sentaku_BGM"});
    Keep("SE_Cafe_CueSheet", {"reberuappujinguru", "haichi_oto__1"});
    Keep("VO_Mina16bit_CueSheet", {"title_mina", "score_A_mina"});
    sound().Init();
    sound().asset_version = 2;
  }
  void TearDown() override {
    SceneSheets::ChangeScene("", "Title");
    TheWorld().EndAll();
    TheCueSheets().RemoveAll();
  }

  static CueSounds& sound() { return TheCueSounds(); }
  static void Keep(const std::string& name, std::initializer_list<std::string_view> cues) {
    base::WriteFile(CacheFolder() / "cue_sound" / (name + ".cue"), Sheet(cues));
  }
  static void Step(int frames) {
    for (; frames > 0; --frames) {
      // Waits for the worker before the clock moves, so a sheet is loaded after the same number of
      // frames on any computer.
      FinishWork();
      TheClock().StepBy(1 / 60.0);
      TheWorld().RunRoutines();
    }
  }
  static bool IsHeard(Voices who) { return TheSpeaker().IsPlaying(who); }
};

TEST_F(SoundsScene, ScenesOfOneKindShareTheirMusic) {
  SceneSheets::ChangeScene("Title", "Cafe");
  sound().PlayBgm(Bgm::Cafe);
  Step(3);
  // These three scenes use the same sheet. It must not be unloaded and loaded again between them,
  // so the music is checked after just one frame.
  for (const auto& [from, to] :
       {std::pair("Cafe", "LoginBonuses"), {"LoginBonuses", "Gachas"}, {"Gachas", "Cafe"}}) {
    SceneSheets::ChangeScene(from, to);
    Step(1);
    EXPECT_TRUE(IsHeard(Voices::Music)) << to;
  }
  SceneSheets::ChangeScene("Cafe", "Puzzle");
  // Removing the sheet stops its music at once, without a single step.
  EXPECT_FALSE(IsHeard(Voices::Music));
  sound().PlayBgm(Bgm::Cafe);  // its sheet was removed
  Step(3);
  EXPECT_FALSE(IsHeard(Voices::Music));
  // Music that couldn't be played must not be remembered as the current one.
  EXPECT_EQ(sound().GetCurrentBgmId(), Bgm::None);
  sound().PlayBgm(Bgm::StageSelect);
  Step(3);
  EXPECT_TRUE(IsHeard(Voices::Music));
}

TEST_F(SoundsScene, TheMusicReturnsAfterAStory) {
  SceneSheets::ChangeScene("Title", "Cafe");
  sound().PlayBgm(Bgm::Cafe);
  Step(60);
  // Has to be read before Stop and the story's own music replace it.
  const Bgm before = sound().GetCurrentBgmId();
  sound().Stop();
  sound().PlayBgm("BGM_Cafe_CueSheet", "kafe___saishin", false);
  // This is the cue the story has just started, but without looping. It has to be started anew, or
  // it would end after half a second.
  sound().PlayBgm(before);
  EXPECT_EQ(sound().GetCurrentBgmId(), Bgm::Cafe);
  Step(60);
  EXPECT_TRUE(IsHeard(Voices::Music));  // looping, unlike the half second in the story
}

TEST_F(SoundsScene, VoicesAlternateAndUnloadTheirSheets) {
  // The voice is asked for by card: card 101 belongs to clerk 100, whose sheet is the one of Mina.
  state::master::Set<wire::Card>({{._id = 101, ._clerk_id = 100}});
  sound().PlayCharacterVoice(101, VoiceSituation::PuzzleResultA);
  Step(20);
  sound().PlayCharacterVoice(101, VoiceSituation::TitleCall01);
  Step(25);
  // A voice lasts 30 frames. The first began 45 frames ago and would be over, so the one heard is
  // the second, which began 25 frames ago.
  EXPECT_TRUE(IsHeard(Voices::Speech) && TheCueSheets().Has("VO_Mina16bit_CueSheet"));
  Step(10);
  // After 35 frames the second voice has ended too, and the sheet must go with it.
  EXPECT_FALSE(IsHeard(Voices::Speech) || TheCueSheets().Has("VO_Mina16bit_CueSheet"));
}

TEST(CharaVoice, NamesCuesAndSheets) {
  using enum VoiceSituation;
  const auto cue = CharacterVoices::GetVoiceFileId;
  EXPECT_EQ(cue(100, CafeTap01), "chara_tap_mina01");
  EXPECT_EQ(cue(100, PuzzleResultA), "score_A_mina");
  EXPECT_EQ(cue(100, AdventureFlavor01), "flavor_aiduchi_mina01");
  EXPECT_EQ(cue(200, AdventureFlavor01), "flavor_aiduchi_kai");
  // This clerk has no name in the cue. The sheet is named by the number instead, filled up to six
  // digits.
  EXPECT_EQ(cue(2100, CafeTap01), "chara_tap_01");
  EXPECT_EQ(CharacterVoices::GetSheet(2100), "VO_002100_16bit_CueSheet");
}

TEST_F(SoundsScene, DownloadsChangedSheetsUntilTheyAreThere) {
  // The data of SE_Cafe_CueSheet is left out on purpose, so its download fails with a 404 until
  // the file is added below.
  std::map<std::string, std::string> files = {
      {"/cue_sound/file_list.csv", "sound/SE_Cafe_CueSheet.cue\nVO_Mina16bit_CueSheet.cue\n"},
      {"/cue_sound/hash/SE_Cafe_CueSheet_hash.dat", "aa,5\n"},
      {"/cue_sound/hash/VO_Mina16bit_CueSheet_hash.dat", "bb,7,VO_Mina16bit_CueSheet,100"},
      {"/cue_sound/data/VO_Mina16bit_CueSheet.cue", "singing"}};
  ScriptedServer server([&](const ScriptedServer::Request& request) {
    // Cuts off what follows the question mark, as the files are listed by their bare path.
    const auto file = files.find(request.path.substr(0, request.path.find('?')));
    return file == files.end() ? ScriptedServer::Ok("", "404 Not Found") : ScriptedServer::Ok(file->second);
  });
  Object::Make("_GlobalData");
  state::Server::SetDownloadsUrl(server.Url());
  TheServerLine().surroundings.ask = [](std::string question) -> Outcome {
    co_return !question.starts_with("通信");  // answers no, which leads to the title
  };
  TheServerLine().surroundings.reboot = [] {};

  std::vector<std::string> changed;
  const auto download = [&]() -> Outcome {
    changed.clear();
    const auto list = co_await SoundDownloads::FindChanges(Extent::WholeGame);
    for (const auto& sheet : *list) changed.push_back(sheet.name);
    co_return co_await SoundDownloads::Download(*list);
  };
  // Steps the worker, the clock and the routines until the download has a result, be it success or
  // failure.
  const auto update = [&] {
    const Outcome whole = download();
    while (!whole.IsThere()) Step(1);
    return whole.Value();
  };
  EXPECT_FALSE(update());  // the first sheet is missing, and the player doesn't want to wait for it
  // SetUp has put both sheets into the cache, but without the hashes of the server, so they count
  // as changed. The folder in front of the first name is dropped.
  EXPECT_THAT(changed, ElementsAre("SE_Cafe_CueSheet", "VO_Mina16bit_CueSheet"));
  files["/cue_sound/data/SE_Cafe_CueSheet.cue"] = "tap";
  EXPECT_TRUE(update());
  // The run that failed must not have marked either sheet as up to date, so both are listed again.
  EXPECT_EQ(changed.size(), 2u);
  EXPECT_TRUE(update());
  EXPECT_THAT(changed, ElementsAre());
  // Only the hash differs now, while the number behind it stays the same. That is enough to fetch
  // this sheet again, and only this one.
  files["/cue_sound/hash/SE_Cafe_CueSheet_hash.dat"] = "cc,5";
  EXPECT_TRUE(update());
  EXPECT_THAT(changed, ElementsAre("SE_Cafe_CueSheet"));
}

}  // namespace
}  // namespace game
