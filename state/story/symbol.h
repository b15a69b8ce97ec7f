#pragma once
// The words for positions, bubbles and faces in scripts.

#include <string_view>

namespace state::Symbol {

// The position of a name plate, to which a bubble points: the speaker's side, above or below the characters.
enum class Pos3 { Error = -1, Left, Right, Center, DownLeft, DownRight, DownCenter };
// Positions of characters. CenterR and CenterL remove all others first, and come in from left and right.
enum class PosCharacter { Error = -1, Left, Right, Center, CenterR, CenterL };
// Kinds of speech bubbles. Think is for the player's own thoughts, at the lower edge of the screen.
enum class MessageWindow { Hide = -1, Normal, HighTension, Mind, Think };
enum class Face { Error = -1, Normal, Happy, Angry, Sad, Bashful, Surprise };

// Case-insensitive.
Pos3 ReadPos3(std::string_view word);
PosCharacter ReadPosCharacter(std::string_view word);
// 普通 笑 困 哀 照 驚
Face ReadFace(std::string_view word);

}  // namespace state::Symbol
