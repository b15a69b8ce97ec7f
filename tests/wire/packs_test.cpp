/*
 * Checks how many gems a pack of a given price contains, and which bonus and limit OfferOf gives a
 * player. The offer depends on the pack's own row, the rows for first purchases, those of
 * festivals, and what the player has bought.
 */
#include "wire/rules/packs.h"

#include <gtest/gtest.h>

#include <cstdint>
#include <utility>
#include <vector>

#include "wire/structures/master_events.h"
#include "wire/structures/master_shop.h"

namespace wire::rules {
namespace {

TEST(Packs, GiveWholeTensOfGems) {
  // The results are two thirds of the yen, cut to a whole ten: 980 gives 653 and so 650, and 14
  // gives 9 and so 0.
  for (const auto& [yen, gems] : std::vector<std::pair<int32_t, int32_t>>{
           {0, 0}, {14, 0}, {100, 60}, {120, 80}, {160, 100}, {480, 320}, {980, 650}, {7600, 5060}}) {
    EXPECT_EQ(PaidGems(yen), gems) << yen;
  }
}

TEST(Packs, AreOfferedToEachPlayerAsTheTablesSay) {
  enum Pack : uint64_t { Small = 1, Large = 2, Festive = 3, Unlimited = 4, Odd = 5 };
  constexpr uint64_t kNow = 1, kOver = 2;
  const FirstPurchaseProduct small{1, Small, 40}, large{2, Large, 500};
  // The values are id, event, pack, bonus and limit. Large has a row in both events, and the one
  // that is over must not count.
  const EventPurchaseProduct old{1, kOver, Large, 1, 1}, now{2, kNow, Large, 320, 2},
      limited{3, kNow, Festive, 150, 1}, over{4, kOver, Unlimited, 70, 0};
  const std::vector<const FirstPurchaseProduct*> first = {&small, &large};
  const std::vector<const EventPurchaseProduct*> festive = {&old, &now, &limited, &over};

  const struct {
    const char* what;
    Pack pack;
    bool has_bought;
    int32_t bought;  // number of purchases of the festival's pack
    // -1 stands for no offer. most is the festival's limit, not what is left of it: after one of
    // two purchases it is still 2, and at the limit it is 0.
    int32_t free_gems, most;
  } cases[] = {
      {"the first purchase has a bonus of its own", Small, false, 0, 40, 0},
      {"that bonus is preferred to the festival's", Large, false, 0, 500, 0},
      {"later purchases have the usual bonus", Small, true, 0, 20, 0},
      {"during a festival, later purchases have its bonus", Large, true, 1, 320, 2},
      {"a pack that is always sold keeps the bonus beyond the festival's limit", Large, true, 2, 320, 0},
      {"a festival's own pack is sold out at the limit", Festive, true, 1, -1, 0},
      {"a festival's own pack has no bonus for the first purchase", Festive, false, 0, 150, 1},
      {"a pack without a limit is still sold after its festival", Unlimited, true, 0, 20, 0},
      {"a pack that no other table names isn't sold", Odd, false, 0, -1, 0},
  };
  for (const auto& c : cases) {
    // 20 is the usual bonus. The 99 for a first purchase doesn't appear in these cases, because
    // there are rows for first purchases.
    const PurchaseProduct pack{c.pack, 2, "x", true, 980, 20, 99};
    const auto offer = OfferOf(pack, first, festive,
                               {.has_bought = c.has_bought,
                                .is_running = [](Id<Event> event) { return event == kNow; },
                                .bought = [&](Id<EventPurchaseProduct>) { return c.bought; }});
    EXPECT_EQ(offer ? offer->free_gems : -1, c.free_gems) << c.what;
    EXPECT_EQ(offer ? offer->most : 0, c.most) << c.what;
  }
  // Without rows for first purchases, each pack uses the values in its own row.
  const PurchaseProduct pack{Odd, 2, "x", true, 980, 20, 99};
  // Odd is sold here, although it had no offer above, because the list of first purchases is
  // empty. It has no festival row either, so only has_bought is given.
  EXPECT_EQ(OfferOf(pack, {}, festive, {.has_bought = false})->free_gems, 99);
}

}  // namespace
}  // namespace wire::rules
