/*
 * Checks the rules data that the server works with, partly from Tables and partly from JSON files
 * read into the private records below. Many checks guard against gaps: lists need an entry for
 * each value that can occur, and rewards, presents and starting goods must refer to existing items
 * or awards. The id sets are built once and shared by the tests, and PeopleOn counts the
 * footballers behind a list of cards.
 */
using static Vesk.Town.Tests.Data.Tables;

namespace Vesk.Town.Tests.Data;

/// <summary>What the server plays by: configuration, missions, awards, presents, levels, company.</summary>
public class PlayTests
{
    const int AwardAsReward = 40;
    const int EnergyBall = 10001;

    /// <summary>
    /// Built once for the class, as rewards, presents and starting goods are all looked up in it.
    /// </summary>
    static readonly HashSet<int> itemIds = Items.Select(item => item.ItemId).ToHashSet();
    static readonly HashSet<int> awardIds = Awards.Select(award => award.AwardId).ToHashSet();

    [Fact]
    public void Lists_of_the_configuration_reach_their_highest_value()
    {
        Assert.True(Rules.Rising(Config.StadiumPlayerPopupMinuteList) && Config.StadiumPlayerPopupMinuteList.All(minute => minute is >= 0 and < 60));
        Assert.True(Rules.Rising(Config.CpBoosterRateList) && Config.CpBoosterRateList[0] == 1);
        // An index from 0 to the maximum needs one entry more than the maximum: with a maximum of
        // 3, at least four. Index 0 of the first list is the plain rate 1.
        Assert.True(Config.CpBoosterRateList.Length > Config.CanUseMaxCpBooster);
        Assert.True(Config.RevengeTicketCpBoosterRateList.Length > Config.CanUseMaxCpBooster);
        Assert.True(Config.EliteDisplayRateList.Length > Config.CanUseMaxEliteCount);
        // The entry at index 0 is left out of the comparison; from index 1 on the counts have to
        // rise strictly.
        Assert.True(Rules.Rising(Config.KeepStadiumLevelCheckinCountList.Skip(1)));
        Assert.Equal(Config.MaxStadiumLevel + 1, Config.KeepStadiumLevelCheckinCountList.Length);
        // Compared as a sequence, so the levels must be complete and in order, not merely present.
        Assert.Equal(Enumerable.Range(1, Config.FriendBondsMaxLevel), Config.FriendBondsLevelList.Select(level => level.Level));
        Assert.True(Rules.Rising(Config.FriendBondsLevelList.Select(level => level.NeedPoint)));
        Assert.Equal(Enumerable.Range(1, 13), Config.FriendHeartToPointList.Select(heart => (int)heart.Rank));
    }

    [Fact]
    public void Stadium_grades_follow_each_other()
    {
        var grades = Config.StadiumGradeList;
        Assert.Equal(Enumerable.Range(0, 11), grades.Select(grade => grade.GradeLevel));
        // Grades join without gap or overlap: if one ends at level 4, the next starts at 5. The
        // last grade has no partner in the zip, so its end is compared with the highest stadium
        // level instead.
        Assert.All(grades.Zip(grades.Skip(1)), pair => Assert.Equal(pair.First.EndLevel + 1, pair.Second.StartLevel));
        Assert.Equal(Config.MaxStadiumLevel, grades[^1].EndLevel);
    }

    [Fact]
    public void Every_mission()
    {
        Rules.Unique(Missions.Select(mission => mission.MissionId));
        // A reward's type decides which table its id belongs to: 40 means an award, any other type
        // an item. An item's id under type 40 fails unless an award has the same number.
        Rules.Hold(Missions, mission => mission.MissionId,
            ("has a type and a goal", mission => mission.Type is 1 or 10 or 100 or 200 && mission.MaxProgress > 0),
            ("gives something that exists", mission => mission.Rewards.Length > 0 && mission.Rewards.All(reward =>
                reward.Amount > 0 && (reward.Type == AwardAsReward ? awardIds : itemIds).Contains(reward.Id))),
            ("its title has room", mission => mission.Title.Fits(74, 30)));

        // The mission board and the tutorial ask for these.
        int[] asked = [.. Enumerable.Range(100000000, 13), .. Enumerable.Range(400000100, 15), 400100000, 400200000, 400300000, 400400000];
        // Further missions are allowed; only the asked ones must not be missing. The ranges run
        // from 100000000 to 100000012 and from 400000100 to 400000114.
        Assert.Empty(asked.Except(Missions.Select(mission => mission.MissionId)));
    }

    [Fact]
    public void Every_award()
    {
        Rules.Unique(Awards.Select(award => award.AwardId));
        // Each rank from 1 to 5 needs at least one award, and no other rank may occur.
        Assert.Equal([1, 2, 3, 4, 5], Awards.Select(award => award.Rank).Distinct().Order());
        Rules.Hold(Awards, award => award.AwardId,
            ("has a known type", award => award.Type is 1 or 100),
            ("its name has room", award => award.Name.Fits(30, 14)));
    }

