/*
 * Announces a training in two stages. Explain shows a large panel, waits until it has closed and
 * then shouts two words in turn. After that a small plate holds the goal, filled by ShowColor or
 * ShowLeft, until Hide.
 */
namespace Vesk.Duel;

/// <summary>Says what a training asks for: large before it begins, then small above the cards.</summary>
public sealed class TrainingBoard : Component
{
    const double RulesSeconds = 2, WordSeconds = 0.7;

    public required TweenableUI Rules { get; init; }
    public required Label Text { get; init; }
    public required Image Mark { get; init; }
    public required Image Word { get; init; }
    public required Actor Plate { get; init; }
    public required Label PlateText { get; init; }
    public required Image PlateMark { get; init; }

    /// <param name="color">The colour that counts; None if all do.</param>
    public async Task Explain(string id, POWER_TYPE color)
    {
        Text.Text = GameText.GetText(id);
        Mark.Actor.ActiveSelf = color != POWER_TYPE.None;
        if (color != POWER_TYPE.None) Mark.Picture = Draw.CardFace(color, 1);
        // The parent is the dialog picture. Without a card on it, the dialog shrinks from 420 to
        // 240 and the text moves up into the free room.
        Text.Actor.Parent!.Rect.Height = color == POWER_TYPE.None ? 240 : 420;
        Text.Fill(50, color == POWER_TYPE.None ? 40 : 210, 50, 40);
        Rules.Open();
        await Seconds(RulesSeconds);
        Rules.Close();
        await Own(Rules.Ended);
        await Shout("Label_Duel_Ready");
        await Shout("Label_Duel_Go");
        Word.Actor.ActiveSelf = false;
    }

    public void ShowColor(POWER_TYPE color)
    {
        Plate.ActiveSelf = PlateMark.Actor.ActiveSelf = true;
        PlateMark.Picture = Draw.CardFace(color, 1);
        PlateText.Text = GameText.GetText("Label_Duel_Stack");
        // The mark ends at 20 + 72 = 92, so the text begins at 100. ShowLeft hides the mark and
        // needs only 30.
        PlateText.Fill(100, 0, 30);
    }

    public void ShowLeft(int throws)
    {
        Plate.ActiveSelf = true;
        PlateMark.Actor.ActiveSelf = false;
        PlateText.Text = GameText.GetText("TrainingMiniGame_ShootCount", throws);
        PlateText.Fill(30, 0, 30);
    }

    public void Hide() => Plate.ActiveSelf = false;

    async Task Shout(string id)
    {
        Word.Actor.ActiveSelf = true;
        Word.Picture = Draw.Banner(GameText.GetText(id), size: 220);
        Word.Transform.LocalScale = new(1.7f);
        // Not awaited: its 0.3 seconds pass within the 0.7 below, so both words together take 1.4.
        _ = Word.Transform.ScaleTo(1, 0.3).Ease(Ease.OutBack);
        SoundManager.Instance?.PlaySe("Battle_Count");
        await Seconds(WordSeconds);
    }
}
