/*
 * Gives names to the colours in the design tokens and picks colours and fills for energies, ranks,
 * positions and stadiums. The static fields are read through Tokens once, when the class is
 * initialised, so a path that the file lacks makes the whole class fail and not just one colour.
 * They are filled from top to bottom, and a field built from others must stand below them. The
 * methods choose by enum value; some return these fields, others look up a token at every call.
 * Ranks first go through LetterOf, which reduces them to the letter used in the token paths.
 */
using Kiln;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>All colours of the game. Red, blue and yellow belong to the energies alone.</summary>
public static class Palette
{
    /// <summary>Dark surfaces, from the darkest.</summary>
    public static readonly Color Ink950 = Tokens.Color("color.ink.950");
    public static readonly Color Ink900 = Tokens.Color("color.ink.900");
    public static readonly Color Ink800 = Tokens.Color("color.ink.800");
    public static readonly Color Ink700 = Tokens.Color("color.ink.700");
    /// <summary>
    /// Also the base colour of noEnergy, so a change here shows wherever Energy gets a power other
    /// than the three.
    /// </summary>
    public static readonly Color Ink600 = Tokens.Color("color.ink.600");

    /// <summary>Light surfaces, from white to the grey of disabled ones.</summary>
    public static readonly Color Chalk0 = Tokens.Color("color.chalk.0");
    public static readonly Color Chalk50 = Tokens.Color("color.chalk.50");
    public static readonly Color Chalk100 = Tokens.Color("color.chalk.100");
    public static readonly Color Chalk200 = Tokens.Color("color.chalk.200");
    /// <summary>
    /// Serves noEnergy twice, as its light colour and as its mark on dark surfaces.
    /// </summary>
    public static readonly Color Chalk300 = Tokens.Color("color.chalk.300");

    /// <summary>The accent.</summary>
    public static readonly Color Turf100 = Tokens.Color("color.turf.100");
    public static readonly Color Turf300 = Tokens.Color("color.turf.300");
    public static readonly Color Turf400 = Tokens.Color("color.turf.400");
    public static readonly Color Turf500 = Tokens.Color("color.turf.500");
    public static readonly Color Turf600 = Tokens.Color("color.turf.600");
    public static readonly Color Turf700 = Tokens.Color("color.turf.700");

    /// <summary>Danger, badges, hearts and what is new.</summary>
    public static readonly Color Flare300 = Tokens.Color("color.flare.300");
    public static readonly Color Flare500 = Tokens.Color("color.flare.500");
    public static readonly Color Flare600 = Tokens.Color("color.flare.600");
    public static readonly Color Flare800 = Tokens.Color("color.flare.800");

    /// <summary>The opponent.</summary>
    public static readonly Color Rival200 = Tokens.Color("color.rival.200");
    public static readonly Color Rival400 = Tokens.Color("color.rival.400");
    /// <summary>
    /// LightOf returns this for rank S, so it isn't seen with the opponent alone.
    /// </summary>
    public static readonly Color Rival600 = Tokens.Color("color.rival.600");
    public static readonly Color Rival800 = Tokens.Color("color.rival.800");

    /// <summary>Coins, rank A, favourites and large rewards.</summary>
    public static readonly Color Gold200 = Tokens.Color("color.gold.200");
    public static readonly Color Gold400 = Tokens.Color("color.gold.400");
    public static readonly Color Gold600 = Tokens.Color("color.gold.600");

    /// <summary>
    /// TextOnStadium returns this for yellow alone. Mixtures with yellow, the prism and no power at
    /// all get TextOnDark.
    /// </summary>
    public static readonly Color TextOnLight = Tokens.Color("color.text.onLight");
    public static readonly Color TextOnLightSecond = Tokens.Color("color.text.onLightSecond");
    public static readonly Color TextOnLightAccent = Tokens.Color("color.text.onLightAccent");
    public static readonly Color TextOnLightDanger = Tokens.Color("color.text.onLightDanger");
    public static readonly Color TextOnDark = Tokens.Color("color.text.onDark");
    public static readonly Color TextOnDarkSecond = Tokens.Color("color.text.onDarkSecond");
    public static readonly Color TextOnDarkAccent = Tokens.Color("color.text.onDarkAccent");
    public static readonly Color TextOnDarkDanger = Tokens.Color("color.text.onDarkDanger");
    public static readonly Color TextOnTurf = Tokens.Color("color.text.onTurf");
    public static readonly Color TextOnYellow = Tokens.Color("color.text.onYellow");
    public static readonly Color TextDisabled = Tokens.Color("color.text.disabled");

    public static readonly Color DisabledFace = Tokens.Color("color.state.disabledFace");
    public static readonly Color DisabledEdge = Tokens.Color("color.state.disabledEdge");
    public static readonly Color Track = Tokens.Color("color.state.track");
    public static readonly Color TrackOnDark = Tokens.Color("color.state.trackOnDark");

    /// <summary>Plates over pictures.</summary>
    public static readonly Color Hud = Tokens.Color("color.surface.hud");

    /// <summary>Lies over the screen below a dialog.</summary>
    public static readonly Color Dim = Tokens.Color("color.surface.dim");

    /// <summary>
    /// The name becomes a part of five token paths, such as "color.energy.red.base", so it has to
    /// match the file's spelling.
    /// </summary>
    public static readonly EnergyColors Red = new("red");
    public static readonly EnergyColors Blue = new("blue");
    public static readonly EnergyColors Yellow = new("yellow");
    /// <summary>
    /// Has no tokens of its own. It must stay below the ink, chalk and text colours: above them it
    /// would copy fields that aren't filled yet.
    /// </summary>
    static readonly EnergyColors noEnergy = new(Ink600, Chalk300, Ink800, TextOnDark, Chalk300);

