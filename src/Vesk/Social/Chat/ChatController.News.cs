namespace Vesk.Social;

/// <content>Notices that pop up for a moment, one after the other, each once on this device.</content>
sealed partial class ChatController
{
    const string Told = "ChatInformation";

    /// <summary>Any older ones are only in the list.</summary>
    const int MostInformation = 5;

    /// <summary>Those that can pop up, oldest first.</summary>
    ChatLine[] popUps = [];

    /// <summary>Whether the user may have dealt with them on another screen in the meantime.</summary>
    bool isOutdated;

    /// <summary>False behind a dialog: nobody would read it.</summary>
    bool HasRoomForNews => !Host.IsCovered && !isOutdated && (IsOpen ? Form.CloseButton : Bar.OpenButton).Rect.IsInReach();

    /// <summary>Ignores a notice from the future: it is due to a wrong clock, and would hold back all others until then.</summary>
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
                // It may have expired by now.
                if (popUps.Any(other => other.Key == notice.Key)) await Own(Information.Show(notice, () => Follow(notice.Notice)));
            }
        }

        void Follow(ChatNotification2Value? notice)
        {
            if (IsOpen) Errand.Begin(() => GetChatAction(notice));
            else Host.Open(() => GetChatAction(notice));
        }
    }
}
