/*
 * Guides the player through the gem shop: loading, the question of age, buying and closing. Open
 * starts the request to the server and the opening of the store together, waits for both up to a
 * limit, and then hands the packs that both know to the list. The list reports back through three
 * callbacks, for a purchase, the end of an event and closing. Buy starts Pay, which either reports
 * the failure or refreshes the list and announces the gems. Results of earlier purchases take a
 * path of their own, OldPurchaserResult, which waits until Open has finished.
 */
#include "game/purchase/purchase_shop_controller.h"

#include <fmt/format.h>

#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "game/api/purchaser_api.h"
#include "game/purchase/ui_gem_shop.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/purchase/product_data.h"
#include "state/tables/master.h"
#include "wire/result_codes.h"
#include "wire/structures/master_shop.h"

namespace game {
namespace {

using wire::ResponseCodeDefine::ResponseCode;

// Limits only the wait for store and server together. If both are ready after 2 seconds, the shop
// opens after 2.
constexpr double kPatience = 10;  // seconds, with a store that says nothing
// Shared by Pay's failure path and OldPurchaserResult, for a receipt whose check timed out; both
// close the shop afterwards.
constexpr std::string_view kLater =
    "再度ジュエルの購入画面を開いた際に\n購入しようとした分を反映します。\n何度も同じメッセージが出る場合は、"
    "\n"
    "しばらく時間をおいてから\n開いて下さい。";

// Collects addresses of table rows, not copies, which is why the loop variable has to be a
// reference.
std::vector<const wire::PurchaseProduct*> Packs() {
  std::vector<const wire::PurchaseProduct*> packs;
  for (const wire::PurchaseProduct& pack : master::Table<wire::PurchaseProduct>()) {
    if (pack._view_flag) packs.push_back(&pack);
  }
  return packs;
}

}  // namespace

void PurchaseShopController::Describe(Description& d) {
  d.Fields<&PurchaseShopController::ObjectPanel_, &PurchaseShopController::ObjectGemAddEffect_,
           &PurchaseShopController::DialogView_, &PurchaseShopController::Purchaser_>();
}
COMPONENT(PurchaseShopController)

void PurchaseShopController::CreateAsync(bool buy_effect_on, std::function<void()> did_close) {
  const bool has_player = GameDataInfo::Inst().user->user_id != 0;
  // The search through the world keeps a second shop from being laid over the first.
  if (!has_player || World::Inst().FindComponent<PurchaseShopController>()) return;
  auto& shop = *InstantiateAs<PurchaseShopController>("purchase/PurchaseShop");
  shop.buy_effect_on_ = buy_effect_on;
  shop.did_close_ = std::move(did_close);
  shop.Start(shop.Open());
}

void PurchaseShopController::OnDestroy() {
  NetManager::Inst().DisplayLoadingWheel(false);
}

Routine PurchaseShopController::Open() {
  NetManager::Inst().DisplayLoadingWheel(true);
  // Started without being awaited, so that the request runs while the store opens. Its reply shows
  // up in `user_purchase_`.
  Start(SendPurchaserGet());
  const auto packs = Packs();
  if (packs.empty()) {
    co_await Until([this] { return user_purchase_ != nullptr; });
  } else {
    Purchaser_->Initialize(packs, Guard(this, [this](Purchaser::Result result) {
                             Start(OldPurchaserResult(std::move(result)));
                           }));
    const double latest = TheClock().RealTime() + kPatience;
    // Both answers are needed for a sale, so one alone doesn't end the wait. When time runs out,
    // the shop opens all the same, with an empty list.
    co_await Until([=, this] {
      return (Purchaser_->IsInitialized() && user_purchase_) || TheClock().RealTime() > latest;
    });
  }

  gem_shop_ = InstantiateAs<UIGemShop>("purchase/GemShop", ObjectPanel_.get());
  // The callbacks are set before the list is first filled, because filling it can start the
  // countdown of an event, and that calls `did_expire` at its end.
  gem_shop_->did_buy = Bind(this, &PurchaseShopController::Buy);
  gem_shop_->did_expire = Guard(this, [this] { ShowProducts(true); });
  gem_shop_->did_close = Bind(this, &PurchaseShopController::Close);
  const bool can_buy = Purchaser_->IsInitialized() && user_purchase_;
  ShowProducts(can_buy);
  DialogView_->ChangeButtonList(gem_shop_->object());
  DialogView_->SetPanelChildren();
  DialogView_->SetHighPriority();
  // Waits until the window has finished opening; the wheel stays on until then.
  co_await Called([this](auto stands) { DialogView_->PlayWindow(true, stands); });
  NetManager::Inst().DisplayLoadingWheel(false);
  if (can_buy && !user_purchase_->_user_purchase_data->_age_auth_flag) co_await CheckAgeView();
  // Set after the question of age as well, so the message about an old purchase can't appear in
  // the middle of it.
  stands_ = true;
}

Routine PurchaseShopController::SendPurchaserGet() {
  const auto reply =
      co_await Called<std::shared_ptr<wire::ResponsePurchaseGet>>([](auto end) { PurchaserApi::Get(end); });
  // Close only begins the closing here; the object is destroyed when the window has played out.
  if (!reply) co_return Close();
  user_purchase_ = reply;
}

void PurchaseShopController::ShowProducts(bool item_on) {
  std::vector<ProductData> products;
  // With `item_on` false the list stays empty, which makes it show its notice that nothing can be
  // bought. With true, `user_purchase_` must not be null.
  if (item_on) products = GetProductData(*user_purchase_);
  std::erase_if(products, [this](ProductData& data) {
    const Store::Product* sold = Purchaser_->WithId(data.product_id);
    if (sold) data.price = sold->PriceText();
    return !sold;
  });
  gem_shop_->Init(std::move(products));
}

// The new reply has to be in before the list is rebuilt, or the packs would still show the state
// from before the purchase.
Routine PurchaseShopController::GemShopReset() {
  co_await SendPurchaserGet();
  ShowProducts(true);
}

// --- the player's age ---

Routine PurchaseShopController::CheckAgeView() {
  auto& question =
      UIDialogYesNo::Open("ジュエルを買うまえに、\n年齢をうかがいます。\n20歳以上ですか？", false);
  question.SetCheckBox(false, false).SetTitleSprite("Text_AgeVerification");
  question.RemoveAndroidBackKeyLink();
  // A no brings up the advice to ask a parent but doesn't bar the player from buying.
  if (!co_await Answer(question)) {
    co_await DialogWait();
    auto& advice = UIDialogYes::Open("かならずお父さんかお母さんのお許しを\nもらってから買ってください。");
    advice.SetTitleSprite("Text_ToMinor");
    advice.SetYesSprite("Text_GoShop");
    co_await Closed(advice);
  }
  // Sent after either answer, once the dialogs are closed.
  co_await PurchaserApi::AgeAuth();
}

// --- buying ---

void PurchaseShopController::Buy(const ProductData& data) {
  // `data` is copied into Pay's own parameter, so the caller's reference needn't outlive this
  // call.
  if (!paying_.IsRunning()) paying_ = Start(Pay(data));
}

Routine PurchaseShopController::Pay(ProductData data) {
  const auto result = co_await Purchaser_->BuyProductId(data.product_id, data.event_id);
  if (!result.purchase) {
    co_await TellFailure(result);
    co_return;
  }
  co_await GemShopReset();
  // The pack's detail view closes before the message appears, so the player returns to the
  // refreshed list.
  gem_shop_->PayDetailClose();
  co_await DialogWait();
  ObjectGemAddEffect_->SetActive(buy_effect_on_);
  co_await Closed(UIDialogYes::Open(
      fmt::format("ジュエルが {} コ増えました{}", data.Gem(),
                  data.bonus_item.empty() ? "" : "\nおまけアイテムは\nプレゼントBOXに届いています")));
}

Routine PurchaseShopController::TellFailure(Purchaser::Result result) {
  // Picks the text in order: a declined purchase, any other reason from the store, then the
  // server's code. The views stay valid after the lambda returns because they point to string
  // literals.
  const auto text = [&]() -> std::string_view {
    if (result.last_failure_reason == Purchaser::Failure::Declined) return "購入出来ませんでした";
    if (result.last_failure_reason) return "購入に失敗しました";
    switch (ResponseCode{result.code}) {
      case ResponseCode::PurchaseDuplicateTransaction:
        return "既に反映済みの購入情報でした";
      case ResponseCode::PurchaseExpireEvent:
        return "";  // the server's message has said it
      case ResponseCode::PurchaseTimeoutReceiptServer:
        return kLater;
      default:
        return "うまく買えませんでした。\n電波のよいところで、\nもう一度おためしください。";
    }
  }();
  // An empty text means no dialog at all, as with an expired event, where the shop closes straight
  // away.
  if (!text.empty()) co_await Closed(UIDialogYes::Open(text));
  if (ResponseCode::PurchaseExpireEvent == result.code ||
      ResponseCode::PurchaseTimeoutReceiptServer == result.code) {
    Close();
  }
}

Routine PurchaseShopController::OldPurchaserResult(Purchaser::Result result) {
  co_await Until([this] { return stands_; });
  // On success the list is refilled before the player is told. A timeout closes the shop; any
  // other failure leaves it open.
  if (result.purchase) {
    co_await GemShopReset();
    gem_shop_->PayDetailClose();
    co_await Closed(
        UIDialogYes::Open("過去に購入途中であったジュエルを\n処理し、購入情報を反映しました。\n"
                          "※おまけアイテムなどが\n反映されていない場合は、\nお問い合わせよりご連絡下さい。"));
  } else if (ResponseCode::PurchaseTimeoutReceiptServer == result.code) {
    co_await Closed(UIDialogYes::Open(kLater));
    Close();
  } else {
    co_await Closed(UIDialogYes::Open(
        "通信エラーが発生しました。\n再度表示される場合は、\nお問い合わせよりご連絡下さい。"));
  }
}

void PurchaseShopController::Close() {
  DialogView_->PlayWindow(false, Guard(this, [this] {
                            // The callback must outlive the object that holds it, so it moves to a
                            // local before Destroy.
                            const auto did_close = std::move(did_close_);
                            object().Destroy();
                            if (did_close) did_close();
                          }));
}

}  // namespace game
