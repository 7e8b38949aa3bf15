namespace Vesk.Duel;

/// <summary>For developers: keys that fix how a duel goes, to see any of its films and results at will. All are off at first.</summary>
public sealed class DuelDebug : Component
{
    static readonly GAME_RESULT_STATUS[] results = [GAME_RESULT_STATUS.None, GAME_RESULT_STATUS.Win, GAME_RESULT_STATUS.Lose, GAME_RESULT_STATUS.Draw];
    static readonly int[] rounds = [0, 1, 2, 5];
    static readonly GAME_OFFENSIVE_MODE[] sides = [GAME_OFFENSIVE_MODE.None, GAME_OFFENSIVE_MODE.Offence, GAME_OFFENSIVE_MODE.Deffence];

    static readonly DOMINANT_ID[] feet = [DOMINANT_ID.None, DOMINANT_ID.Right, DOMINANT_ID.Left, DOMINANT_ID.Both];

    /// <summary>Shows the settings.</summary>
    public required Label Text { get; init; }

    /// <summary>How each round ends for the user. A draw leaves both sides without points and, like every tie, counts as lost.</summary>
    public GAME_RESULT_STATUS DuelResult { get; set; }

    /// <summary>The user's side from the next round on.</summary>
    public GAME_OFFENSIVE_MODE PlaySide { get; set; }

    /// <summary>Stops the clock, from the next throw on.</summary>
    public bool HasNoTimeLimit { get; set; }

    /// <summary>How many rounds a match has; 0 leaves that to the referee. A server allows no more than it has drawn.</summary>
    public int RoundMax { get; set; }

    /// <summary>Both sides' stronger foot from the next round on; only without a server.</summary>
    public DOMINANT_ID Dominant { get; set; }

    /// <summary>The same for their special skill, in all three colours; 0 leaves everybody their own.</summary>
    public int SkillId { get; set; }

    /// <summary>One of each kind.</summary>
    static int[] Skills => [0, .. (MasterDataManager.Instance?.SpecialSkillBaseMasterList ?? []).DistinctBy(static skill => skill.SkillType).Select(static skill => skill.SkillBaseId)];

    static MD_SpecialSkillBaseMaster? SkillOf(int id) => id == 0 ? null : MasterDataManager.Instance?.GetSpecialSkillBaseMaster(id);

    public void Equip(DuelPlayerData player)
    {
        if (Dominant != DOMINANT_ID.None) player.Dominant = Dominant;
        if (SkillOf(SkillId) is { } skill) player.SpecialParameter = new(skill, skill, skill);
    }

    public JudgedRound Decide(JudgedRound judged) => DuelResult switch
    {
        GAME_RESULT_STATUS.Win => new(judged.Player with { Result = GAME_RESULT_STATUS.Win }, judged.Enemy with { Result = GAME_RESULT_STATUS.Lose, Point = 0 }),
        GAME_RESULT_STATUS.Lose => new(judged.Player with { Result = GAME_RESULT_STATUS.Lose, Point = 0 }, judged.Enemy with { Result = GAME_RESULT_STATUS.Win }),
        GAME_RESULT_STATUS.Draw => new(judged.Player with { Result = GAME_RESULT_STATUS.Lose, Point = 0 }, judged.Enemy with { Result = GAME_RESULT_STATUS.Win, Point = 0 }),
        _ => judged
    };

    protected override void Update()
    {
        if (Input.WasPressed(Key.F1)) DuelResult = After(results, DuelResult);
        if (Input.WasPressed(Key.F2)) PlaySide = After(sides, PlaySide);
        if (Input.WasPressed(Key.F3)) HasNoTimeLimit = !HasNoTimeLimit;
        if (Input.WasPressed(Key.F4)) RoundMax = After(rounds, RoundMax);
        if (Input.WasPressed(Key.F5)) Dominant = After(feet, Dominant);
        if (Input.WasPressed(Key.F6)) SkillId = After(Skills, SkillId);
        Text.Text = $"F1 result: {DuelResult}   F2 side: {PlaySide}   F3 time limit: {(HasNoTimeLimit ? "off" : "on")}   F4 rounds: {(RoundMax > 0 ? RoundMax : "any")}"
            + (WorldManager.DuelInformation.DoNotConnect ? $"   F5 foot: {Dominant}   F6 skill: {SkillOf(SkillId)?.SkillType.ToString() ?? "own"}" : "");
    }

    static T After<T>(T[] values, T now) => values[(Array.IndexOf(values, now) + 1) % values.Length];
}
