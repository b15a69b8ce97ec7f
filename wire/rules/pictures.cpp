/*
 * Turns the ids of table rows into the names of bundles and sprites, by arithmetic and formatting
 * alone. The list kPictures connects each kind of drawing to a function that names its picture,
 * and most of its entries call the same public functions that other code can call directly. A
 * change to a format or to a grouping therefore changes the name for both sides at once. Digits
 * and padding are part of the names, and differ between kinds of pictures.
 */
#include "wire/rules/pictures.h"

#include <fmt/format.h>

#include <array>
#include <utility>

namespace wire::rules {
namespace {

// Both places take the same name, so the body and the face belong to one person.
constexpr std::string_view kPerson = "portrait/{0}_body.svg+portrait/{0}_face_00.svg";

// The pictures of ten adjacent ids share a bundle.
uint64_t Ten(uint64_t id) {
  // 20 to 29 all become 20.
  return id / 10 * 10;
}

PictureName DishPicture(uint64_t id, std::string_view which) {
  // The groups of dishes begin at 1, not 0: 1 to 10 are in at_cuisine0000, and 11 is in
  // at_cuisine0010. An id of 0 would wrap around, since it is unsigned. The sprite has the full
  // id.
  return {"foodicon", fmt::format("at_cuisine{:04}", Ten(id - 1)), fmt::format("Cuisine{:05}{}", id, which)};
}
PictureName Piece(uint64_t id, std::string sprite) {
  return {"furniture", fmt::format("object/furniture{:08}", id), std::move(sprite)};
}
// The mood is a template parameter because the list holds plain function pointers, which can't
// carry a value of their own.
template <int mood>
PictureName FaceOf(uint64_t id, int) {
  return Face(id, mood);
}
PictureName Back(uint64_t id, int) {
  return {"puzzle", fmt::format("puzzlestage/at_puzzlestage{:07}_back", id),
          fmt::format("PuzzleStage{:07}_Back", id)};
}
PictureName Edge(uint64_t id, std::string_view which) {
  return {"puzzle", fmt::format("puzzlestage/at_stageui{:07}", id),
          fmt::format("PuzzleStage{:07}_{}", id, which)};
}

// Indexed by the first digit of a costume's id.
struct Wear {
  // Worn uses the folder and the file, WearIcon the icons.
  std::string_view folder, file, icons;
};
// The first entry is empty so that the digits 1 to 6 can be used as indices without an offset. A
// higher digit makes at() throw.
constexpr std::array<Wear, 7> kWear = {{{},
                                        {"face/nude", "facepartsbase", "faceparts_base"},
                                        {"face/eyebrows", "facepartseyebrows", "faceparts_eyebrows"},
                                        {"face/eye", "facepartseye", "faceparts_eye"},
                                        {"face/mouth", "facepartsmouth", "faceparts_mouse"},
                                        {"face/hair", "facepartshair", "faceparts_hair"},
                                        {"clothes", "clothes", "icon_clothes"}}};
// Dividing an id by kKind gives its first digit, and the remainder is its number within that kind:
// 60010002 is number 10002 of kind 6.
constexpr uint64_t kKind = 10'000'000, kSkin = 1;

PictureName WearIcon(uint64_t costume, int) {
  const std::string_view name = kWear.at(costume / kKind).icons;
  const uint64_t number = costume % kKind;
  // Icons of clothes are in a folder named without the prefix, which is five characters long.
  // Those of all other kinds share one folder.
  const std::string_view folder = name.starts_with("icon_") ? name.substr(5) : "faceparts";
  // Ten thousand numbers share a bundle, counted from 1. Costume 60010002 is in
  // clothes/at_icon_clothes00000002, as tex_icon_clothes00010002.
  return {"charaicon", fmt::format("{}/at_{}{:08}", folder, name, number / 10'000 + 1),
          fmt::format("tex_{}{:08}", name, number)};
}

// A drawing may occur several times, with other steps and another name for each picture made from
// it. The functions all take a category to have the same type, but only the furniture icon uses
// it. The number of a mood isn't always that of its face: mood 2 is drawn by face 04, and mood 4
// by face 06. The rear views of furniture are the entries that aren't needed.
constexpr PictureOfRow kPictures[] = {
    {"Dish", "{0}.svg", "", [](uint64_t id, int) { return DishPicture(id, ""); }},
    {"Dish", "{0}.svg", "", [](uint64_t id, int) { return DishIcon(id); }},

    {"Furniture", "{0}_front.svg", "", [](uint64_t id, int) { return Piece(id, "Front"); }},
    {"Furniture", "{0}_back.svg", "", [](uint64_t id, int) { return Piece(id, "Back"); }, false},
    {"Furniture", "{0}_back_over.svg", "", [](uint64_t id, int) { return Piece(id, "BackOver"); }, false},
    {"Furniture", "{0}_front.svg", "icon",
     [](uint64_t id, int category) { return FurnitureIcon(id, category); }},

    {"CharacterAsset", "figure/{0}_front.svg", "standing", [](uint64_t id, int) { return Standing(id); }},
    {"CharacterAsset", kPerson, "", [](uint64_t id, int) { return Portrait(id); }},
    {"CharacterAsset", "portrait/{0}_body.svg", "layout ../layouts/charastand/pref_charastand.xml",
     [](uint64_t id, int) { return PortraitOfStories(id); }},
    {"CharacterAsset", "portrait/{0}_face_00.svg", "", FaceOf<0>},
    {"CharacterAsset", "portrait/{0}_face_01.svg", "", FaceOf<1>},
    {"CharacterAsset", "portrait/{0}_face_04.svg", "", FaceOf<2>},
    {"CharacterAsset", "portrait/{0}_face_03.svg", "", FaceOf<3>},
    {"CharacterAsset", "portrait/{0}_face_06.svg", "", FaceOf<4>},
    {"CharacterAsset", "portrait/{0}_face_05.svg", "", FaceOf<5>},
    {"CharacterAsset", kPerson, "cut 150 20 340 532 size 138 216",
     [](uint64_t id, int) { return HalfIcon(id); }},
    {"CharacterAsset", kPerson, "cut 135 30 370 370 size 120 120",
     [](uint64_t id, int) { return SquareIcon(id); }},

    {"Card", kPerson, "",
     [](uint64_t id, int) {
       return PictureName{"charastand", fmt::format("at_chara{:08}", id), fmt::format("{:08}", id)};
     }},
    {"Card", kPerson, "", [](uint64_t id, int) { return CardDetail(id); }},
    {"Card", kPerson, "cut 135 30 370 370 size 208 208", [](uint64_t id, int) { return PuzzlePartner(id); }},
    {"Card", kPerson, "cut 135 30 370 370 size 130 130", [](uint64_t id, int) { return StageIcon(id); }},
    {"Card", kPerson, "cut 135 30 370 370 size 130 130", [](uint64_t id, int) { return SkillButton(id); }},
    {"Card", "portrait/{0}_body.svg+portrait/{0}_face_02.svg", "",
     [](uint64_t id, int) {
       // Each card has a bundle of its own for this, without grouping by tens.
       return PictureName{"puzzle", fmt::format("atlas/at_skill{:07}", id),
                          fmt::format("Skill{:07}_Cutin", id)};
     }},

    {"Stage", "{0}.svg", "", Back},
    {"Stage", "{0}.svg", "cut -130 -183 900 463", [](uint64_t id, int) { return Edge(id, "Up"); }},
    {"Stage", "{0}.svg", "cut -130 860 900 459", [](uint64_t id, int) { return Edge(id, "Down"); }},
    {"Stage", "{0}.svg", "cut -130 1279 900 40", [](uint64_t id, int) { return Edge(id, "Front"); }},

    {"AvatarCostume", "figure/front/{0}.svg", "", [](uint64_t id, int) { return Worn(id, false); }},
    {"AvatarCostume", "figure/rear/{0}.svg", "", [](uint64_t id, int) { return Worn(id, true); }},
    {"AvatarCostume", "figure/front/{0}.svg", "worn", WearIcon},
};

}  // namespace

std::span<const PictureOfRow> PicturesOfRows() {
  // The list is static, so the span stays valid.
  return kPictures;
}

PictureName DishIcon(Id<Dish> id) {
  return DishPicture(uint64_t{id}, "_Icon");
}

PictureName FurnitureIcon(Id<Furniture> id, int category) {
  const uint64_t number{id};
  // The sixth digit from the right decides how many digits the bundle's number has. If it is 0,
  // four digits are kept, otherwise five; the last digit is then dropped, so ten ids share a
  // bundle. In category 3, 1020345 gives at_furniture03_0034, and 1234567 gives
  // at_furniture03_03456.
  const bool few_digits = number % 1'000'000 < 100'000;
  return {"furniture",
          fmt::format("icon/at_furniture{:02}_{:0{}}", category,
                      number % (few_digits ? 10'000 : 100'000) / 10, few_digits ? 4 : 5),
          fmt::format("FurnitureIcon{:08}", id)};
}

// --- people ---

PictureName Standing(Id<CharacterAsset> id) {
  return {"charaicon", fmt::format("minichara/charaiconss{:08}", id)};
}
PictureName Portrait(Id<CharacterAsset> id) {
  return {"charastand", fmt::format("tex_chara{:08}", id)};
}
PictureName PortraitOfStories(Id<CharacterAsset> id) {
  return {"charastand", fmt::format("pref_charastand{:08}", id), "CharaTexture"};
}
PictureName Face(Id<CharacterAsset> id, int mood) {
  return {"charastand", fmt::format("at_charaface{:08}", id),
          fmt::format("Tex_CharaFace{:08}_{:02}", id, mood)};
}
PictureName HalfIcon(Id<CharacterAsset> id) {
  // Just the last four digits choose the bundle: 10012347 is in at_charaicon02340. Ids that differ
  // only in higher digits share it, and the full id in the sprite's name tells them apart.
  return {"charaicon", fmt::format("icon/at_charaicon{:05}", Ten(uint64_t{id} % 10'000)),
          fmt::format("CharaIcon{:08}", id)};
}
PictureName SquareIcon(Id<CharacterAsset> id) {
  // The sprite has the same name as in HalfIcon, so only the bundle distinguishes the two. Seven
  // digits count here: 10012347 is in at_charaitemicon00012340.
  return {"charaicon", fmt::format("icon/at_charaitemicon{:08}", Ten(uint64_t{id} % 10'000'000)),
          fmt::format("CharaIcon{:08}", id)};
}

PictureName CardDetail(Id<CharacterAsset> id) {
  return {"charastand", fmt::format("tex_chara_detail{:08}", id)};
}
PictureName PuzzlePartner(Id<CharacterAsset> id) {
  return {"charastand", fmt::format("tex_chara_puzzle{:08}", id)};
}
PictureName StageIcon(Id<CharacterAsset> id) {
  // Grouped by the last four digits as in HalfIcon, but padded to eight.
  return {"charaicon", fmt::format("icon/at_charastageicon{:08}", Ten(uint64_t{id} % 10'000)),
          fmt::format("SelectChara{:08}", id)};
}
PictureName SkillButton(Id<Card> id) {
  return {"charaicon", fmt::format("icon/at_charaskillbutton{:05}", Ten(uint64_t{id} % 10'000)),
          fmt::format("PuzzleChara{:08}", id)};
}

PictureName Worn(Id<AvatarCostume> costume, bool is_rear) {
  const uint64_t kind = uint64_t{costume} / kKind;
  const Wear& wear = kWear.at(kind);
  // Skin 1203 becomes 103: the last two digits are kept, and the rest is replaced with 1.
  uint64_t number = uint64_t{costume} % kKind;
  // From behind, all skins of the same colour look alike.
  if (is_rear && kind == kSkin) number = number % 100 + 100;
  const std::string_view view = is_rear ? "rear" : "front";
  // The view is both a folder and a part of the file's name: costume 60010002 from behind is
  // character/rear/clothes/tex_ssclothesrear00010002.
  return {"charamodel",
          fmt::format("character/{0}/{1}/tex_ss{2}{0}{3:08}", view, wear.folder, wear.file, number)};
}

}  // namespace wire::rules
