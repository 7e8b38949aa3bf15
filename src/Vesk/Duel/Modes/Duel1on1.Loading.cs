/*
 * Prepares a match behind the loading overlay and then opens it with a flight through the stadium.
 * Load brings both teams to the size that Matches asks for, registers the effects, and builds the
 * field and loads the films while the discs are prepared on another thread.
 */
using Vesk.Effects;

namespace Vesk.Duel;

/// <content>Everything prepared behind the loading overlay, to avoid waiting later.</content>
public abstract partial class Duel1on1
{
    /// <summary>
    /// Five grades times two kinds give ten keys, such as "perfect_moji_vui"; with the four below
    /// there are 14.
    /// </summary>
    static readonly string[] effects =
    [
        .. from grade in new[] { "bad", "good", "great", "excellent", "perfect" } from kind in new[] { "tapeff", "moji" } select $"{grade}_{kind}_vui",
        "timeOver_moji_vui", "Eff_Hissastsu_Red", "Eff_Hissastsu_Blue", "Eff_Hissastsu_Yellow"
    ];

    /// <summary>The films to load beforehand.</summary>
    protected abstract IEnumerable<string> Films { get; }

    protected string StageView => "Demo_StageView_" + (DuelInfo.DuelDayNight == DayNightType.Night ? "Night" : "Day");

    protected virtual int Matches => 1;

    protected async Task Load()
    {
        FillTeams();
        DuelInfo.Match.Setup(Matches);
        foreach (var key in effects)
            if (Assets.Load<Mold>("Effects/" + key) is { } effect) EffectManager.Instance?.EffectRegister(key, effect);
        // Started before the field and the films so that it runs alongside them, and waited for
        // only at the end.
        var cards = Task.Run(RubberDisc.Prepare);
        await Own(Field.Build(DuelInfo));
        await Own(Demos.Load(Films));
        await Own(cards);
    }

    /// <summary>Replaces a team of the wrong size: it was prepared for another mode.</summary>
    void FillTeams()
    {
        var (mine, others) = (DuelInfo.MyTeamData.Members, DuelInfo.EnemyTeamData.Members);
        var anybody = MasterDataManager.Instance!.PlayerMasterList;
        if (mine.Count != Matches)
        {
            // The user's own player comes first, so the dummies begin at the second entry of the
            // master list. The opponents are taken from its end: ^(0 + 1) is the last entry.
            mine.Clear();
            mine.Add(WorldManager.Instance!.GetUserDuelData());
            while (mine.Count < Matches) mine.Add(WorldManager.CreateDummyDuelPlayerData(anybody[mine.Count].MasterId));
        }
        if (others.Count == Matches) return;
        others.Clear();
        while (others.Count < Matches) others.Add(WorldManager.CreateDummyDuelPlayerData(anybody[^(others.Count + 1)].MasterId));
    }

    protected virtual void PlayMusic() => WorldManager.RequestPlayBGMBattleField(DuelInfo.DuelArea);

    /// <summary>The flight through the stadium is the first thing that the user sees.</summary>
    protected async Task<bool> StageView1()
    {
        PlayMusic();
        // Started before the overlay lifts but awaited after it; awaiting it here would play the
        // whole flight unseen.
        var flight = Show(new(StageView));
        DuelSys.Uncover();
        return await flight;
    }
}
