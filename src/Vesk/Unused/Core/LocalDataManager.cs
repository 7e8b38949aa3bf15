namespace Vesk;

/// <summary>One record of each class, stored under the class's name.</summary>
public static class LocalDataManager
{
    public static void Save<T>(T record)
    {
        Log.Info("save key:" + typeof(T).Name);
        LocalSaveDataManager.SaveClass(typeof(T).Name, record);
    }

    /// <summary>A new one if there is none.</summary>
    public static T Load<T>(string targetKey) where T : new() => LocalSaveDataManager.LoadClass<T>(targetKey);
}
