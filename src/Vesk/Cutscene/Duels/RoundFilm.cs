/*
 * Chooses which scenes tell a round, as a list of settings in playing order. Compose lets Tell
 * pick the scenes from the facts and then gives each one an opening shot; ComposeLearned builds a
 * fixed short film for a single skill. RetryKey and PreRetryKey read the last scene of a finished
 * film to find the one that follows a miss. Random choices among goals, misses and openings go
 * through Another, whose memory in last is static and so carries over from film to film.
 */
using Vesk.Content.Cutscenes;

namespace Vesk.Cutscene;

/// <summary>Composes the film of a round: who wins the ball, the shot, the goal, the celebration. Always at least three scenes.</summary>
public static class RoundFilm
{
    static readonly string[] goals = ["DemoGoal_1025", "DemoGoal_1026"];
    static readonly string[] specialGoals = ["DemoGoalIn_Net", "DemoGoalIn_Wall"];
    /// <summary>
    /// Saves hold two of the six places. Another compares places, not names, so one save can still
    /// follow another.
    /// </summary>
    static readonly string[] misses = ["DemoMiss_Saved", "DemoMiss_Saved", "DemoMiss_Post", "DemoMiss_Bar", "DemoMiss_Over", "DemoMiss_Wide"];

    /// <summary>The last choice of each kind, so that nothing is shown twice in a row.</summary>
    static readonly Dictionary<string, int> last = [];

    /// <summary>
    /// The key up to the first underscore is the kind, so all tussles share one memory. Openings
    /// run from 0 to Openings.Count, hence the 1 added. Every key that Tell makes must be found in
    /// the book, as a missing one would throw here.
    /// </summary>
    public static IReadOnlyList<BattleDemoSetting> Compose(RoundFacts facts, Random random) =>
        [.. Tell(facts, random).Select(step => step with { Opening = Another(step.demoKey.Split('_')[0], 1 + CutsceneBook.Find(step.demoKey)!.Openings.Count, random) })];

    static List<BattleDemoSetting> Tell(RoundFacts facts, Random random)
    {
        // A miss counts as the opponent's film, since he won the ball.
        var isUsers = facts.Outcome == RoundOutcome.Won;
        var (winner, focus) = isUsers ? (facts.User, 1) : (facts.Opponent, 2);
        // True if the winner began as the defender: a user who wins without attacking gives true
        // != false, and an opponent who wins while the user attacks gives false != true.
        var hasDefended = isUsers != facts.IsUserAttacking;
        var skill = winner.HasSkill ? winner.Player.SpecialParameter.Of(winner.Color) : null;
        // The foot is drawn once, so that a two-footed player uses the same one in the duel and in
        // the shot.
        var (foot, isWonBySkill) = (FootOf(winner.Player.Dominant, random), IsDuelSkill(skill, hasDefended));
        // The skill appears in one of the two scenes. A defender's Tackle fills the first, and the
        // special shot follows; a Shoot skill leaves a plain tussle first and fills the second. A
        // skill that doesn't suit the winner's role, such as Dribble after defending, gives a
        // plain tussle and a plain shot.
        var film = new List<BattleDemoSetting>
        {
            skill?.SkillType == SPECIAL_SKILL_TYPE.Keeper && hasDefended
                ? new(SkillKey(skill, foot), DemoPlace.InOwnGoal, focus, Special: winner.Color)
                : isWonBySkill
                    ? new(SkillKey(skill!, foot), DemoPlace.Duel, focus, facts.Lane, hasDefended, winner.Color)
                    : new(TussleKey(winner, hasDefended, random), DemoPlace.Duel, focus, facts.Lane, hasDefended),
            // A pass flies towards the goal: nobody shoots after it.
            skill?.SkillType is SPECIAL_SKILL_TYPE.Shoot or SPECIAL_SKILL_TYPE.Pass
                ? new(SkillKey(skill, foot), DemoPlace.Alone, focus, Special: winner.Color)
                : isWonBySkill
                    ? new(SpecialShotKey(foot), DemoPlace.Alone, focus, Special: winner.Color)
                    : new(ShotKey(winner, foot, random), DemoPlace.Alone, focus)
        };
        // A missed round ends with three scenes; a goal makes it four with the celebration.
        if (facts.Outcome == RoundOutcome.Missed)
        {
            film.Add(new(OnEitherSide(misses, random), DemoPlace.Goal, focus));
            return film;
        }
        film.Add(new(OnEitherSide(winner.HasFired ? specialGoals : goals, random), DemoPlace.Goal, focus));
        film.Add(new("DemoCelebration_" + (string.IsNullOrEmpty(winner.Player.GoalCelebration) ? "02" : winner.Player.GoalCelebration), DemoPlace.Alone, focus));
        return film;
    }

