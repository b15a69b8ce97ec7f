#pragma once
// The pages of the order list.

namespace state::OrderListModel {

// Which orders a page shows: those of the visited café, the player's own, or finished ones.
enum class OrderMode { Other, MyOrder, Finished };

}  // namespace state::OrderListModel