    /// <summary>
    /// Built once and shared by Prism, Rank and Stadium. The stops are read from the raw element
    /// because Tokens has no method for a list of numbers.
    /// </summary>
    static readonly Fill prism = Fill.Across(Tokens.Number("color.rank.S.angle"), Tokens.Colors("color.rank.S.prism"), [.. Tokens.At("color.rank.S.stops").EnumerateArray().Select(stop => stop.GetSingle())]);

    /// <summary>Rank S and everything that has all three powers.</summary>
    public static Fill Prism => prism;

    /// <summary>
    /// Returns the shared instances and doesn't fail on an unknown value, which gets the neutral
    /// colours.
    /// </summary>
    public static EnergyColors Energy(POWER_TYPE power) => power switch
    {
        POWER_TYPE.Red => Red,
        POWER_TYPE.Blue => Blue,
        POWER_TYPE.Yellow => Yellow,
        _ => noEnergy
    };

    /// <summary>CC, AAA and so on share the colour of their letter.</summary>
    public static Fill Rank(ABILITY_ID rank) => LetterOf(rank) is 'S' ? prism : Fill.Down(Tokens.Color($"color.rank.{LetterOf(rank)}.top"), Tokens.Color($"color.rank.{LetterOf(rank)}.bottom"));

    /// <summary>The light in which somebody of a rank stands.</summary>
    public static Color LightOf(ABILITY_ID rank) => LetterOf(rank) switch
    {
        'S' => Rival600,
        'A' => Color.Hex("B47A00"),
        'B' => Color.Hex("6F8792"),
        'C' => Color.Hex("A85F2C"),
        _ => Color.Hex("12875E")
    };

    /// <summary>
    /// Rank S has no case of its own here, unlike in Rank, so the file needs a "text" entry for S
    /// beside its prism.
    /// </summary>
    public static Color TextOnRank(ABILITY_ID rank) => Tokens.Color($"color.rank.{LetterOf(rank)}.text");

    /// <summary>
    /// The switch binds tighter than the plus, so it picks only the last part of the path. The
    /// cases compare numbers and the first match wins: a position above None and up to LW is a
    /// forward, the next ones up to CDM are midfield, and those up to LB defence. Renumbering the
    /// enum would therefore change colours without an error. Values beyond LB count as goalkeeper,
    /// like None.
    /// </summary>
    public static Color Position(POSITION_ID position) => Tokens.Color("color.position." + position switch
    {
        <= POSITION_ID.None => "goalkeeper",
        <= POSITION_ID.LW => "forward",
        <= POSITION_ID.CDM => "midfield",
        <= POSITION_ID.LB => "defence",
        _ => "goalkeeper"
    });

    /// <summary>The text colour on <see cref="Stadium"/>: white can't be read on yellow.</summary>
    public static Color TextOnStadium(POWER_TYPE_FLAG powers) => powers == POWER_TYPE_FLAG.Yellow ? TextOnLight : TextOnDark;

    /// <summary>The colour of a stadium's powers: one energy's own, a mixture of two, or the prism.</summary>
    public static Fill Stadium(POWER_TYPE_FLAG powers) => powers switch
    {
        POWER_TYPE_FLAG.Red => Red.Base,
        POWER_TYPE_FLAG.Blue => Blue.Base,
        POWER_TYPE_FLAG.Yellow => Yellow.Base,
        POWER_TYPE_FLAG.Red | POWER_TYPE_FLAG.Blue => Tokens.Color("color.stadiumPower.redBlue"),
        POWER_TYPE_FLAG.Red | POWER_TYPE_FLAG.Yellow => Tokens.Color("color.stadiumPower.redYellow"),
        POWER_TYPE_FLAG.Blue | POWER_TYPE_FLAG.Yellow => Tokens.Color("color.stadiumPower.blueYellow"),
        POWER_TYPE_FLAG.None => Tokens.Color("color.stadiumPower.none"),
        _ => prism
    };

    /// <summary>
    /// Each case takes what the ones before it left over: a rank above D and up to CCC gives 'C'.
    /// This relies on the numeric order of the enum. No value fails, since the lowest fall to 'D'
    /// and whatever lies above AAA to 'S'. The letters go into token paths and into the cases of
    /// LightOf, so both must know a new one.
    /// </summary>
    static char LetterOf(ABILITY_ID rank) => rank switch
    {
        <= ABILITY_ID.D => 'D',
        <= ABILITY_ID.CCC => 'C',
        <= ABILITY_ID.BBB => 'B',
        <= ABILITY_ID.AAA => 'A',
        _ => 'S'
    };
}

/// <param name="Text">Readable on <paramref name="Base"/>.</param>
/// <param name="MarkOnDark">For its mark on dark surfaces.</param>
public sealed record EnergyColors(Color Base, Color Light, Color Dark, Color Text, Color MarkOnDark)
{
    /// <summary>
    /// The tokens are passed by position, in the order of the record's parameters. All are of the
    /// same type, so two that are swapped would still compile and show the wrong colours.
    /// </summary>
    internal EnergyColors(string name) : this(
        Tokens.Color($"color.energy.{name}.base"), Tokens.Color($"color.energy.{name}.light"), Tokens.Color($"color.energy.{name}.dark"),
        Tokens.Color($"color.energy.{name}.text"), Tokens.Color($"color.energy.{name}.markOnDark"))
    {
    }
}
