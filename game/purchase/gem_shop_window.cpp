// The gem shop.

#include <fmt/format.h>

#include <memory>
#include <optional>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "game/api/purchaser_api.h"
#include "game/frame/back_key.h"
#include "game/purchase/gem_shop_list.h"
#include "game/purchase/purchaser.h"
#include "game/purchase/screens.h"
#include "game/uikit/windows/answers.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/purchase/gem_offer.h"
#include "state/tables/master.h"
#include "wire/result_codes.h"
#include "wire/structures/master_shop.h"

namespace game {
namespace {

using wire::ResponseCode;

constexpr double kPatience = 10;  // seconds to wait for the store
// Tells the player that the purchase will be credited when the shop is next opened. That is why
// both places that show it close the shop afterwards.
constexpr std::string_view kLater =
    "再度ジュエルの購入画面を開いた際に\n購入しようとした分を反映します。\n何度も同じメッセージが出る場合は、"
    "\n"
    "しばらく時間をおいてから開いて下さい。";

// The pointers lead into the master table and aren't copies, so they hold only as long as the
// table does.
std::vector<const wire::PurchaseProduct*> Packs() {
  std::vector<const wire::PurchaseProduct*> packs;
  for (const wire::PurchaseProduct& pack : state::master::Table<wire::PurchaseProduct>()) {
    if (pack._view_flag) packs.push_back(&pack);
  }
  return packs;
}

}  // namespace

// Sells packs of gems until the player closes it. First credits what was paid for on an earlier visit.
class GemShopWindow : public Component, public ShowsInWindow<ShowGemShop> {
 public:
  void Appear(ShowGemShop what) override;
  void OnDestroy() override;

 private:
  Routine Open();
  Routine FetchPurchases();
  void ShowProducts(bool can_buy);
  Routine ShowNewProducts();
  Routine AskAge();
  Routine TellOfDamage();

  void Buy(const state::GemOffer& offer);
  Routine Pay(state::GemOffer offer);
  Routine TellFailure(Purchaser::Result result);
  // Runs whenever the store reports a purchase from an earlier visit.
  Routine TellOldPurchases();
  void Close();

  FIELDS(Ref<Object>, ObjectPanel_, ObjectGemAddEffect_);
  FIELDS(Ref<WindowPanel>, Panel_);
  FIELDS(Ref<Purchaser>, Purchaser_);

