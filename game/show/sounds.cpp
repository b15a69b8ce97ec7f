// Music, effects and voices.

#include <cstdint>
#include <string>
#include <vector>

#include "base/content.h"
#include "engine/figure/figure.h"
#include "engine/object/description.h"
#include "engine/sound/cue_sheets.h"
#include "engine/ui/slider.h"
#include "game/sound/character_voices.h"
#include "game/sound/cue_sounds.h"

namespace game {

// Lets a page with buttons and sliders try out music, effects and voices. On layout it sets up the
// shared TheCueSounds(), adds the sheets for cafe, puzzle and adventure, and moves the sliders to
// the current volumes. From then on the handlers pass ids and volumes straight on. A voice needs
// its sheet added first, and sets the figure in Speaker_ moving as well. Disabling the component
// stops music and effects.
class SoundsShow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&SoundsShow::Speaker_, &SoundsShow::Volumes_>();
    d.Handlers<&SoundsShow::OnMusic, &SoundsShow::OnSilence>();
    // OnEffect is a template, so each id type is registered by hand under a handler name of its
    // own.
    d.Handler("OnCafe", &SoundsShow::OnEffect<SeCafe>);
    d.Handler("OnPuzzle", &SoundsShow::OnEffect<SePuzzle>);
    d.Handlers<&SoundsShow::OnVoice, &SoundsShow::OnMusicVolume, &SoundsShow::OnEffectVolume,
               &SoundsShow::OnVoiceVolume>();
  }

  // The game downloads all sheets but the title's. Here they are read directly from the build's output.
  void OnLayout() override {
    TheCueSounds().Init();
    TheCueSounds().asset_version = 2;  // each scene's music is then in a sheet of its own
    TheCueSounds().AddAcbInApp();
    for (const std::string& sheet :
         {GetCueSheetName(Bgm::Cafe), GetCueSheetName(Bgm::Puzzle), GetCueSheetName(Bgm::Adventure),
          GetCueSheetName(SeCafe::LevelUp), GetCueSheetName(SePuzzle::TimeUp)}) {
      AddSheet(sheet);
    }
    const float volumes[] = {TheCueSounds().BgmVolume(), TheCueSounds().SeVolume(),
                             TheCueSounds().VoiceVolume()};
    // The sliders must be in the order of the array, music, effects, voice, and there may be at
    // most three: their number is what bounds the index.
    for (size_t i = 0; i < Volumes_.size(); ++i) Volumes_[i]->SetValue(volumes[i]);
  }
  void OnDisable() override {
    OnSilence();
    TheCueSounds().StopSe();
  }

  void OnMusic(Bgm id) {
    TheCueSounds().Stop();
    TheCueSounds().PlayBgm(id);
  }
  void OnSilence() { TheCueSounds().Stop(); }
  template <typename Id>
  void OnEffect(Id id) {
    TheCueSounds().PlaySe(id);
  }
  void OnVoice(VoiceSituation words, std::string motion) {
    constexpr uint64_t kFirst = 100;  // the first clerk
    const std::string sheet = CharacterVoices::GetSheet(kFirst);
    // So the sheet is added again at each call, before PlayVoice names a cue in it. For group 100
    // the sheet is "VO_Mina16bit_CueSheet", and CafeTap01 is its cue "chara_tap_mina01".
    AddSheet(sheet);  // each voice unloads it at its end
    TheCueSounds().PlayVoice(sheet, CharacterVoices::GetVoiceFileId(kFirst, words));
    Speaker_->Play(motion, 1);
  }

  void OnMusicVolume(float volume) { TheCueSounds().SetBgmVolume(volume); }
  void OnEffectVolume(float volume) { TheCueSounds().SetSeVolume(volume); }
  void OnVoiceVolume(float volume) { TheCueSounds().SetVoiceVolume(volume); }

 private:
  static void AddSheet(const std::string& name) {
    TheCueSheets().Add(name, base::ContentFolder() / "served/cue_sound/data" / (name + ".cue"));
  }

  Ref<Figure> Speaker_;
  std::vector<Ref<Slider>> Volumes_;  // music, effects, voice
};
COMPONENT(SoundsShow)

}  // namespace game
