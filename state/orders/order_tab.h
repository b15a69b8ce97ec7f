#pragma once
// The pages of the order list.

namespace state {

// Which orders a page shows: those of the visited café, the player's own, or finished ones.
enum class OrderTab { Other, MyOrder, Finished };

}  // namespace state
