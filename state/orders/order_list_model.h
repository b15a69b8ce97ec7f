#pragma once
// The pages of the order list.

namespace state::OrderListModel {

// Whose orders a page shows: those of a visited café, the player's own, or what is done with.
enum class OrderMode { Other, MyOrder, Finished };

}  // namespace state::OrderListModel
