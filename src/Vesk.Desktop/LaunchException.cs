namespace Vesk.Desktop;

/// <summary>The program can't start. The message tells the user why, and what to do.</summary>
public sealed class LaunchException(string message) : Exception(message);