  Ref<GemShopList> gem_shop_;
  std::shared_ptr<wire::ResponsePurchaseGet> purchases_;  // the server's record of this player
  bool gems_rain_ = false;
  bool is_open_ = false;
};
COMPONENT(GemShopWindow)

void GemShopWindow::Appear(ShowGemShop what) {
  const bool has_player = state::ThePlayer().user->user_id != 0;
  // The search finds this window too, so more than one means that another shop is already open,
  // and the new one gives way.
  if (!has_player || TheWorld().FindComponents<GemShopWindow>().size() > 1) return object().DestroyNow();
  gems_rain_ = what.gems_rain;
  Start(Open());
}

void GemShopWindow::OnDestroy() {
  TheServerLine().ShowSceneCup(false);
}

// Loads the server's record and opens the store side by side, then shows the list, asks for the
// age if needed and reports a damaged record. Only after all of that does is_open_ let news of old
// purchases through.
Routine GemShopWindow::Open() {
  TheServerLine().ShowSceneCup(true);
  Start(FetchPurchases());
  const auto packs = Packs();
  if (packs.empty()) {
    // Needs no time limit: a failed fetch closes the window.
    co_await Until([this] { return purchases_ != nullptr; });
  } else {
    Purchaser_->Open(packs);
    Start(TellOldPurchases());
    // After this time the shop opens anyway, but with an empty list, since can_buy is then false.
    const double latest = TheClock().RealTime() + kPatience;
    co_await Until(
        [=, this] { return (Purchaser_->IsOpen() && purchases_) || TheClock().RealTime() > latest; });
  }

  gem_shop_ = InstantiateAs<GemShopList>("purchase/GemShopList", ObjectPanel_.get());
  gem_shop_->Chosen().did_buy = Bind(this, &GemShopWindow::Buy);
  // May pass true: a countdown runs only for a list with packs, and such a list needs both the
  // store and the server's record.
  gem_shop_->did_expire = Guard(this, [this] { ShowProducts(true); });
  gem_shop_->did_close = Bind(this, &GemShopWindow::Close);
  const bool can_buy = Purchaser_->IsOpen() && purchases_;
  ShowProducts(can_buy);
  Panel_->ChangeButtonList(gem_shop_->object());
  Panel_->SetPanelChildren();
  Panel_->SetHighPriority();
  co_await Panel_->PopIn();
  TheServerLine().ShowSceneCup(false);
  if (can_buy && !purchases_->_user_purchase_data->_age_auth_flag) co_await AskAge();
  if (!Purchaser_->DamagedBook().empty()) co_await TellOfDamage();
  is_open_ = true;
}

// On failure the window starts to close and purchases_ keeps what it had, which is null on the
// first visit to the server.
Routine GemShopWindow::FetchPurchases() {
  const auto reply = co_await PurchaserApi::Get();
  if (!reply) co_return Close();
  purchases_ = reply;
}

void GemShopWindow::ShowProducts(bool can_buy) {
  std::vector<state::GemOffer> products;
  if (can_buy) products = state::GetGemOffers(*purchases_);
  // Keeps only the packs that the store knows too, and takes the price text from the store. Server
  // data alone is never enough for a pack to be listed.
  std::erase_if(products, [this](state::GemOffer& offer) {
    const Store::Product* sold = Purchaser_->Find(offer.product_id);
    if (sold) offer.price = sold->PriceText();
    return !sold;
  });
  gem_shop_->Show(std::move(products));
}

Routine GemShopWindow::ShowNewProducts() {
  co_await FetchPurchases();
  ShowProducts(true);
}

// --- the player's age ---

Routine GemShopWindow::AskAge() {
  auto& question = YesNoWindow::Open(
      "ゲーム内の仮想通貨を\n購入するためには年齢確認が必要です。\nあなたは20歳以上ですか？");
  question.SetTitleSprite("Text_AgeVerification");
  question.RemoveAndroidBackKeyLink();
  // Does nothing on the back key, so that it can't stand in for an answer. It is held in an
  // optional so that it can be dropped before the advice opens.
  std::optional<BackKeyAction> is_no_answer([] {});
  const bool is_of_age = co_await SaysYes(question);
  is_no_answer.reset();
  if (!is_of_age) {
    co_await WindowWait();
    auto& advice = OkWindow::Open("かならずお父さんかお母さんのお許しを\nもらってから買ってください。");
    advice.SetTitleSprite("Text_ToMinor");
    advice.SetYesSprite("Text_GoShop");
    co_await Closed(advice);
  }
  // Follows either answer and doesn't carry it; a minor has closed the advice before.
  co_await PurchaserApi::AgeAuth();
}

Routine GemShopWindow::TellOfDamage() {
  co_await WindowWait();
  co_await Closed(
      OkWindow::Open(fmt::format("お買いものの記録を読めませんでした。\nここに、とってあります。\n\n{}\n\n"
                                 "読めるようにして、名前を purchases に\nもどすと、とどいていないジュエルが\n"
                                 "とどきます。",
                                 engine::ShortPath(Purchaser_->DamagedBook())))
          .SetError());
}

// --- buying ---

void GemShopWindow::Buy(const state::GemOffer& offer) {
  // Pay takes the offer by value, since it runs on after this reference may have changed or gone.
  StartAlone(Pay(offer));
}

Routine GemShopWindow::Pay(state::GemOffer offer) {
  const auto result = co_await Purchaser_->Buy(offer.product_id, offer.event_id);
  if (!result.purchase) {
    co_await TellFailure(result);
    co_return;
  }
  // Fetches the record anew before the pack closes, so that the list below already shows the new
  // gem total and the purchases left.
  co_await ShowNewProducts();
  gem_shop_->Chosen().Close();
  co_await WindowWait();
  ObjectGemAddEffect_->SetActive(gems_rain_);
  co_await Closed(OkWindow::Open(
      fmt::format("ジュエルが {} コ増えました{}", offer.Gems(),
                  offer.bonus_items.empty() ? "" : "\nおまけアイテムはプレゼントBOXに届いています")));
}

// A set `failure` decides the text before the server's code is looked at. The pack stays open
// after most failures, so the player can try again; two codes close the whole shop.
Routine GemShopWindow::TellFailure(Purchaser::Result result) {
  const auto text = [&]() -> std::string_view {
    if (result.failure == Purchaser::Failure::Declined) return "購入出来ませんでした";
    if (result.failure) return "購入に失敗しました";
    switch (ResponseCode{result.code}) {
      case ResponseCode::PurchaseDuplicateTransaction:
        return "既に反映済みの購入情報でした";
      case ResponseCode::PurchaseExpireEvent:
        return "";  // the server's message has said it already
      case ResponseCode::PurchaseTimeoutReceiptServer:
        return kLater;
      default:
        return "購入に失敗しました。\n通信状態が良い場所で再度 実施して下さい";
    }
  }();
  // An empty text means no window here, but the check below still closes the shop.
  if (!text.empty()) co_await Closed(OkWindow::Open(text));
  if (result.code == ResponseCode::PurchaseExpireEvent ||
      result.code == ResponseCode::PurchaseTimeoutReceiptServer) {
    Close();
  }
}

// Loops as long as the window lives and handles one report at a time, waiting for its message to
// be closed before asking for the next.
Routine GemShopWindow::TellOldPurchases() {
  for (;;) {
    const auto result = co_await Purchaser_->OldPurchase();
    // A report can arrive while the shop is still being built. Waiting here keeps its message from
    // covering the age question, and makes sure that gem_shop_ exists before ShowNewProducts uses
    // it.
    co_await Until([this] { return is_open_; });
    if (result.purchase) {
      co_await ShowNewProducts();
      gem_shop_->Chosen().Close();
      co_await Closed(
          OkWindow::Open("過去に購入途中であったジュエルを処理し、\n購入情報を反映しました。\n"
                         "※おまけアイテムなどが反映されていない場合は、\nお問い合わせよりご連絡下さい。"));
    } else if (result.code == ResponseCode::PurchaseTimeoutReceiptServer) {
      co_await Closed(OkWindow::Open(kLater));
      Close();
    } else {
      co_await Closed(
          OkWindow::Open("通信エラーが発生しました。\n再度表示される場合は、お問い合わせよりご連絡下さい。"));
    }
  }
}

// Returns at once; the window is destroyed only after the panel has popped out.
void GemShopWindow::Close() {
  Start([this]() -> Routine {
    co_await Panel_->PopOut();
    object().Destroy();
  });
}

}  // namespace game
