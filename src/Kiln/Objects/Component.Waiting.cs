namespace Kiln;

public abstract partial class Component
{
    Waits? waits;

    /// <summary>The waits that end when this component dies.</summary>
    public Waits Waits => waits ??= new Waits(this);

    /// <summary>Starts an asynchronous method that ends with this component. The part before the first wait runs inside the call.</summary>
    public Routine Run(Func<Task> body) => Waits.Run(body);

    /// <summary>Like <see cref="Run"/>, but it also ends when the actor becomes inactive.</summary>
    public Routine RunWhileActive(Func<Task> body) => Waits.Run(body, whileActive: true);

    public Task NextFrame() => Waits.NextFrame();

    public Task Until(Func<bool> condition) => Waits.Until(condition);

    /// <summary>Waits in game time, which stands still while the game is paused.</summary>
    public Task Seconds(double seconds) => Waits.Seconds(seconds);

    public Task UnscaledSeconds(double seconds) => Waits.UnscaledSeconds(seconds);

    /// <summary>Awaits anything else (a server call, a panel, a tween) until this component dies.</summary>
    public Task Own(Task task) => Waits.Own(task);

    public Task<T> Own<T>(Task<T> task) => Waits.Own(task);
}
