namespace Vesk.Duel;

/// <summary>What a duel has earned: experience, after a street battle also friendship with the two who played along, and items one by one.</summary>
sealed class BattleReward : ResultScreen
{
    const float Width = 1008;

    protected override async Task Show()
    {
        if (Duel.GameResultValue is not { } reward) return;
        // The result still lies below, and a loss lets it shine through.
        Ui.Picture(Draw.Flat(Palette.Ink950)).On(Page).Fill();
        ResultPages.Background(Page, Duel.IsWon);
        await Haste.Play(ResultPages.Title(Page, GameText.GetText("Label_Reward_Title"), Duel.IsWon, 200, 60));

        var top = 330f;
        var user = UserGauge(reward).On(Page).Pin(Corner.Top, 0, -top, Width, 430);
        top += 460;
        var friends = Friends(reward);
        if (friends.Count > 0)
        {
            var card = Ui.Picture(Draw.DarkCard()).On(Page).Pin(Corner.Top, 0, -top, Width, 50 + 206 * friends.Count);
            for (var i = 0; i < friends.Count; i++) friends[i].On(card).Across(36 + 206 * i, 190, 40);
            top += 80 + 206 * friends.Count;
        }
        await user.Play(Haste);
        await Own(Task.WhenAll(friends.Select(friend => friend.Play(Haste))));
        await ShowItems(reward, top);
        await Press(GameText.GetText("Label_Common_Continue"));
    }

    static RewardExpGauge UserGauge(GameResultValue reward)
    {
        var card = Ui.Picture(Draw.SideCard(opponent: false));
        var face = Ui.PlayerIcon(Palette.Turf400, 184).On(card).Pin(Corner.TopLeft, 30, -24);
        var now = Ui.Tag("99", Palette.Ink700, height: 130).On(card).Pin(Corner.TopLeft, 320, -50, 180, 130);
        var risen = Ui.Text(TextStyles.ButtonM.Left() with { ShrinksFirst = false }, GameText.GetText("Label_Reward_LevelUp"), Palette.TextOnDarkAccent).On(card).Pin(Corner.TopLeft, 536, -60, 428, 110);
        var gained = Ui.Text(TextStyles.NumberM.Left() with { Size = 76, Wraps = false }, "", Palette.TextOnDarkAccent).On(card).Pin(Corner.TopLeft, 324, -204, 420, 90);
        var gauge = Ui.Gauge(0, 1, GameText.GetText("Label_Common_Exp"), onDark: true).On(card).Fill(44, 326, 156, 24);
        var next = Ui.Tag("99", Palette.Ink700, height: 64).On(card).Pin(Corner.BottomRight, -36, 5, 104, 64);
        var ui = card.Actor.Add(new RewardExpGauge { Face = face, NowLevel = now, NextLevel = next, Reached = Palette.Turf400, Gained = gained, Gauge = gauge, Risen = risen });
        ui.Setup(WorldManager.Instance?.UserDetail is { } user ? Footballer.Of(user) : Footballer.Of(Duel.MyTeamData.Members[0]), reward.BeforeExp, reward.AfterExp);
        return ui;
    }

    /// <summary>Who has no entry of his own, such as the user, isn't among them.</summary>
    static List<RewardExpGauge> Friends(GameResultValue reward)
    {
        List<RewardExpGauge> gauges = [];
        foreach (var member in Duel.MyTeamData.Members)
        {
            if (member.FriendKey is not { } key || reward.FriendBondsList?.FirstOrDefault(friend => friend.FriendKey == key) is not { } bonds) continue;
            gauges.Add(FriendGauge(member, bonds));
        }
        return gauges;
    }

    static RewardExpGauge FriendGauge(DuelPlayerData member, GameResultFriendBonds bonds)
    {
        var row = Ui.Group("Friend").Add(new CanvasGroup());
        var face = Ui.PlayerIcon(null, 124).On(row).Pin(Corner.Left);
        var now = Ui.Tag("9", Palette.Ink700, height: 56).On(row).Pin(Corner.TopLeft, 190, -14, 76, 56);
        var next = Ui.Tag("9", Palette.Ink700, height: 56).On(row).Pin(Corner.BottomRight, 0, 8, 76, 56);
        var gained = Ui.Text(TextStyles.Chip.Right() with { Size = 46 }, "", Palette.Flare300).On(row).Pin(Corner.TopRight, 0, -14, 160, 56);
        // Too small on the plate below so small a face.
        face.Plate.Actor.ActiveSelf = false;
        Ui.Text(TextStyles.Row.InOneLine() with { Size = 42 }, "", Palette.TextOnDark).On(row).Pin(Corner.TopLeft, 290, -14, 468, 56).SetText(Footballer.Of(member).ShortName);
        var gauge = Ui.Gauge(0, 1, "", GaugeKind.Hearts, onDark: true).On(row).Fill(190, 84, 100, 20);
        var ui = row.Actor.Add(new RewardExpGauge { Face = face, NowLevel = now, NextLevel = next, Reached = Palette.Flare500, Gained = gained, Gauge = gauge });
        ui.Setup(Footballer.Of(member), bonds.BeforeBonds, bonds.AfterBonds);
        return ui;
    }

    async Task ShowItems(GameResultValue reward, float top)
    {
        var items = (reward.BonusItems ?? []).Where(item => item.Type == PRESENT_TYPE.Item).Take(4).ToArray();
        if (items.Length == 0) return;
        var card = Ui.Picture(Draw.DarkCard()).On(Page).Pin(Corner.Top, 0, -top, Width, 300);
        for (var i = 0; i < items.Length; i++)
        {
            var icon = Ui.ItemIcon(190).On(card).Pin(Corner.Middle, (i - (items.Length - 1) / 2f) * 238);
            icon.ChangeIcon((int)items[i].Id);
            icon.ChangeItemCnt(items[i].Number);
            icon.Transform.LocalScale = new(0);
            if (!Haste.IsHurried || i == 0) UiSound.Play("Coin");
            _ = icon.Transform.ScaleTo(1, 0.35).Ease(Ease.OutBack);
            await Haste.Pause(0.2);
        }
    }
}