    /// <summary>
    /// The days must count up from 1 in the order of the list, so a skipped, repeated or swapped
    /// day fails.
    /// </summary>
    [Fact]
    public void Every_login_bonus() => Rules.Hold(LoginBonuses, bonus => bonus.BonusId,
        ("has a present each day", bonus => bonus.PresentItemList.Select(present => present.Day).SequenceEqual(Enumerable.Range(1, bonus.PresentItemList.Length))),
        ("gives what exists", bonus => bonus.PresentItemList.All(present => present.Number > 0 && itemIds.Contains(present.Id))));

    /// <summary>
    /// Shape of rules/growth.json, reduced to what the test reads.
    /// </summary>
    sealed record Growth(Growth.Belongings Start, Growth.Level[] UserLevels)
    {
        internal sealed record Belongings(Goods[] Items, long[] Players, long[] TutorialOpponents);
        internal sealed record Level(int NeedExp, int Cp, int TimingLevel);
    }

    [Fact]
    public void A_new_user_can_play()
    {
        var growth = GameData.Installed.Read<Growth>("rules/growth.json");
        Assert.All(growth.Start.Items, goods => Assert.Contains(goods.ItemId, itemIds));
        Assert.Contains(EnergyBall, growth.Start.Items.Select(goods => goods.ItemId));
        // Counts different people, not cards: two cards of one footballer are one person. The
        // opponents below must be exactly three.
        Assert.True(PeopleOn(growth.Start.Players) >= 3);
        Assert.Equal(3, PeopleOn(growth.Start.TutorialOpponents));
        // The guide introduces the one who joins without a duel.
        Assert.Contains(Cards.Single(card => card.MasterId == growth.Start.Players[0]).Names["en"], GameData.Installed.Text("texts/tutorial.json"));
        // Strictly rising means that each level costs more experience than the one before and also
        // gives more Cp.
        Assert.True(Rules.Rising(growth.UserLevels.Select(level => level.NeedExp)) && Rules.Rising(growth.UserLevels.Select(level => level.Cp)));
        Assert.All(growth.UserLevels, level => Assert.InRange(level.TimingLevel, 1, 9));
    }

    /// <summary>
    /// Avatar maps names such as HairID and SkinColorID to ids. The lookups in the test throw if
    /// one of the keys they use is missing.
    /// </summary>
    sealed record Companion(string Name, int Gender, int Position, long SupportTeamId, Dictionary<string, int> Avatar, int AwardId, long[] Players, string[] Lines);

    [Fact]
    public void Every_computer_user()
    {
        var company = GameData.Installed.Read<Companion[]>("people/people.json");
        Assert.True(company.Length >= 40);
        Rules.Unique(company.Select(user => user.Name));
        // Gender is tested against the same bits as a part's Useable: a part with 3 fits both
        // bodies, one with 2 doesn't fit gender 1. Each avatar key is paired with the type its
        // part or colour must have, so an existing id of another type fails.
        Rules.Hold(company, user => user.Name,
            ("has a short name", user => user.Name.Length <= 12),
            ("has a position, a club and an award", user => user.Position is >= 1 and <= 15 && awardIds.Contains(user.AwardId)
                && Clubs.Any(club => club.TeamId == user.SupportTeamId)),
            ("has three footballers", user => PeopleOn(user.Players) == 3),
            ("has twenty different lines that fit the chat", user => user.Lines.Distinct().Count() == 20
                && user.Lines.All(line => line.Length is > 0 and <= 80 && line == line.Trim())),
            ("wears what exists for the body", user => new[] { ("HairID", 1), ("FaceID", 2), ("EyeID", 4), ("MouthID", 5), ("TopsID", 7), ("PantsID", 8), ("SocksID", 9), ("ShoesID", 10) }
                .All(worn => AvatarParts.Any(part => part.PartsId == user.Avatar[worn.Item1] && part.Type == worn.Item2 && (part.Useable & user.Gender) != 0))),
            ("has colours that exist", user => new[] { ("HairColorID", 1), ("EyeColorID", 3), ("MouthColorID", 4), ("SkinColorID", 5) }
                .All(worn => AvatarColours.Any(colour => colour.ColorId == user.Avatar[worn.Item1] && colour.Type == worn.Item2))));
    }

    /// <summary>
    /// Starts from the card table, so an id without a card isn't counted: three ids with one
    /// unknown give at most two people.
    /// </summary>
    static int PeopleOn(long[] cards) => Cards.Where(card => cards.Contains(card.MasterId)).DistinctBy(card => card.BaseId).Count();
}
