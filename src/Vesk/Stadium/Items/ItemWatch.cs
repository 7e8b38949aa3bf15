namespace Vesk.Stadium;

/// <summary>Notices when time or other users change the stadium while a dialog is open.</summary>
sealed class ItemWatch : Component
{
    object? seen;

    /// <summary>What the dialog depends on.</summary>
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
