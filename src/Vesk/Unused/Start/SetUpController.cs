namespace Vesk.Start;

/// <summary>Asks users who they are, a page at a time. The OK button of a page leads to the next one; that of the last one leads nowhere.</summary>
public sealed class SetUpController : SceneControlBase
{
    int tapCount;

    public required SetUpName SetupName { get; init; }
    public required SetUpBirthday SetupBirthday { get; init; }

    /// <summary>One for each page, which is the button's parent.</summary>
    public required IReadOnlyList<SimplePressButtonPane> OkButton { get; init; }

    public required SimplePressButtonPane CloseButton { get; init; }

    /// <summary>Nobody needs to be connected for it.</summary>
    protected override void Start()
    {
        CloseButton.OnReactionComplete = _ => Finish();
        for (var i = 0; i < OkButton.Count; i++)
        {
            var page = i;
            OkButton[i].OnReactionComplete = _ => OnTapped(page);
            PageOf(i).ActiveSelf = i == tapCount;
        }
    }

    /// <summary>A second tap on a page that is on its way out counts for nothing.</summary>
    void OnTapped(int page)
    {
        if (page == tapCount) GoNext();
    }

    public void GoNext()
    {
        if (tapCount >= OkButton.Count - 1) return;
        PageOf(tapCount).ActiveSelf = false;
        PageOf(++tapCount).ActiveSelf = true;
        Log.Info($"day {SetupBirthday.Day} month {SetupBirthday.Month} year {SetupBirthday.Year}");
    }

    Actor PageOf(int index) => OkButton[index].Actor.Parent!;
}
