/*
 * Checks that the looks, kits, league banners, ball mesh and portraits agree with the installed
 * game data, and that unknown names give null or a fallback instead of an error. The player cards
 * are read once into a static field that the name test and the twin test share. Where a test loads
 * through Assets, it first calls the matching Register. The later tests compare made results: the
 * mesh by its geometry, the looks by their values and the portraits by their pixels.
 */
using System.Numerics;
using Kiln;
using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.Tests.People;

public class LookTests
{
    static readonly MD_PlayerMaster[] cards = GameData.Installed.Read<MD_PlayerMaster[]>("master/player.json");

    [Fact]
    public void Every_name_of_the_data_is_made_and_no_other()
    {
        var kits = KitBook.Installed;
        Assert.All(cards, card =>
        {
            Assert.True(LookReader.Installed.HasHead(card.Avatar!.HeadModel!));
            Assert.NotNull(kits.Shoes(card.Avatar.ShoesTex!));
            Assert.DoesNotContain("Default", FootballerLook.Of(card).Clothes.TopsTexture, StringComparison.Ordinal);
        });
        // A part can have a male piece, a female piece or both. OfType drops the null ones, so a
        // part with one piece is judged by that piece alone.
        foreach (var part in GameData.Installed.Read<MD_UserAvatar1PartsMaster[]>("master/userAvatar1Parts.json"))
            foreach (var piece in new[] { part.MaleResource, part.FemaleRespource }.OfType<UserAvatar1ResourceValue>())
            {
                if (piece.Model != null) Assert.NotNull(SculptBook.Installed.Find(piece.Model));
                // The type of the part decides which kit list must know the texture, and types
                // without a case of their own are looked up among the gloves. The texture is also
                // the message, so a failure names it.
                if (piece.Texture != null)
                    Assert.True(part.Type switch
                    {
                        USER_AVATAR1_PARTS_TYPE.TopsType => kits.Shirt(piece.Texture) != null,
                        USER_AVATAR1_PARTS_TYPE.PantsType => kits.Shorts(piece.Texture) != null,
                        USER_AVATAR1_PARTS_TYPE.SocksType => kits.Socks(piece.Texture) != null,
                        USER_AVATAR1_PARTS_TYPE.ShoesType => kits.Shoes(piece.Texture) != null,
                        _ => kits.Gloves(piece.Texture) != null
                    }, piece.Texture);
            }

        PeopleAssets.Register();
        // Names that are empty, unknown, incomplete or climb out of the folder must give null, not
        // an exception or a default texture.
        foreach (var name in (string[])["", "Nobody", "T_Shirt_Beige_Tops", "XX1XXX_FD_H_Tops", "_FD_H_Tops", "../kits"]) Assert.Null(Assets.Load<Texture>("AvatarTexture/Tops/" + name));
        Assert.Null(Assets.Load<Picture>("SoccerPlayerImage/Front/Head_Villarmeo_XX1XXX"));
        Assert.Null(Assets.Load<Picture>("AvatarIcon/Hair_M_0099"));
    }

    [Fact]
    public void Every_league_has_its_banner()
    {
        var leagues = GameData.Installed.Read<MD_LeagueMaster[]>("master/league.json").Select(league => league.Resource!.Icon!).ToArray();
        // The comparison covers order as well as content, so the banner names must follow the
        // order of league.json.
        Assert.Equal(leagues, LeagueBanners.Names);
        Assert.Equal(1008, PictureFiles.Read(LeagueBanners.Png(leagues[1]))!.Width);
        Assert.Null(LeagueBanners.Png("League_XX9"));
    }

    [Fact]
    public void The_ball_is_round_and_closed()
    {
        BallModel.Register();
        var mesh = Assets.Load<Mold>("SoccerBallModel/ZantorBall")!.Specimen.Get<MeshRenderer>()!.Mesh!;
        Assert.Null(Assets.Load<Mold>("SoccerBallModel/Other"));
        Assert.All(mesh.Positions, corner => Assert.Equal(0.125, corner.Length(), 0.0001));
        // The triangles together are as large as a ball, and all of them face outwards.
        var area = mesh.Parts[0].Chunk(3).Sum(t =>
        {
            var (a, b, c) = (mesh.Positions[t[0]], mesh.Positions[t[1]], mesh.Positions[t[2]]);
            // The cross product is twice as long as the triangle is large, hence the half. The sum
            // of the corners points away from the centre at the origin, so a triangle that faces
            // inwards counts as negative.
            return Vector3.Dot(Vector3.Cross(b - a, c - a), Vector3.Normalize(a + b + c)) / 2;
        });
        // A ball of radius 0.125 has a surface of about 0.196. Flat triangles fall slightly short
        // of that, which the tolerance of 0.004 allows, while larger holes or flipped triangles
        // exceed it.
        Assert.Equal(4 * Math.PI * 0.125 * 0.125, area, 0.004);
    }

    [Fact]
    public void A_damaged_avatar_still_is_somebody()
    {
        var avatar = new AvatarValue { Type = AVATAR_TYPE.User_V1, Gender = GENDER_ID.Female, HairModel = "Gone", FaceTex = "Face_F_0001_A99B00_Face", TopsTex = "Tops_HalfNrm", HairColor = -5, SkinColor = int.MaxValue };
        var look = FootballerLook.Of(avatar);
        // Each broken field falls back by itself: the unknown hair becomes Hair_F_0001 and A99B00
        // becomes A03 and B01, while the female build is kept.
        Assert.Equal(("Hair_F_0001", "A03", "B01", "Default", "F"), (look.Hair, look.Eyes, look.Mouth, look.Clothes.TopsTexture, look.Build));
        Assert.Equal(FootballerLook.Of((AvatarValue?)null), FootballerLook.Of(new AvatarValue()));
        // Two separate avatars with the same unknown head must get equal faces, so the choice
        // can't be drawn anew on each call.
        Assert.Equal(FootballerLook.Of(new AvatarValue { Type = AVATAR_TYPE.Player, HeadModel = "Head_Unknown" }).Face, FootballerLook.Of(new AvatarValue { Type = AVATAR_TYPE.Player, HeadModel = "Head_Unknown" }).Face);
    }

    [Fact]
    public void No_two_players_look_like_twins()
    {
        const int Size = 64;
        // Cards with the same BaseId count as one person and would fail as twins of themselves.
        var people = cards.DistinctBy(card => card.BaseId).ToArray();
        var pictures = new byte[people.Length][];
        // Each round writes its own slot of the array, so the threads need no lock.
        Parallel.For(0, people.Length, i => pictures[i] = PictureFiles.Read(Portraits.BustPng(FootballerLook.Of(people[i]), Size, Size))!.ToPixels(Size, Size));
        for (var i = 0; i < pictures.Length; i++)
            for (var j = 0; j < i; j++)
            {
                // The mean runs over all bytes of both pictures, so 0 means identical and 255 is
                // the most there can be.
                var difference = pictures[i].Zip(pictures[j]).Average(pair => Math.Abs(pair.First - pair.Second));
                Assert.True(difference > 8, $"{people[i].Avatar!.HeadModel} and {people[j].Avatar!.HeadModel} could be twins.");
            }
        Assert.Equal(Portraits.BustPng(FootballerLook.Of(people[0]), Size, Size), Portraits.BustPng(FootballerLook.Of(people[0]), Size, Size));
    }
}
