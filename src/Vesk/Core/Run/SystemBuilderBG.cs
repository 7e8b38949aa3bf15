namespace Vesk;

/// <summary>Covers the screen until the boot has finished.</summary>
public sealed class SystemBuilderBG : SingletonBehaver<SystemBuilderBG>
{
    public static void CloseBG() => Instance?.Actor.Destroy();
}
