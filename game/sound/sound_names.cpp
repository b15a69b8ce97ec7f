/*
 * Translates the ids of music and effects into the cue to play and the sheet that holds it.
 * ToFileName uses the id's number as an index into a table for its kind, so enum, table and count
 * must change together. GetCueSheetName gives one fixed sheet for each kind of effect, but for
 * music it depends on the asset version that CueSounds holds, which SoundDownloads::FindChanges
 * can raise.
 */
#include "game/sound/sound_names.h"

#include <algorithm>
#include <array>

#include "game/sound/cue_sounds.h"

namespace game::SoundNames {
namespace {

// In the order of Bgm: StageSelect is 2 and finds "sute_ji_sentaku_BGM". A name too many doesn't
// compile, but a missing one does and leaves the last entry empty.
constexpr std::array<std::string_view, kBgmCount> kBgmFileName = {"BGM_Title",
                                                                  "kafe___saishin",
                                                                  "sute_ji_sentaku_BGM",
                                                                  "pazuru_tsuujou_BGM",
                                                                  "pazuru_(_fi_ba__)___saishin",
                                                                  "shinario_BGM"};

// In the order of SeCafe. Names may repeat: PutFurniture (4) and FoodCatering (15) play the same
// cue, so a cue can't be turned back into an id.
constexpr std::array<std::string_view, kSeCafeCount> kSeCafeFileName = {
    "tokubetsu_kyaku_raiten_oto",
    "kihin_kyaku_raiten_oto",
    "reberuappujinguru",
    "uptension_mode_fix",
    "haichi_oto__1",
    "toko_kakuchou_2",
    "kagu_kounyuu__1",
    "kafe_de_ten'in_wo_tappu_shita_tokino_oto__2b",
    "sainou_kaika",
    "gacha_naiyou_hyouji_(_saikou_ranku_)__2a",
    "gacha_naiyou_hyouji_(_tsuujou_)__1",
    "gacha_hyouji_(_awa_gahajikeru_)__2",
    "megami_kara_kirakira_ga_deta_tokino_oto__loop",
    "megami_ga_iki_wo_fuki_kakeru_oto__2",
    "ooki_na_kane_ga_naru_oto__1",
    "haichi_oto__1",
    "megami_kara_kirakira_ga_deta_tokino_oto__loop",
    "sukiru_enshutsu_hikari_ga_tobi_chiru_tokino_oto__1",
    "reberuappu_oto__2"};

// In the order of SePuzzle. Several effects share a cue, such as GimmickVortexDisappear (26),
// GimmickRockDisappear (28) and GimmickNutsDisappear (36). Changing the sound of one means editing
// just its own entry.
constexpr std::array<std::string_view, kSePuzzleCount> kSePuzzleFileName = {
    "sute_ji_totsunyuu_(_tairyoku_shouhi_oto_)__1",
    "",
    "shokuzai_sentaku_oto_(_shaffuru_)__1",
    "shokuzai_sentaku_oto_(_kettei_)__1",
    "pazuru_kaishi_oto__2b",
    "kauntodaun_enshutsu__1",
    "seigenjikan_shuuryou__1",
    "shokuzai_wo__tsunagetatokino_oto__1",
    "tsunageta_shokuzai_ga_shuukaku_sarerutokino_oto__3",
    "bomu_bakuha_oto__2b",
    "fanbotan__3c",
    "sukiru_shiyoukanou__3",
    "sukiru_hatsudou_kattoin_oto__1",
    "sukiru_enshutsu___renketsu_shita_shokuzai_wo_tappu_de_shoukyo__2",
    "sukiru_enshutsu___shokuzai_ga_kyodaika_1_1",
    "sukiru_enshutsu___shokuzai_henka_(_shokuzai_ga_awa_ni_tsutsuma_reru_)__1",
    "sukiru_enshutsu_shokuzai_henka_(_awa_gahajikeru_)",
    "sukiru_enshutsu___monoga_sasa_ru_oto__1",
    "sukiru_enshutsu_hikari_ga_tobi_chiru_tokino_oto__1",
    "sukiru_enshutsu_shokuzai_ni_bomu_kouka_gatsuku__2a",
    "sukiru_enshutsu___shokuzai_wo_shuukaku__2",
    "sukiru_enshutsu_tetsu_wo_tataku_oto__1",
    "sukiru_enshutsu_tetsu_wo_tataku_oto__2",
    "sukiru_enshutsu_tetsu_wo_tataku_oto__3",
    "sukiru_enshutsu_houseki_ga_kudake_ru_oto__1",
    "gimikku___enjou__1",
    "gimikku___shoumetsu_toki_oto__2b",
    "gimikku___ganseki_ryuuki_oto__1",
    "gimikku___shoumetsu_toki_oto__2b",
    "sukiru_enshutsu_shokuzai_ni_bomu_kouka_gatsuku__2a",
    "sukoakauntoappu_oto__2",
    "sukoa_hyouji_oto",
    "rankuappu_oto__2b",
    "keikenchi__1",
    "gacha_hyouji_(_awa_gahajikeru_)__2",
    "gacha_hyouji_(_awa_gahajikeru_)__2",
    "gimikku___shoumetsu_toki_oto__2b",
    "gacha_hyouji_(_awa_gahajikeru_)__2"};

}  // namespace

std::string_view ToFileName(Bgm id) {
  // Bgm::None is -1 and becomes a huge index, for which at() throws std::out_of_range. Callers
  // must sort it out first.
  return kBgmFileName.at(static_cast<size_t>(id));
}
std::string_view ToFileName(SeCafe id) {
  return kSeCafeFileName.at(static_cast<size_t>(id));
}
std::string_view ToFileName(SeCommon) {
  // SeCommon has a single value, so the argument isn't looked at.
  return "sukuri_nshotto_satsuei__1";
}
std::string_view ToFileName(SePuzzle id) {
  return kSePuzzleFileName.at(static_cast<size_t>(id));
}

bool IsJingle(SeCafe id) {
  constexpr SeCafe kJingles[] = {
      SeCafe::VipComingToStore,     SeCafe::CustomerComingToStore, SeCafe::LevelUp,
      SeCafe::UptensionMode,        SeCafe::BreakLimitBlooming,    SeCafe::GachaOpenHighRarity,
      SeCafe::GachaOpenNormalRarity};
  // For a SeCafe this overload wins over the template in the header, which answers false for the
  // other kinds.
  return std::ranges::count(kJingles, id) > 0;
}

std::string GetCueSheetName(Bgm id) {
  // Version 1 has all music in one sheet. As the answer changes with the version, a name fetched
  // before FindChanges may not match one fetched after it.
  if (TheCueSounds().asset_version == 1) return "BGM_CueSheet";
  switch (id) {
    case Bgm::Title:
      return "BGM_Title_CueSheet";
    case Bgm::Cafe:
      return "BGM_Cafe_CueSheet";
    case Bgm::Adventure:
      return "BGM_Adventure_CueSheet";
    // StageSelect, Puzzle and PuzzleFever share this sheet. None ends up here too, so unlike
    // ToFileName this doesn't throw for it.
    default:
      return "BGM_Puzzle_CueSheet";
  }
}
std::string GetCueSheetName(SeCafe) {
  return "SE_Cafe_CueSheet";
}
std::string GetCueSheetName(SeCommon) {
  return "SE_Common_CueSheet";
}
// The value doesn't matter, so one sheet serves the whole puzzle and PuzzleSounds::Unpack can
// decode all its effects in one go.
std::string GetCueSheetName(SePuzzle) {
  return "SE_Puzzle_CueSheet";
}

}  // namespace game::SoundNames
