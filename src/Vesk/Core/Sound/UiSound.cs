namespace Vesk;

/// <summary>What buttons and panels sound like. The sound manager joins here.</summary>
public static class UiSound
{
    public static Action<string>? Player { get; set; }

    public static void Play(string name)
    {
        if (name.Length > 0) Player?.Invoke(name);
    }
}
