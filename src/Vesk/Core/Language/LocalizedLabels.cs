namespace Vesk;

public static class LocalizedLabels
{
    /// <summary>Shows a game text. Its marks take effect; what is filled into {0}, {1} ... is shown as it is.</summary>
    public static void SetStringID(this Label label, string id, params ReadOnlySpan<object?> values)
    {
        label.ReadsTags = true;
        label.Text = GameText.GetText(id, values);
    }

    /// <summary>Shows anything else as it is, such as a name.</summary>
    public static void SetText(this Label label, string? text)
    {
        label.ReadsTags = false;
        label.Text = text ?? "";
    }
}
