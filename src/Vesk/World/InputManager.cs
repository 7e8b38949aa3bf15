/*
 * Both kinds of request reach Haptics only if CanVibrate agrees; a refusal is logged, not thrown.
 */
namespace Vesk;

/// <summary>Vibration and haptics, if the user's settings allow them.</summary>
public static class InputManager
{
    public static void Vibrate()
    {
        if (CanVibrate()) Haptics.Vibrate();
    }

    public static void Haptic(HapticPattern pattern)
    {
        if (CanVibrate()) Haptics.Play(pattern);
    }

    static bool CanVibrate()
    {
        // Without a WorldManager there is no setting to read, so vibration counts as allowed.
        if (WorldManager.Instance?.UserInfomation.Settings.Vibration ?? true) return true;
        DebugLogCaution();
        return false;
    }

    public static void DebugLogCaution() => Log.Info(
        "バイブレーションが設定からOFFにされています。\nONにしたい場合はメインメニュー右上の歯車マークから \nバイブレーションをONにしてください。");
}
