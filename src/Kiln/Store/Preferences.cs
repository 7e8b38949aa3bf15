namespace Kiln;

/// <summary>
/// Small values that are kept between runs. A key holds one value of one type: asking for another type returns the fallback. Until a
/// file is opened, and in tests, they live in memory only.
/// </summary>
public static class Preferences
{
    static PreferenceStore Store => KilnHost.Current.Preferences;

    /// <summary>Reads the file, if there is one, and keeps the values in it from now on.</summary>
    public static void Open(string file) => Store.Open(file);

    public static int GetInt(string key, int fallback = 0) => Store.Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Store.Get(key, fallback);

    public static string GetText(string key, string fallback = "") => Store.Get(key, fallback);

    public static void SetInt(string key, int value) => Store.Set(key, value);

    public static void SetFloat(string key, float value) => Store.Set(key, value);

    public static void SetText(string key, string value) => Store.Set(key, value);

    public static bool Has(string key) => Store.Has(key);

    public static void Delete(string key) => Store.Delete(key);

    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>Writes changes to the file after this frame. Without it they are written when the program ends.</summary>
    public static void Flush() => Store.Flush();
}
