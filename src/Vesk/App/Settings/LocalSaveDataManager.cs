using Kiln;
using Vesk.Api;

namespace Vesk.App;

/// <summary>The user's own small data on this device, by key. What can't be read counts as absent.</summary>
public static class LocalSaveDataManager
{
    const string InitializedKey = "IsInitialized";

    /// <summary>At the first run on this device, clears the store and lets the caller fill it.</summary>
    public static void Initialize(Action initializeEvent)
    {
        if (!Preferences.Has(InitializedKey))
        {
            Preferences.DeleteAll();
            initializeEvent();
            Preferences.SetInt(InitializedKey, 1);
        }
        Preferences.Flush();
    }

    /// <summary>Forgets everything, also who plays: the next run is a first one.</summary>
    public static void DeleteAll()
    {
        Preferences.DeleteAll();
        Preferences.Flush();
        ZRConnectionManager.Instance?.Initialize();
    }

    public static void SaveValue(string key, bool value) => SaveValue(key, value ? 1 : 0);

    public static void SaveValue(string key, int value)
    {
        Preferences.SetInt(key, value);
        Preferences.Flush();
    }

    public static void SaveValue(string key, float value)
    {
        Preferences.SetFloat(key, value);
        Preferences.Flush();
    }

    public static void SaveValue(string key, string value)
    {
        Preferences.SetText(key, value);
        Preferences.Flush();
    }

    public static bool LoadBool(string key, bool fallback = false) => LoadInt(key, fallback ? 1 : 0) != 0;

    public static int LoadInt(string key, int fallback = 0) => Preferences.GetInt(key, fallback);

    public static float LoadFloat(string key, float fallback = 0) => Preferences.GetFloat(key, fallback);

    public static string LoadString(string key, string fallback = "") => Preferences.GetText(key, fallback);

    public static void SaveList(string key, IReadOnlyList<int> list) => SaveValue(key, StoredList.Write(list));

    public static List<int> LoadList(string key) => StoredList.Read(Preferences.GetText(key));
}
