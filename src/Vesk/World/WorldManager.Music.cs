/*
 * Starts and stops background music through SoundManager, and does nothing while there is none.
 * The title starts without a fade, and the other pieces go through Play, which cross-fades.
 * Battlefields and stadiums choose their key by area, each from its own table.
 */
namespace Vesk;

/// <content>The music of each scene.</content>
public sealed partial class WorldManager
{
    public static void RequestPlayBGMTitle() => SoundManager.Instance?.PlayBgm("BGM_05", FadeType.None);

    public static void RequestPlayBGMMapDaytime() => Play("BGM_16");

    public static void RequestPlayBGMMapNighttime() => Play("BGM_03");

    public static void RequestPlayBGMTraining() => Play("BGM_14");

    public static void RequestPlayBGMTutorial() => Play("BGM_17");

    public static void RequestGetPlayerDuelWin() => Play("BGM_19");

    public static void RequestGetPlayerDuelLose() => Play("BGM_20");

    public static void RequestGetPlayer() => Play("BGM_21");

    /// <summary>Each part of the world plays to its own music.</summary>
    public static void RequestPlayBGMBattleField(ASSOCIATION_AREA area) => Play(area switch
    {
        ASSOCIATION_AREA.AFC_OFC => "BGM_06",
        ASSOCIATION_AREA.UEFA => "BGM_08",
        ASSOCIATION_AREA.CONMEBOL => "BGM_01",
        ASSOCIATION_AREA.CONCACAF => "BGM_04",
        ASSOCIATION_AREA.CAF => "BGM_07",
        _ => null
    });

    /// <summary>By the area of the current stadium.</summary>
    public static void RequestPlayBGMStadium() => Play(GetCurrentStadiumInfo().Area switch
    {
        ASSOCIATION_AREA.AFC_OFC => "BGM_11",
        ASSOCIATION_AREA.UEFA => "BGM_13",
        ASSOCIATION_AREA.CONMEBOL => "BGM_09",
        ASSOCIATION_AREA.CONCACAF => "BGM_10",
        ASSOCIATION_AREA.CAF => "BGM_12",
        _ => null
    });

    public static void StopBGM() => SoundManager.Instance?.StopBgm(FadeType.Fade);

    /// <summary>
    /// A null key means that the area has no music: CAF on a battlefield gives BGM_07, but an area
    /// outside the five listed gives null, and then only the log line is written and the current
    /// music isn't touched.
    /// </summary>
    static void Play(string? key)
    {
        if (key != null) SoundManager.Instance?.PlayBgm(key, FadeType.CrossFade);
        else Log.Info("エリア指定がされていない為BGM再生出来ない");
    }
}
