namespace Kiln;

/// <summary>
/// Where text is being typed. The window looks at it once a frame: while <see cref="Area"/> is set, it takes text from the
/// device and puts the list of candidates beside that place.
/// </summary>
static class TextInputArea
{
    /// <summary>The line with the caret in pixels of the screen, y up; null while nobody wants text.</summary>
    public static Rect? Area { get; set; }

    /// <summary>Whether only digits are wanted, for devices that show keys on the screen.</summary>
    public static bool IsNumeric { get; set; }
}
