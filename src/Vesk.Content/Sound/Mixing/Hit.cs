namespace Vesk.Content.Sound.Mixing;

/// <summary>When and how loud a recorded note sounds; the same one may be used many times.</summary>
readonly record struct Hit(int Frame, float Velocity);

/// <summary>Identifies a recorded note. Times and velocities are rounded, so that few have to be made.</summary>
readonly record struct NoteKey(int Pitch, int Milliseconds, int Fifths, int Take);
