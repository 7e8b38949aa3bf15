using Kiln;

namespace Vesk.Content;

/// <summary>Declares every flat picture that is asked for by its path.</summary>
static class PictureAssets
{
    public static void Register()
    {
        Provide("ItemIcon/", ItemPictures.OnTile);
        Provide("ItemIcon/Nationalflags/", ItemPictures.CountryFlag);
        Provide("ItemIcon/PositionFlags/", ItemPictures.PositionFlag);
        Provide("ItemIcon/Formation/", ItemPictures.Formation);
        Provide("ItemThing/", ItemPictures.Bare);

        Provide("CountryIcon/", code => code == "DummyCountry" ? Flags.Unknown() : Flags.Icon(code));
        Provide("StadiumMenu/Flags_Day/Country/", FlagCloth);
        Provide("StadiumMenu/Flags_Night/Country/", FlagCloth);
        Provide("TeamIcon/", Crests.Icon);
        Provide("TeamCard/", Shirts.Card);
        Provide("AreaIcon/", AreaPictures.Icon);

        Provide("Position/PositionIconSmallCircle/", PositionPictures.Small);
        Provide("Position/PositionIconBigCircle/", PositionPictures.Big);
        Provide("Position/PositionInvitationIcon/", PositionPictures.Invitation);
        Provide("Position/PositionBannerIcon/", PositionPictures.Banner);

        Provide("SpecialSkillIcon/", SkillPictures.Icon);
        Provide("SpecialSkillImage/", SkillPictures.Image);
        Provide("TextImage/", TextPictures.Image);
        Provide("Map/", MapPictures.Icon);
        Provide("Map/Motif/MotifTex/", Motifs.Texture);
        Provide("StadiumInformation/", StadiumPictures.Icon);
    }

    static void Provide(string prefix, Func<string, Picture?> make) => Assets.Provide(prefix, make);

    static Picture? FlagCloth(string icon) => icon.StartsWith("Flag_", StringComparison.Ordinal) ? Flags.Cloth(icon[5..]) : null;
}
