using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>Declares every picture and texture of people that is asked for by its path.</summary>
static class PeopleAssets
{
    public static void Register()
    {
        var cards = new Lazy<CardPictures>(() => new(GameData.Installed));
        var icons = new Lazy<AvatarIcons>(() => new(GameData.Installed));
        Assets.Provide("SoccerPlayerImage/Front/", name => cards.Value.Front(name), heavy: true);
        Assets.Provide("SoccerPlayerImage/Side/", name => cards.Value.Side(name), heavy: true);
        Assets.Provide("AvatarIcon/", name => icons.Value.Icon(name), heavy: true);
        FigureTextures.Register();
    }
}
