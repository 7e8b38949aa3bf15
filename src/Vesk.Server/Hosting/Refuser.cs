using System.Collections.Concurrent;
using System.Reflection;

namespace Vesk.Server;

/// <summary>
/// Implements an operation interface by refusing everything: run an operation on it to get an answer that gives the reason.
/// Results without room for a reason are empty: null, false or 0.
/// </summary>
class Refuser : DispatchProxy
{
    static readonly ConcurrentDictionary<Type, Func<ERROR_CODE, Task>> answers = new();

    ERROR_CODE reason;

    public static T For<T>(ERROR_CODE reason)
        where T : class
    {
        var target = Create<T, Refuser>();
        ((Refuser)(object)target).reason = reason;
        return target;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) =>
        answers.GetOrAdd(targetMethod!.ReturnType, MakeAnswer)(reason);

    static Func<ERROR_CODE, Task> MakeAnswer(Type task)
    {
        if (task == typeof(Task)) return _ => Task.CompletedTask;
        var result = task.GenericTypeArguments[0];
        var answer = typeof(APIResponse).IsAssignableFrom(result) ? nameof(Refused) : nameof(Empty);
        return typeof(Refuser).GetMethod(answer, BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(result).CreateDelegate<Func<ERROR_CODE, Task>>();
    }

    static Task Refused<TRecord>(ERROR_CODE reason)
        where TRecord : APIResponse, new() => Task.FromResult<TRecord?>(new TRecord { Ok = false, ErrorCode = reason });

    static Task Empty<TResult>(ERROR_CODE reason) => Task.FromResult<TResult?>(default);
}
