namespace Kiln;

/// <summary>
/// Where text is being typed. The window checks it every frame: while <see cref="Area"/> is set, it accepts text input and shows the
/// list of candidates beside that place.
/// </summary>
static class TextInputArea
{
    /// <summary>The line with the caret in screen pixels, y up; null while no text is wanted.</summary>
    public static Rect? Area { get; set; }

    /// <summary>Whether only digits are wanted, for devices with an on-screen keyboard.</summary>
    public static bool IsNumeric { get; set; }
}
