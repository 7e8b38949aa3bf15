namespace Vesk.Start;

/// <summary>The page with the name.</summary>
public sealed class SetUpName : Component
{
    public required TextField InputField { get; init; }

    public string NameString { get; private set; } = "";

    /// <summary>Somebody else has it. Shown as soon as the user has typed a name.</summary>
    public bool UsedName { get; set; }

    protected override void Start() => InputField.Ended = TextUpdated;

    void TextUpdated(string name)
    {
        Log.Info("Output ward " + name);
        NameString = name;
        InputField.SetError(UsedName ? GameText.GetText("Label_SetUp_NameTaken") : null);
    }
}
