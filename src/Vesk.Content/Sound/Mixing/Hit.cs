namespace Vesk.Content.Sound.Mixing;

/// <summary>The same sound may be struck many times; what differs is where and how loud.</summary>
readonly record struct Hit(int Frame, float Velocity);

/// <summary>What tells one recorded note from another. Times and velocities are rounded, so that few have to be made.</summary>
readonly record struct Sample(int Pitch, int Milliseconds, int Fifths, int Take);
