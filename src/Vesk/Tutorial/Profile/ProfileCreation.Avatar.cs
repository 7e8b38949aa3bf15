namespace Vesk.Tutorial;

/// <content>Figure and better foot.</content>
public sealed partial class ProfileCreation
{
    /// <param name="footOnly">The server has the figure already.</param>
    public async Task CreateAvatar(bool footOnly)
    {
        while (!footOnly)
        {
            var gender = await Own(Choose("Label_Tutorial_GenderTitle", Icons.Shirt, ("♂", GENDER_ID.Male), ("♀", GENDER_ID.Female)));
            if (!await IsSure(Icons.Shirt, GameText.GetText("ApplyAvatar"))) continue;
            if (await KeepAvatar(Wardrobe.FirstLook(gender))) break;
        }
        while (true)
        {
            var foot = await Own(Choose("Label_Tutorial_FootTitle", Icons.Shirt, (GameText.GetText("Word_Left"), DOMINANT_ID.Left), (GameText.GetText("Word_Right"), DOMINANT_ID.Right)));
            if (!await IsSure(Icons.Shirt, GameText.GetText("ApplyDominant", GameText.GetText("Word_" + foot)))) continue;
            if (await Send(() => Server.CreateDominant(foot)) == null) continue;
            User?.Dominant = foot;
            return;
        }
    }

    async Task<bool> KeepAvatar(UserAvatarIDValue look)
    {
        if (await Send(() => Server.CreateGender(look.Gender)) == null) return false;
        if (await Send(() => Server.SetTutorialUserAvatarIDValue(AVATAR_TYPE.User_V1, look)) is not { } answer) return false;
        if (User is not { } user) return true;
        user.Avatar = answer.Avatar;
        if (CaptureManager.Instance is { } captures)
        {
            await Own(captures.Capture256x256(user));
            try
            {
                await Own(captures.SetTutorialUserThumbnailImage(user));
            }
            catch (ZRAPIConnectionError)
            {
                // The server draws one of who has none.
            }
        }
        return true;
    }

    async Task<T> Choose<T>(string title, string icon, params (string Text, T Value)[] choices) where T : struct
    {
        while (true)
        {
            var chosen = await Own(Stage.Ask<T?>(null, answer => Ui.Dialog(icon, GameText.GetText(title), "", null,
                [.. choices.Select(choice => DialogStage.Button(ButtonKind.Secondary, choice.Text, () => answer(choice.Value)))])));
            if (chosen is { } value) return value;
        }
    }
}
