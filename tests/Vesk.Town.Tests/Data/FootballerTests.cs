/*
 * Checks footballers, their drawn heads and the cards they appear on. A card ties the tables
 * together: its id is the club's id plus person and card number, its names repeat the person's,
 * its clothes follow from club and position, and its skills must suit rank and position. Code
 * splits and builds the ids, and Rules names the rows that break a rule. The tests share only the
 * loaded tables and can run in any order.
 */
using static Vesk.Town.Tests.Data.Tables;

namespace Vesk.Town.Tests.Data;

public class FootballerTests
{
    const int Goalkeeper = 15;
    const int InvitationTicket = 0x6004;

    [Fact]
    public void Every_person()
    {
        Rules.Unique(People.Select(person => person.BaseId));
        Rules.Unique(People.Select(person => person.Names["en"]));
        Rules.Unique(People.Select(person => person.ShortNames["en"]));
        // The person takes 13 bits of a card's id, so 8191 is the highest number that doesn't
        // spill into the club's code. 0 is left to the clubs' own ids.
        Rules.Hold(People, person => person.Names["en"],
            ("its id has room in a card's id", person => person.BaseId is >= 1 and <= 8191),
            ("comes from a country of the area", person => Countries.Any(country => country.CountryId == person.Nationality && country.Area == person.NationalityArea)),
            ("is on a card", person => Cards.Any(card => card.BaseId == person.BaseId)),
            ("the name has room", person => person.Names.Fits(24, 18) && person.ShortNames.Fits(14, 12)));
    }

    /// <summary>
    /// Index 5 is the letter after "Face_" or "Hair_", M or F, and has to equal the first letter of
    /// the build. Of the skin, the two hex digits after the first sign count: "6C" (108) passes,
    /// "6B" doesn't. Marks are separated by spaces, and having none is allowed.
    /// </summary>
    [Fact]
    public void Every_head() => Rules.Hold(Looks.Heads, head => head.Key,
        ("has parts that exist", head => head.Value.Face.Is("Face_(M_000[1-4]|F_000[1-3])") && head.Value.Hair.Is("Hair_[MF]_00(0[1-9]|1[0-3])")
            && (head.Value.Eyes + head.Value.Brows + head.Value.Mouth).Is("A0[1-6]A0[1-6]B0[1-6]")
            && head.Value.Beard is null or "Beard_0001" or "Beard_0002" or "Beard_0003"),
        ("has a nose and marks that are drawn", head => head.Value.Nose.Is("(N0[2-5])?") && head.Value.Marks.Split(' ', StringSplitOptions.RemoveEmptyEntries).All(mark => Faces.GetProperty("marks").TryGetProperty(mark, out _))),
        ("has skin that features show on", head => Convert.ToInt32(head.Value.Skin[1..3], 16) >= 0x6C),
        ("has a build that exists", head => head.Value.Build.Is("M(_tall|_strong|_small)?|F(_tall|_strong)?")),
        ("has the parts of one body", head => head.Value.Face[5] == head.Value.Build[0] && head.Value.Hair[5] == head.Value.Build[0]));

    [Fact]
    public void Every_card()
    {
        // ToDictionary throws on a repeated BaseId, and the lookups below throw for a card whose
        // person is missing.
        var people = People.ToDictionary(person => person.BaseId);
        Rules.Unique(Cards.Select(card => card.MasterId));
        // Subtraction binds tighter than the shift. For person 2 and card 1 the difference to the
        // club's id is 2 * 8192 + 1 = 16385, and shifting by 13 gives 2 again; the card number
        // drops out.
        Rules.Hold(Cards, card => Code.Read(card.MasterId),
            ("its id follows from club and person", card => card.MasterId - card.TeamId >> 13 == card.BaseId && Clubs.Any(club => club.TeamId == card.TeamId)),
            ("is called like the person", card => Same(card.Names, people[card.BaseId].Names) && Same(card.ShortNames, people[card.BaseId].ShortNames)),
            ("has a rank, a position and a foot", card => card is { Ability: >= 1 and <= 13, Position: >= 1 and <= 15, Dominant: >= 1 and <= 3 }),
            ("its role follows from the position", card => card.PositionRole == card.Position switch { < 5 => 1, < 10 => 2, < 15 => 3, _ => 4 }),
            ("its power is below its highest", card => card.DuelParameter is { Cp: > 0, MaxCp: <= 9999 } power && power.Cp < power.MaxCp),
            ("its colour rates add up", card => card.DuelParameter is { RateRed: >= 5, RateBlue: >= 5, RateYellow: >= 5 } rates
                && rates.RateRed + rates.RateBlue + rates.RateYellow == 100),
            ("comes for an invitation ticket and hearts", card => card.InvitationHeart > 0
                && Items.Any(item => item.ItemId == card.InvitationTicketId && item.ItemType == InvitationTicket)));
    }

