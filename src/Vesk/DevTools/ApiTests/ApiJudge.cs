using System.Runtime.CompilerServices;

namespace Vesk.DevTools;

/// <summary>Compares what the server answers with what a step expects, and remembers the result.</summary>
public sealed class ApiJudge
{
    readonly HashSet<(string Step, string What)> passed = [];

    /// <summary>How many different expectations were met. Repetitions don't count, because the server draws how many rounds a match has.</summary>
    public int Passed => passed.Count;

    /// <summary>The step that runs, as the log and every failure name it.</summary>
    public string Step { get; private set; } = "";

    public void Begin(string step)
    {
        Step = step;
        Log.Info($"<color=yellow>{step}</color>");
    }

    /// <summary>Expects the server to do it.</summary>
    /// <param name="isRight">What else must be true of the answer.</param>
    public async Task<T> Does<T>(
        Task<T?> call, Func<T, bool>? isRight = null, [CallerArgumentExpression(nameof(call))] string what = "", [CallerArgumentExpression(nameof(isRight))] string? rule = null)
        where T : class
    {
        var answer = await call ?? throw Failure(what, "answered nothing");
        if (answer is APIResponse { Ok: false } refusal) throw Failure(what, $"was refused: {refusal.ErrorCode}");
        if (isRight?.Invoke(answer) == false) throw Failure(what, $"gave a wrong answer: {rule}");
        passed.Add((Step, what));
        return answer;
    }

    /// <summary>Expects a refusal, or no answer.</summary>
    public async Task Refuses<T>(Task<T?> call, [CallerArgumentExpression(nameof(call))] string what = "") where T : class
    {
        if (await call is { } answer and not APIResponse { Ok: false }) throw Failure(what, $"was allowed: {answer}");
        passed.Add((Step, what));
    }

    /// <summary>Compares what the server now reports.</summary>
    public void Equal<T>(T expected, T actual, [CallerArgumentExpression(nameof(actual))] string what = "", [CallerMemberName] string step = "")
    {
        Step = step;
        if (!EqualityComparer<T>.Default.Equals(expected, actual)) throw Failure(what, $"is {actual} instead of {expected}");
        passed.Add((Step, what));
    }

    public void Holds(bool isTrue, [CallerArgumentExpression(nameof(isTrue))] string what = "", [CallerMemberName] string step = "")
    {
        Step = step;
        if (!isTrue) throw Failure(what, "doesn't hold");
        passed.Add((Step, what));
    }

    ApiTestException Failure(string call, string problem) => new($"{Step}: {string.Join(' ', call.Split((char[])[' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries))} {problem}");
}

/// <summary>The server didn't answer as it should.</summary>
public sealed class ApiTestException(string message) : Exception(message);