    /// <summary>The film of a newly learned skill; blocks and saves are shown with one footballer alone.</summary>
    public static IReadOnlyList<BattleDemoSetting> ComposeLearned(MD_SpecialSkillBaseMaster skill, POWER_TYPE color, DOMINANT_ID dominant, Random random)
    {
        var foot = FootOf(dominant, random);
        // Asking as a defender turns only defensive skills around: Tackle gives true, Dribble
        // false.
        var (key, isDefensive) = (SkillKey(skill, foot), IsDuelSkill(skill, hasDefended: true));
        // These settings don't pass through Another, so Opening stays 0 and the goal is the same
        // each time.
        return skill.SkillType switch
        {
            SPECIAL_SKILL_TYPE.Keeper => [new(key, DemoPlace.InOwnGoal, 1, Special: color)],
            SPECIAL_SKILL_TYPE.Block => [new(key, DemoPlace.AloneDefending, 1, Special: color)],
            SPECIAL_SKILL_TYPE.Pass => [new(key, DemoPlace.Alone, 1, Special: color)],
            SPECIAL_SKILL_TYPE.Shoot => [new(key, DemoPlace.Alone, 1, Special: color), new("DemoGoalIn_Net", DemoPlace.Goal, 1)],
            _ => [new(key, DemoPlace.Duel, 1, turnAround: isDefensive, Special: color), new(SpecialShotKey(foot), DemoPlace.Alone, 1), new("DemoGoal_1025", DemoPlace.Goal, 1)]
        };
    }

    /// <summary>How the ball comes back after a miss. The first part runs while the user is asked for another round.</summary>
    public static string RetryKey(IReadOnlyList<BattleDemoSetting> film, bool isUserAttacking) => $"DemoRetry_{RetryNumber(film) + (isUserAttacking ? 0 : 1)}";

    public static string PreRetryKey(IReadOnlyList<BattleDemoSetting> film) => $"DemoRetry_{RetryNumber(film)}_Pre";

    /// <summary>
    /// The suffix is drawn separately and isn't remembered, so only the scene is kept from
    /// repeating, not its side.
    /// </summary>
    static string OnEitherSide(string[] scenes, Random random) => scenes[Another(scenes[0], scenes.Length, random)] + (random.Next(2) == 0 ? "_L" : "");

    /// <summary>
    /// Steps on from the last choice by 1 to count - 1 places. With 6 choices and 4 before, the sum
    /// is 5 to 9, which wraps to 5, 0, 1, 2 or 3, but not 4.
    /// </summary>
    static int Another(string kind, int count, Random random) =>
        last[kind] = count > 1 && last.TryGetValue(kind, out var before) ? (before + 1 + random.Next(count - 1)) % count : random.Next(count);

    /// <summary>
    /// Expects the miss as the last scene, on either side: "DemoMiss_Bar_L" gives 1047, so RetryKey
    /// returns DemoRetry_1047 if the user attacks and DemoRetry_1048 if not. Saves, and an empty
    /// film, give 1045.
    /// </summary>
    static int RetryNumber(IReadOnlyList<BattleDemoSetting> film) => film.LastOrDefault()?.demoKey.Replace("_L", "") switch
    {
        "DemoMiss_Bar" => 1047,
        "DemoMiss_Over" => 1049,
        "DemoMiss_Post" or "DemoMiss_Wide" => 1051,
        _ => 1045
    };

    /// <summary>
    /// Tells whether the skill itself wins the ball in this role. Shoot, Pass and no skill give
    /// false in both roles.
    /// </summary>
    static bool IsDuelSkill(MD_SpecialSkillBaseMaster? skill, bool hasDefended) => skill?.SkillType switch
    {
        SPECIAL_SKILL_TYPE.Dribble or SPECIAL_SKILL_TYPE.Past => !hasDefended,
        SPECIAL_SKILL_TYPE.Tackle or SPECIAL_SKILL_TYPE.Block or SPECIAL_SKILL_TYPE.Charge or SPECIAL_SKILL_TYPE.Defense or SPECIAL_SKILL_TYPE.Keeper => hasDefended,
        _ => false
    };

    /// <summary>A skill may name a film that doesn't exist.</summary>
    static string SkillKey(MD_SpecialSkillBaseMaster skill, char foot) =>
        $"{skill.Resource?.Motion}_{foot}" is var own && CutsceneBook.Has(own) ? own : $"DemoSkill_{skill.SkillType}_{foot}";

    /// <summary>
    /// Levels 3 to 5 are High. An attacker with Red at level 2 gets DemoTussle_Off_Red_Low.
    /// </summary>
    static string TussleKey(RoundSide winner, bool hasDefended, Random random) =>
        $"DemoTussle_{(hasDefended ? "Def" : "Off")}_{ColorOf(winner, random)}_{(winner.Level > 2 ? "High" : "Low")}";

    static string SpecialShotKey(char foot) => $"DemoShoot_SPDefault_{foot}_01";

    /// <summary>
    /// The limit is lower than for a tussle: level 2 already has a coloured shot, while 0 and 1 are
    /// Placed.
    /// </summary>
    static string ShotKey(RoundSide winner, char foot, Random random) => $"DemoShoot_{(winner.Level > 1 ? ColorOf(winner, random).ToString() : "Placed")}_{foot}";

    /// <summary>Picks a random colour for a winner who hasn't thrown.</summary>
    static POWER_TYPE ColorOf(RoundSide side, Random random) => side.Color is POWER_TYPE.Red or POWER_TYPE.Blue or POWER_TYPE.Yellow ? side.Color : (POWER_TYPE)random.Next(1, 4);

    /// <summary>
    /// Both is left half of the time; everything else but Left is right.
    /// </summary>
    static char FootOf(DOMINANT_ID dominant, Random random) => dominant == DOMINANT_ID.Left || dominant == DOMINANT_ID.Both && random.Next(2) == 0 ? 'L' : 'R';
}
