namespace Vesk.Content.Sound.Scores;

/// <param name="Step">From the beginning of the piece.</param>
/// <param name="Late">Seconds behind its step.</param>
readonly record struct Note(int Step, int Steps, int Pitch, double Velocity, double Late = 0);
