/*
 * Checks that avatars can be put together from the tables of parts and colours: enough choice for
 * both bodies, and pictures, models and textures with well-formed names. The rows come from Tables
 * through the static using. Useable is read as a bit mask, in which 1 goes with MaleResource and 2
 * with FemaleRespource.
 */
using static Vesk.Town.Tests.Data.Tables;

namespace Vesk.Town.Tests.Data;

public class AvatarTests
{
    /// <summary>
    /// Has no anchors, because Rules.Is adds them; so it can also stand as one alternative in a
    /// longer pattern. BaseRed_LineWhite_Shoes matches, BaseDarkRed_LineWhite_Shoes doesn't.
    /// </summary>
    internal const string Boots = "Base[A-Z][a-z]+_Line[A-Z][a-z]+_Shoes";

    [Theory]
    [InlineData(1, 1), InlineData(2, 1), InlineData(4, 1), InlineData(5, 1), InlineData(7, 1), InlineData(8, 1), InlineData(9, 1), InlineData(10, 3)]
    public void Both_bodies_find_parts(int kind, int least)
    {
        foreach (var (body, look) in new (int, Func<AvatarPart, PartLook?>)[] { (1, part => part.MaleResource), (2, part => part.FemaleRespource) })
        {
            // A part with Useable 3 counts for both bodies and then needs both looks.
            var parts = AvatarParts.Where(part => part.Type == kind && (part.Useable & body) != 0).ToArray();
            Assert.True(parts.Length >= least);
            Assert.All(parts, part => Assert.NotNull(look(part)));
        }
    }

    [Fact]
    public void Every_part()
    {
        Rules.Unique(AvatarParts.Select(part => part.PartsId));
        // A part with two looks gives two rows, and a look that is null gives none.
        var looks = from part in AvatarParts
                    from look in new[] { part.MaleResource, part.FemaleRespource }
                    where look != null
                    select (part.PartsId, part.Type, look);
        Rules.Hold(looks, part => part.PartsId,
            ("has a picture", part => part.look.Icon.Is("[A-Z][a-z]+(_[A-Za-z0-9]+)+|Face_[MF]_0001")),
            ("has a model unless it is drawn on the face", part => part.Type is 4 or 5 || part.look.Model != null),
            ("has a texture if it is worn", part => part.Type < 7
                || part.look.Texture.Is(Boots + "|(T_Shirt|HalfPants)_[A-Z][a-z]+_(Tops|Pants)|[A-Z][a-z]+_FD_H_Socks")));
    }

    [Theory]
    [InlineData(1, 3), InlineData(2, 1), InlineData(3, 3), InlineData(4, 3), InlineData(5, 1)]
    public void There_are_colours_to_choose_from(int kind, int least)
    {
        var colours = AvatarColours.Where(colour => colour.Type == kind).ToArray();
        Assert.True(colours.Length >= least);
        Assert.All(colours, colour => Assert.InRange(colour.ColorCode, 0, 0xFFFFFF));
        Rules.Unique(AvatarColours.Select(colour => colour.ColorId));
    }
}
