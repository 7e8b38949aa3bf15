using Kiln;
using Vesk.Content;
using Vesk.Contract;

namespace Vesk.App;

/// <content>Pictures of people and countries that nearly every menu shows.</content>
public abstract partial class SceneControlBase
{
    const string Fronts = "SoccerPlayerImage/Front/";

    /// <summary>Players without a portrait share one. It may have to be drawn first: await it through <see cref="Component.Own{T}"/>.</summary>
    public static async Task<Picture?> LoadSoccerPlayerImageFront(MD_PlayerMaster player) =>
        await Assets.LoadAsync<Picture>($"{Fronts}{player.Avatar?.HeadModel}_{Base40.DeconvertCodeNum2(player.MasterId).Code}")
        ?? await Assets.LoadAsync<Picture>(Fronts + "AnyPlayer");

    /// <summary>For a place that nobody has taken yet.</summary>
    public static Task<Picture?> LoadSoccerPlayerImageFrontDummy() => Assets.LoadAsync<Picture>(Fronts + "DummyFriendFront");

    /// <summary>Unknown countries have a flag as well.</summary>
    public static Picture? LoadCountryIconNew(int countryId) =>
        Assets.Load<Picture>("CountryIcon/" + MasterDataManager.Instance?.GetCountryMaster(countryId)?.Code)
        ?? Assets.Load<Picture>("CountryIcon/DummyCountry");
}
