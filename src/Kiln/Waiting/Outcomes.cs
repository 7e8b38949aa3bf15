namespace Kiln;

public static class Outcomes
{
    /// <summary>The result of a completed task. Throws instead of waiting if it isn't completed.</summary>
    public static T Outcome<T>(this Task<T> task) =>
        task.IsCompleted ? task.GetAwaiter().GetResult() : throw new InvalidOperationException("The task isn't over: await it.");
}
