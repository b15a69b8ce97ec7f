/*
 * Turns events of the game into records for RecordEvent, under one service name. Progress events
 * go through Send, which chooses the category by TrackEvent, while spending and purchases call
 * RecordEvent directly with categories of their own. The functions keep no state, so an event that
 * is reported twice is recorded twice. The tables of names are indexed by enum values or step
 * numbers, so their order must match the callers' numbering.
 */
#include "game/net/analytics.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <string>

#include "engine/phone/recorder.h"
#include "state/tables/master_lookups.h"
#include "wire/rules/packs.h"

namespace game::Analytics {
namespace {

constexpr std::string_view kService = "analytics";

// The index is the step number, 0 to 8. SendTrackEventTutorial takes its upper bound from the size
// of this table.
constexpr std::array<std::string_view, 9> kTutorialSteps = {"オープニングシナリオ",
                                                            "ゲームの目的を説明",
                                                            "プレイヤー名入力",
                                                            "プレイヤーアバター作成",
                                                            "家具レイアウト変更",
                                                            "ガチャでキャラ入手、スタッフ編成",
                                                            "料理作成",
                                                            "作成した料理をストックする",
                                                            "チュートリアル完了"};

// Only an exact match counts: level 15 is reported, 14 and 16 are not.
constexpr std::array kLevels = {1,  2,  3,  4,   5,   6,   7,   8,   9,   10,  15,  20,  25,
                                30, 40, 50, 100, 200, 300, 400, 500, 600, 700, 800, 900, 999};

// By SpendCategory.
constexpr std::array<std::string_view, 22> kSpends = {"リル",
                                                      "ジュエル",
                                                      "カフェアイテム",
                                                      "ガチャアイテム",
                                                      "パズルアイテム",
                                                      "ノーマルアイテム",
                                                      "イベントアイテム",
                                                      "キャラアイテム",
                                                      "パズル体力",
                                                      "フレンドポイント",
                                                      "イベント料理作成",
                                                      "通常料理作成",
                                                      "通常配膳",
                                                      "イベント配膳",
                                                      "親密度タッチ",
                                                      "料理お手伝い",
                                                      "親密度お手伝い",
                                                      "テイクアウト納品完了",
                                                      "オーダー納品完了",
                                                      "貴賓客納品完了",
                                                      "他人のオーダー納品完了",
                                                      "他人の貴賓客納品完了"};

// The names stand in the order of TrackEvent, and the three tutorial events share one of them, so
// only the label tells them apart. A new enum value needs an entry at the same position, because
// the index isn't checked.
void Send(TrackEvent track, std::string_view label, int64_t value) {
  static constexpr std::array<std::string_view, 6> kNames = {
      "0000_DL",  "1000_チュートリアル", "1000_チュートリアル", "1000_チュートリアル",
      "2000_DAU", "3000_レベル"};
  RecordEvent(kService, kNames[static_cast<size_t>(track)], label, value);
}

}  // namespace

void SendNewPlayer() {
  Send(TrackEvent::Dl, "NewDL", 1);
}
void SendHandover() {
  Send(TrackEvent::Dl, "Handover", 1);
}
void SendDailyUse() {
  Send(TrackEvent::Dau, "DAU", 1);
}

void SendTrackEventTutorial(int step) {
  // The check comes before the cast: a negative step would become a huge index.
  if (step < 0 || step >= static_cast<int>(kTutorialSteps.size())) return;
  Send(TrackEvent::TutorialFirst, kTutorialSteps[static_cast<size_t>(step)], 1);
}

void SendTrackEventTutorialOther(TrackEvent track) {
  // The event is passed on unchanged, but both land in the tutorial category. Other values match
  // neither line and send nothing.
  if (track == TrackEvent::TutorialBeginnerClear) Send(track, "初心者ミッション終了", 1);
  if (track == TrackEvent::TutorialPuzzleClear) Send(track, "パズルチュートリアル終了", 1);
}

void SendTrackEventLevel(int level) {
  if (std::ranges::find(kLevels, level) != kLevels.end()) {
    // The level is sent twice, in the label and as the value: level 20 gives "Lv20" and 20.
    Send(TrackEvent::Level, fmt::format("Lv{}", level), level);
  }
}

void SendSpend(SpendCategory category, std::string_view name, int64_t value) {
  // The category is used as an index without a check, so SpendCategory and kSpends must have the
  // same order and length.
  RecordEvent(kService, kSpends[static_cast<size_t>(category)], name, value);
}

void SendPurchase(std::string_view product_id, double price, std::string_view currency) {
  // The cast cuts off the fraction: a price of 9.99 is recorded as 9.
  const int whole = static_cast<int>(price);
  // The pack's name consists of the gems for this price and the price, each padded to four digits,
  // so a price of 480 ends in _0480. If the lookup finds no product, the purchase is still
  // recorded, with an empty pack name.
  const std::string pack = state::master::FindPurchaseProduct(product_id, price, false)
                               ? fmt::format("CoinPack_{:04}_{:04}", wire::rules::PaidGems(whole), whole)
                               : "";
  RecordEvent(kService, pack, currency, whole);
}

}  // namespace game::Analytics
