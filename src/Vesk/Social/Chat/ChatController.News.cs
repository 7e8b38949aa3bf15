namespace Vesk.Social;

/// <content>Notices that come for a moment, one after the other, each once on this device.</content>
sealed partial class ChatController
{
    const string Told = "ChatInformation";

    /// <summary>Of more the older ones are only in the list.</summary>
    const int MostInformation = 5;

    /// <summary>What can come, the oldest first.</summary>
    ChatLine[] popUps = [];

    /// <summary>On another screen the user may have taken what they speak of.</summary>
    bool isOutdated;

    /// <summary>Behind a dialog nobody would read them.</summary>
    bool HasRoomForNews => !Ground.IsCovered && !isOutdated && (IsOpen ? Form.CloseButton : Bar.OpenButton).Rect.IsInReach();

    /// <summary>A notice that is yet to come was told by a wrong clock, and would hold back all others until then.</summary>
    static Ulid ReadTold() => Ulid.TryParse(LocalSaveDataManager.LoadString(Told), out var key) && key.Time <= Time.UtcNow ? key : default;

    async Task TellNews()
    {
        var told = ReadTold();
        while (true)
        {
            await Until(() => popUps is [.., var last] && last.Key.CompareTo(told) > 0 && HasRoomForNews);
            var newest = popUps.Where(notice => notice.Key.CompareTo(told) > 0).Reverse().Take(MostInformation).ToArray();
            told = newest[0].Key;
            LocalSaveDataManager.SaveValue(Told, told.ToString());
            foreach (var notice in newest)
            {
                await Until(() => HasRoomForNews);
                // By now it may be over.
                if (popUps.Any(other => other.Key == notice.Key))
                    await Own(Information.Show(notice, () => (IsOpen ? Errand : Ground.Errand).Begin(() => GetChatAction(notice.Notice))));
            }
        }
    }
}
