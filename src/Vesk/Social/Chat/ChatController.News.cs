namespace Vesk.Social;

/// <content>Notices that come for a moment, one after the other, each once on this device.</content>
sealed partial class ChatController
{
    const string Told = "ChatInformation";

    /// <summary>Of more the older ones are only in the list.</summary>
    const int MostInformation = 5;

    static Ulid ReadTold() => Ulid.TryParse(LocalSaveDataManager.LoadString(Told), out var key) ? key : default;

    async Task TellNews()
    {
        var told = ReadTold();
        while (true)
        {
            await Until(() => !Ground.IsCovered && !isOutdated && NextAfter(told) != null);
            var notice = NextAfter(told)!;
            told = notice.Key;
            LocalSaveDataManager.SaveValue(Told, told.ToString());
            await Own(Information.Show(notice, () => (IsOpen ? Errand : Ground.Errand).Begin(() => GetChatAction(notice.Notice))));
        }
    }

    ChatLine? NextAfter(Ulid told) => news.TakeLast(MostInformation).FirstOrDefault(notice => notice.Key.CompareTo(told) > 0);
}
