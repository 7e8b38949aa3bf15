namespace Vesk.Duel;

/// <summary>The points that a special skill training brings.</summary>
public static class TrainingPoints
{
    const int Least = 6, Most = 12;

    public static TIMING_TYPE GradeOfStack(int level) => level switch
    {
        >= 7 => TIMING_TYPE.Perfect,
        6 => TIMING_TYPE.Excellent,
        5 => TIMING_TYPE.Great,
        4 => TIMING_TYPE.Good,
        _ => TIMING_TYPE.Bad
    };

    public static int OfStack(TIMING_TYPE grade) => grade switch
    {
        TIMING_TYPE.Good => 8,
        TIMING_TYPE.Great => 10,
        TIMING_TYPE.Excellent => 11,
        TIMING_TYPE.Perfect => 12,
        _ => Least
    };

    public static int OfThrows(IEnumerable<TIMING_TYPE> grades) => Math.Clamp(grades.Sum(grade => (int)grade), Least, Most);

    /// <summary>Learning a skill counts as a success, however the last try went.</summary>
    public static bool IsSuccess(SkillTraining training) =>
        training.Response?.IsFinished == true || IsSuccess(training.ResultTypes is [var stack] ? OfStack(stack) : OfThrows(training.ResultTypes));

    /// <summary>Whether this is enough for a success.</summary>
    public static bool IsSuccess(int points) => points >= 8;
}
