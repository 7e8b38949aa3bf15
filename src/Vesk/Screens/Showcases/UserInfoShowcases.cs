/*
 * Shows the shared user page in three kinds as showcases over the map. The base class places the
 * page and passes it with the signed-in user to Show, where each kind picks its own set-up method.
 * The own page uses that user as he is, while the other two swap him for the invented one from
 * Stranger.
 */
namespace Vesk;

/// <summary>What the pages about users have in common.</summary>
abstract class UserInfoShowcase(string name, UserInfoKind kind) : GameShowcase(name)
{
    /// <summary>
    /// Sealed, so a kind can vary only what Show does, and the page is in place by then. The
    /// signed-in user's details must be loaded, as they are used without a check.
    /// </summary>
    protected sealed override void Fill(Actor page)
    {
        var info = Ui.UserInfo(kind).On(page);
        Show(info, WorldManager.Instance!.UserDetail!);
    }

    /// <summary>
    /// Must call the set-up method that suits the kind given to the constructor; nothing here
    /// checks that the two match.
    /// </summary>
    protected abstract void Show(UserInfoController info, UserDetail user);

    /// <summary>With long names.</summary>
    protected static UserDetail Stranger(UserDetail user)
    {
        var tables = MasterDataManager.Instance!;
        // Keeps just the avatar of the given user, so that a real one is drawn. The rates add up
        // to 100, and the two skills get power types 1 and 2. Experience is 3870 points into a
        // span of 4500, so a bar would be 86 percent full.
        return new()
        {
            Name = "みかづき <b>Wolkenkratzer</b>",
            Level = 52,
            Avatar = user.Avatar,
            Position = POSITION_ID.CDM,
            Dominant = DOMINANT_ID.Both,
            Emblem = new() { EN = "Giant Killer", JA = "ジャイアントキラー", DE = "Favoritenschreck" },
            EmblemRank = EMBLEM_RANK.Rank4,
            SupportTeamId = tables.TeamMasterList[3].TeamId,
            HomeStadium = new() { Name = "港の見える丘公園サッカースタジアム" },
            OtherUserState = new() { Exp = new() { Point = 13870, BasePoint = 10000, NextPoint = 14500 } },
            DuelParameter = new()
            {
                Cp = 14268,
                RateRed = 35,
                RateBlue = 49,
                RateYellow = 16,
                SpecialSkills = [.. tables.SpecialSkillMasterList.Take(2).Select((skill, i) => new PlayerSpecialSkillValue { Type = (POWER_TYPE)(i + 1), Id = skill.SkillId })]
            }
        };
    }
}

sealed class UserInfoOwnShowcase() : UserInfoShowcase("UserInfoOwn", UserInfoKind.Own)
{
    protected override void Show(UserInfoController info, UserDetail user)
    {
        // These extras aren't part of what Ui.UserInfo returns here; they are attached to its name
        // line, foot row, page and facts before the set-up.
        Ui.RoundButton(Icons.Edit, size: 88).On(info.NameLine);
        Ui.Chip(Icons.Heart, "9,999").On(info.DominantFoot.Actor.Parent!);
        Ui.HudButton(Icons.Shirt, GameText.GetText("Label_MyPage_Costume")).On(info.Page).At(914, 850);
        Ui.FactCard(Ui.Fact(Icons.Ball, GameText.GetText("Label_MyPage_Matches"), "0")).On(info.Facts);
        info.MyPageSetUp(user);
    }
}

sealed class UserInfoOtherShowcase() : UserInfoShowcase("UserInfoOther", UserInfoKind.Other)
{
    protected override void Show(UserInfoController info, UserDetail user) => info.OtherUserPageSetUp(Stranger(user));
}

sealed class UserInfoOverListShowcase() : UserInfoShowcase("UserInfoOverList", UserInfoKind.OverList)
{
    /// <summary>
    /// Takes the same stranger as the other user's page, so the two layouts can be compared on
    /// equal data.
    /// </summary>
    protected override void Show(UserInfoController info, UserDetail user) => info.FollowerDetailSetUp(Stranger(user));
}
