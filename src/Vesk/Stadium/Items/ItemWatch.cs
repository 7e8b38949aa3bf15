namespace Vesk.Stadium;

/// <summary>Notices what time or others change at the stadium while a dialog is open.</summary>
sealed class ItemWatch : Component
{
    object? seen;

    /// <summary>What the dialog goes by.</summary>
    public required Func<object> Look { get; init; }

    public required Action Changed { get; init; }

    protected override void Awake() => seen = Look();

    protected override void Update()
    {
        var now = Look();
        if (now.Equals(seen)) return;
        seen = now;
        Changed();
    }
}
