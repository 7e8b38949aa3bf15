namespace Vesk;

public static class LocalizedLabels
{
    /// <summary>Shows a game text. Its tags take effect; what is filled into {0}, {1} ... is shown literally.</summary>
    public static void SetStringID(this Label label, string id, params ReadOnlySpan<object?> values)
    {
        label.ReadsTags = true;
        label.Text = GameText.GetText(id, values);
    }

    /// <summary>Shows any other text, such as a name, literally.</summary>
    public static void SetText(this Label label, string? text)
    {
        label.ReadsTags = false;
        label.Text = text ?? "";
    }
}
