#pragma once
// Curves of motion: each turns a share of time from 0 to 1 into a share of the way. Outside 0 to 1 they go
// on, but for Linear and Spring, which hold their ends.

#include <string_view>

namespace engine {

using Ease = float (*)(float share);

namespace ease {

float Linear(float v);
float Spring(float v);
float QuadIn(float v);
float QuadOut(float v);
float QuadInOut(float v);
float CubicIn(float v);
float CubicOut(float v);
float CubicInOut(float v);
float QuartIn(float v);
float QuartOut(float v);
float QuartInOut(float v);
float QuintIn(float v);
float QuintOut(float v);
float QuintInOut(float v);
float SineIn(float v);
float SineOut(float v);
float SineInOut(float v);
float ExpoIn(float v);
float ExpoOut(float v);
float ExpoInOut(float v);
float CircIn(float v);
float CircOut(float v);
float CircInOut(float v);
float BounceIn(float v);
float BounceOut(float v);
float BounceInOut(float v);
float BackIn(float v);
float BackOut(float v);
float BackInOut(float v);
float ElasticIn(float v);
float ElasticOut(float v);
float ElasticInOut(float v);

}  // namespace ease

// By the name that layouts use: "linear", "sine-in", "back-in-out" …; null for an unknown one.
Ease FindEase(std::string_view name);

}  // namespace engine
