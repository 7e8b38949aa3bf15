/*
 * Checks formations and skills for what play needs of them: complete line-ups, enough footballers
 * for each position, and skills that can be reached. The tests share the arrays of Tables and the
 * map of skill kinds. A skill id is its base id times 256 plus a colour from 1 to 3, and the tests
 * split or build ids on that rule to go between Skills and SkillBases. Positions are numbers from
 * 1 to 15, held in a base as bits of PositionFlag.
 */
using static Vesk.Town.Tests.Data.Tables;

namespace Vesk.Town.Tests.Data;

public class SkillTests
{
    const int FormationCard = 0x6001;

    /// <summary>
    /// The text is the ending of the motion name, so 259 requires exactly DemoSkill_Past. Types
    /// below 512 take the SPIcon_OF icons and the rest SPIcon_DF, the keeper included.
    /// </summary>
    static readonly Dictionary<int, string> kinds = new()
    {
        [257] = "Shoot",
        [258] = "Dribble",
        [259] = "Past",
        [260] = "Pass",
        [513] = "Tackle",
        [514] = "Block",
        [515] = "Charge",
        [516] = "Defense",
        [1025] = "Keeper",
    };

    [Fact]
    public void Every_formation()
    {
        Rules.Unique(Formations.Select(formation => formation.FormationId));
        // The last condition counts people, not cards, because several cards may share a BaseId. A
        // formation with three places at one position needs six different people there. Position
        // 15 is the goalkeeper.
        Rules.Hold(Formations, formation => formation.FormationId,
            ("has eleven places and one goalkeeper", formation => formation is { DeckType: 11, Positions.Length: 11 }
                && formation.Positions.Count(slot => slot.Position == 15) == 1),
            ("keeps to the board", formation => formation.Positions.All(slot => slot is { UiX: > 0 and < 65536, UiY: > 0 and < 65536 })),
            ("belongs to a card item", formation => Items.Any(item => item.ItemId == formation.CardItemId && item.ItemType == FormationCard)),
            ("finds twice the people it needs", formation => formation.Positions.CountBy(slot => slot.Position).All(need =>
                Cards.Where(card => card.Position == need.Key).DistinctBy(card => card.BaseId).Count() >= 2 * need.Value)));
    }

    [Fact]
    public void Every_skill()
    {
        Rules.Unique(SkillBases.Select(skill => skill.SkillBaseId));
        // The mask 0xFFFE covers bits 1 to 15, so a flag with bit 0 or anything above bit 15 set
        // is refused, as is an empty one.
        Rules.Hold(SkillBases, skill => skill.Names["en"],
            ("has a known kind with its cut-scene", skill => kinds.TryGetValue(skill.SkillType, out var kind) && skill.Resource.Motion == "DemoSkill_" + kind),
            ("has a rank and positions", skill => skill.Ability is >= 1 and <= 13 && skill.PositionFlag != 0 && (skill.PositionFlag & ~0xFFFE) == 0),
            ("comes in three colours", skill => Enumerable.Range(1, 3).All(colour => Skills.Any(row => row.SkillId == skill.SkillBaseId * 256 + colour))),
            ("has icons of its side", skill => (skill.SkillType < 512 ? "SPIcon_OF" : "SPIcon_DF") is var side
                && skill.Resource.RedIcon == side + "Red" && skill.Resource.BlueIcon == side + "Blue" && skill.Resource.YellowIcon == side + "Yellow"),
            ("its texts have room", skill => skill.Names.Fits(26, 12) && skill.Descriptions.Fits(92, 40)));
        // Compares both ways: a type outside the map fails, and so does a kind that no skill uses.
        Assert.Equal(kinds.Keys.Order(), SkillBases.Select(skill => (int)skill.SkillType).Distinct().Order());
        // Split by 256, these are colour 1 of the bases 20010 and 20017.
        Assert.All([5122561, 5124353], id => Assert.Contains(id, Skills.Select(skill => skill.SkillId)));
    }

    [Fact]
    public void Every_skill_can_be_learned()
    {
        Rules.Unique(Skills.Select(skill => skill.SkillId));
        // Whoever can learn a skill must be able to learn what it requires, so its position bits
        // must be a subset of those of each prerequisite. Flag 12 may require flag 14, since 12 &
        // ~14 is 0, but not flag 4, which leaves 8.
        Rules.Hold(Skills, skill => skill.SkillId,
            ("has a base and a colour", skill => SkillBases.Any(row => row.SkillBaseId == skill.SkillId >> 8) && (skill.SkillId & 255) is 1 or 2 or 3),
            ("requires skills of its colour", skill => skill.Prerequisites.All(needed => (needed & 255) == (skill.SkillId & 255))),
            ("requires only what its positions can learn", skill => skill.Prerequisites.All(needed => (PositionsOf(skill.SkillId) & ~PositionsOf(needed)) == 0)));

        var learned = new HashSet<int>();
        // Each pass learns the skills whose prerequisites are already learned, and the loop ends
        // when a pass adds nothing. Count has to visit the whole table, since its predicate does
        // the adding. Skills in a circle, or with a prerequisite that does not exist, stay out of
        // the set and show up in the next assertion.
        while (Skills.Where(skill => skill.Prerequisites.All(learned.Contains)).Count(skill => learned.Add(skill.SkillId)) > 0) { }
        Assert.Empty(Skills.Select(skill => skill.SkillId).Except(learned));

        static int PositionsOf(int skill) => SkillBases.First(row => row.SkillBaseId == skill >> 8).PositionFlag;
    }

    [Fact]
    public void Whoever_begins_finds_a_skill_for_his_position()
    {
        // One colour without prerequisites is enough for a base to count as a first skill.
        var first = SkillBases.Where(skill => skill.Ability == 2 && Skills.Any(row => row.SkillId >> 8 == skill.SkillBaseId && row.Prerequisites.Length == 0)).ToArray();
        // The shift binds tighter than &, so position 3 tests for bit value 8.
        Assert.All(Enumerable.Range(1, 15), position => Assert.Contains(first, skill => (skill.PositionFlag & 1 << position) != 0));
    }
}
