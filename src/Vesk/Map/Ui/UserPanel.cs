/*
 * Builds the user's chip on the map and fills it from a UserDetail. Build lays out the actor with
 * blank texts and an empty gauge, so Show must follow before anything real appears. Show sets
 * name, level and progress at once and leaves the face to a task, because the picture may first
 * have to be fetched or captured.
 */
using System.Globalization;

namespace Vesk.Map;

/// <summary>The user's head, name and level. A press anywhere on it opens the user's own page.</summary>
sealed class UserPanel : Component
{
    public required SimplePressButtonPane Button { get; init; }
    public required Image UserImage { get; init; }
    public required Label UserName { get; init; }
    public required Label UserLevel { get; init; }
    public required Image Gauge { get; init; }
    public required Label Progress { get; init; }

    public static UserPanel Build()
    {
        var actor = Actor.WithRect("User").At(40, 44, 596, 190);
        Ui.Picture(Draw.Chip(), takesTouches: true).On(actor).At(120, 22, 470, 126);
        Ui.Icon(Icons.Next, 44, Palette.TextOnDark).On(actor).At(534, 63);
        var face = Ui.Picture(Draw.Face(Draw.HeadOutline()), takesTouches: true).On(actor).At(0, 0, 168, 168);
        var name = Ui.Text(TextStyles.ButtonL.Left().InOneLine() with { Size = 50 }, " ", Palette.TextOnDark).On(actor).At(190, 30, 336, 64);
        var gauge = Ui.Picture(null).On(actor).At(190, 106, 150, 16);
        var progress = Ui.Text(TextStyles.Chip.Left().InOneLine() with { Size = 30 }, " ", Palette.TextOnDark).On(actor).At(354, 94, 180, 40);
        var level = Ui.Tag(GameText.GetText("Word_Level") + "88", Palette.Turf400, Palette.TextOnTurf, 60).On(actor).Pin(Corner.TopLeft, 18, -132, 132);
        return actor.Add(new UserPanel
        {
            Button = actor.Add(new SimplePressButtonPane()),
            UserImage = face,
            UserName = name,
            UserLevel = level.Label,
            Gauge = gauge,
            Progress = progress
        });
    }

    /// <summary>
    /// Without experience data the gauge and its text stay as they were. Points count from the
    /// start of the level: with BasePoint 100, NextPoint 300 and Point 150 it shows 50 / 200.
    /// </summary>
    public void Show(UserDetail user)
    {
        UserName.SetText(user.Name);
        UserLevel.Text = GameText.GetText("Word_Level") + user.Level;
        if (user.UserState?.Exp is { } exp) Show(exp.Point - exp.BasePoint, exp.NextPoint - exp.BasePoint);
        Run(() => UpdateUserImage(user));
    }

    /// <summary>
    /// Tries the thumbnail first and captures a picture only if the cache still lacks one; a cached
    /// picture skips both waits.
    /// </summary>
    async Task UpdateUserImage(UserDetail user)
    {
        var pictures = CaptureManager.Instance!;
        if (!pictures.Contains256x256(user.Key)) await Own(pictures.GetUserThumbnailImage(user));
        if (!pictures.Contains256x256(user.Key)) await Own(pictures.Capture256x256(user));
        UserImage.Picture = Draw.Face(pictures.GetCash256x256(user.Key));
    }

    /// <summary>
    /// The cast keeps 50 / 200 from becoming 0 in whole numbers. If nothing is needed the gauge is
    /// full, which also avoids dividing by zero.
    /// </summary>
    void Show(int points, int needed)
    {
        Gauge.Picture = Draw.Gauge(needed > 0 ? (float)points / needed : 1, onDark: true);
        Progress.Text = string.Create(CultureInfo.CurrentCulture, $"{points:N0} / {needed:N0}");
    }
}
