namespace Vesk.Team;

/// <summary>Up and down choose one of a page's buttons, and enter presses it. It is marked once keys have chosen.</summary>
sealed class ButtonKeys : Component
{
    KeyRole[] roles = [];
    int chosen;

    public required IReadOnlyList<SimplePressButtonPane> Buttons { get; init; }
    public required Image Mark { get; init; }

    protected override void Awake()
    {
        Mark.Actor.ActiveSelf = false;
        roles = [.. Buttons.Select(button => button.Actor.Add(new KeyRole(KeyMeaning.Confirm)))];
        Choose(0);
    }

    protected override void Update()
    {
        var way = (Input.WasPressed(Key.Down) ? 1 : 0) - (Input.WasPressed(Key.Up) ? 1 : 0);
        if (way == 0 || !Buttons[chosen].Rect.IsInReach()) return;
        var next = chosen + way;
        // Past those that are locked.
        while (next >= 0 && next < Buttons.Count && !Buttons[next].Interactable) next += way;
        if (next >= 0 && next < Buttons.Count) Choose(next);
        Mark.On(Buttons[chosen]).Fill();
        Mark.Actor.ActiveSelf = true;
    }

    void Choose(int next)
    {
        chosen = next;
        for (var i = 0; i < roles.Length; i++) roles[i].Enabled = i == next;
    }
}
