using Kiln;

namespace Vesk.App;

/// <summary>What the user feels, if his settings allow it.</summary>
public static class InputManager
{
    static bool CanVibrate => WorldManager.Instance?.UserInfomation.Settings.Vibration ?? true;

    public static void Vibrate()
    {
        if (CanVibrate) Haptics.Vibrate();
    }

    public static void Haptic(HapticPattern pattern)
    {
        if (CanVibrate) Haptics.Play(pattern);
    }
}
