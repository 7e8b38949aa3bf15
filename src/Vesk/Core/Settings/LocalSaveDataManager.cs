using System.Text.Json;

namespace Vesk;

/// <summary>The user's own small data on this device, by key. Whatever can't be read counts as missing.</summary>
public static class LocalSaveDataManager
{
    const string InitializedKey = "IsInitialized";

    static readonly JsonSerializerOptions recordFormat = new() { IncludeFields = true };

    /// <summary>The user was forgotten, so the connection must end.</summary>
    public static event Action? UserForgotten;

    /// <summary>On the first run on this device, clears the store and lets the caller fill it.</summary>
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

    /// <summary>Forgets everything, including who plays: the next run is like the very first.</summary>
    public static void DeleteAll()
    {
        Preferences.DeleteAll();
        Preferences.Flush();
        ForgetUser();
    }

    internal static void ForgetUser() => UserForgotten?.Invoke();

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

    /// <summary>Stores the public members of a record as JSON.</summary>
    public static void SaveClass<T>(string key, T record) => SaveValue(key, JsonSerializer.Serialize(record, recordFormat));

    public static T LoadClass<T>(string key) where T : new()
    {
        var text = LoadString(key);
        if (text.Length == 0) return new();
        try
        {
            return JsonSerializer.Deserialize<T>(text, recordFormat) ?? new();
        }
        catch (JsonException e)
        {
            Log.Warn($"A stored record can't be read: {e.Message}");
            return new();
        }
    }

    public static void SaveList(string key, IReadOnlyList<int> list) => SaveValue(key, StoredList.Write(list));

    public static List<int> LoadList(string key) => StoredList.Read(Preferences.GetText(key));
}
