namespace Kiln;

public static class Outcomes
{
    /// <summary>What a task has brought that is over. Never waits for one that isn't.</summary>
    public static T Outcome<T>(this Task<T> task) =>
        task.IsCompleted ? task.GetAwaiter().GetResult() : throw new InvalidOperationException("The task isn't over: await it.");
}