    /// <summary>
    /// BodyTex is the bare club code, which is also the key of the kit, and the crest is the same
    /// code after "Crest_".
    /// </summary>
    [Fact]
    public void Cards_wear_their_club() => Rules.Hold(Cards, card => Code.Read(card.MasterId),
        ("has a head", card => card.Avatar.Type == 16 && Looks.Heads.ContainsKey(card.Avatar.HeadModel)),
        ("wears the club's kit and crest", card => card.Avatar.BodyTex == Code.Read(card.TeamId).Code && card.TeamEmblem == "Crest_" + card.Avatar.BodyTex),
        ("wears clothes that exist", card => card.Avatar.PantsModel.Is("Pants_(F_)?HalfNrm") && card.Avatar.SocksModel.Is("Socks_FoldNrm")
            && card.Avatar.ShoesModel.Is("Shoes_Nrm") && card.Avatar.SpikeTex.Is(AvatarTests.Boots)),
        ("has long sleeves and gloves only as a goalkeeper", card => card.Position == Goalkeeper
            ? card.Avatar.TopsModel.Is("Tops_(F_)?LongNrm") && card.Avatar.HandModel == "Hands_Glove"
            : card.Avatar.TopsModel.Is("Tops_(F_)?HalfNrm") && card.Avatar.HandModel == "Hands_BareNrm"),
        ("celebrates in a known way", card => card.Avatar.GoalCelebration is null or "03" or "04" or "05"));

    [Fact]
    public void Cards_hold_skills_they_can_use()
    {
        var bases = SkillBases.ToDictionary(skill => skill.SkillBaseId);
        // A skill's id holds its base above the lowest 8 bits and its type within them: 0x502 is
        // type 2 of base 5. PositionFlag has one bit for each position number, so a goalkeeper's
        // skill needs bit 15, which is 0x8000. The base's Ability is the lowest rank that may hold
        // the skill.
        Rules.Hold(Cards, card => Code.Read(card.MasterId),
            ("has one skill a colour", card => card.DuelParameter.SpecialSkills.DistinctBy(skill => skill.Type).Count() == card.DuelParameter.SpecialSkills.Length),
            ("has skills for its rank and position", card => card.DuelParameter.SpecialSkills.All(own => Skills.Any(skill => skill.SkillId == own.Id)
                && (own.Id & 255) == own.Type && bases[own.Id >> 8].Ability <= card.Ability && (bases[own.Id >> 8].PositionFlag >> card.Position & 1) == 1)));
    }

    [Fact]
    public void Every_rank_and_position_is_played()
    {
        // Grouped by rank, since ranks must not overlap: the highest MaxCp of one rank stays below
        // the lowest of the next. Rank 13 has no next one.
        var ranks = Cards.ToLookup(card => (int)card.Ability);
        Rules.Hold(Enumerable.Range(1, 13), rank => rank,
            ("has three cards", rank => ranks[rank].Count() >= 3),
            ("is weaker than the next", rank => rank == 13 || ranks[rank].Max(card => card.DuelParameter.MaxCp) < ranks[rank + 1].Min(card => card.DuelParameter.MaxCp)));
        // The ranks are listed from high to low, so there must be fewer cards of 13 than of 11,
        // fewer of 11 than of 8, and fewer of 8 than of 5. Ranks between them aren't compared.
        Assert.True(Rules.Rising(new[] { 13, 11, 8, 5 }.Select(rank => ranks[rank].Count())), "High ranks are rare.");
        Rules.Hold(Enumerable.Range(1, 15), position => position, ("has six cards", position => Cards.Count(card => card.Position == position) >= 6));
    }

    /// <summary>
    /// These are card 1 of persons 1 and 2 at the club ES2ABO, whose ids lie 8193 and 16385 above
    /// the club's.
    /// </summary>
    [Fact]
    public void The_first_teammates_exist() =>
        Assert.All([1, 2], person => Assert.Contains(Code.Id("ES2ABO", person, 1), Cards.Select(card => card.MasterId)));

    /// <summary>
    /// With equal counts and unique keys, it is enough that no pair of a is missing from b. The
    /// order of entries doesn't matter.
    /// </summary>
    static bool Same(Dictionary<string, string> a, Dictionary<string, string> b) => a.Count == b.Count && !a.Except(b).Any();
}
