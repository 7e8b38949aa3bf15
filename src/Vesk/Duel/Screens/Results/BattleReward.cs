namespace Vesk.Duel;

/// <summary>Shows what a duel has earned: experience, gifts and, after a street battle, friendship with the two teammates.</summary>
sealed class BattleReward : ResultScreen
{
    /// <summary>How many gifts fit below each other; more are placed side by side.</summary>
    const int MostRows = 3;

    /// <summary>Keeps the word clear of the user's hair.</summary>
    const float WordRoom = 480;

    const double GiftTime = 0.3;

    protected override async Task Show()
    {
        if (Duel.GameResultValue is not { } reward) return;
        var friends = FriendRow.Of(Duel.MyTeamData, reward);
        var gifts = Gift.Of(reward);
        var isNewLevel = ResultPeople.HasNewLevel;
        // Experience alone fills the page.
        var isLarge = friends.Count == 0 && (gifts.Count == 0 || !Duel.IsWon);
        var (column, risen) = BuildStage(isLarge, isNewLevel);
        var word = ResultPages.Word(column, GameText.GetText("Label_Reward_Title"), Duel.IsWon || isNewLevel, 120, WordRoom);
        var user = UserExperience.Build(column, isNewLevel, isLarge, friends.Count > 0 ? 1 : 0, isLarge && gifts.Count > 0 ? 190 : 0);
        user.Setup(reward.BeforeExp, reward.AfterExp);
        user.Risen += risen;

        if (friends.Count > 0) Ui.Section(GameText.GetText("Label_Reward_Friends"), onDark: true, Palette.Flare300).On(column).At(36, 1048);
        for (var i = 0; i < friends.Count; i++) friends[i].On(column).At(36, 1130 + 178 * i);
        if (friends.Count == 0 && !isLarge)
        {
            Ui.Section(GameText.GetText("Label_Reward_Yours"), onDark: true).On(column).At(36, 1122);
            if (gifts.Count > MostRows) Gift.Strip(gifts).On(column).At(36, 1206);
            else
                for (var i = 0; i < gifts.Count; i++) gifts[i].Row().On(column).At(36, 1206 + 168 * i);
        }
        else if (gifts.Count > 0) Gift.Strip(gifts).On(column).At(36, 1486);

        await Own(word.Over);
        await Own(user.Play());
        await Own(Task.WhenAll([.. friends.Select(static friend => friend.Play())]));
        foreach (var gift in gifts)
        {
            gift.Appear();
            await Seconds(GiftTime);
        }
        await Press(GameText.GetText("Label_Common_Continue"), Duel.Mode == DuelMode.Challenge ? UiSound.Press : UiSound.Back, alsoOutside: true);
    }

    /// <returns>The column that holds everything, and what a new level does to the page: it turns green even after a loss.</returns>
    (Actor Column, Action Risen) BuildStage(bool isLarge, bool isNewLevel)
    {
        ResultPages.Background(Page, Duel.IsWon, 760, 480);
        Page.GetInParents<Canvas>()!.HidesOthers = static () => true;
        CanvasGroup? light = null;
        if (isNewLevel && !Duel.IsWon)
        {
            light = Ui.Group("Light").Add(new CanvasGroup { Alpha = 0 }).On(Page).Fill();
            ResultPages.Background(light.Actor, isWon: true, 760, 480);
        }
        var (middle, top, scale) = isLarge ? (732, 170, 1.2f) : Duel.IsWon && isNewLevel ? (755, 60, 1.06f) : (750, 110, 0.92f);
        ResultPages.Person(ResultPages.Column(Page), ResultPeople.Earner(), middle, top, scale);
        if (isLarge) ResultPages.Ink(Page, 620, 1300);
        else ResultPages.Ink(Page, 520, 1090);
        return (ResultPages.Column(Page), () => light?.FadeTo(1, 0.4));
    }
}
