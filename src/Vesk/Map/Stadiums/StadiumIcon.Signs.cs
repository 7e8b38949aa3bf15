using Vesk.Content.Scenery;

namespace Vesk.Map;

/// <content>What is written over it, and what rises around it: the light of its elite supporters and of a booster.</content>
sealed partial class StadiumIcon
{
    const float PlateHeight = 12;

    /// <summary>Lifts the plate above the user at an open gate.</summary>
    const float OpenLift = 16;

    /// <summary>In canvas units from the top of the screen, where the plate makes room for other things.</summary>
    const float PlateFades = 290, PlateGone = 230;

    float lift;

    Actor? aura, elite, boost;
    POWER_TYPE_FLAG auraOf;
    (EliteTier Tier, bool IsNear)? lit;
    ITEM_RANK_COLOR boosted;

    readonly RarePlayerIcon rarePlayerIcon = RarePlayerIcon.Build();

    /// <summary>Whether a place of the screen lies on its plate, or on the face above.</summary>
    public bool HasPlateAt(System.Numerics.Vector2 place, Camera camera) => plate.Covers(place, camera) || rarePlayerIcon.IsAt(place, camera);

    void ShowSigns()
    {
        signsAt = Time.UnscaledNow;
        var isNear = reach != StadiumReach.Far;
        var (stadium, best, signs) = (Information, BestRank, isNear ? [.. Signs()] : (Picture[])[]);
        plate.Show(() => isNear ? PlateArt.Stadium(stadium.Level, stadium.PowerFlag, stadium.Name, best, signs) : PlateArt.Stadium(stadium.Level, stadium.PowerFlag));
        rarePlayerIcon.VisiblePlayerIcon(isNear ? stadium.GetNowAppearancePlayer() : []);
        ShowAura(isNear);
        ShowLight(EliteSigns.TierOf(Information.GetActiveEliteItemCount(false)), isNear);
        ShowBoost();
    }

    /// <summary>Called every frame: the plate keeps out of the way.</summary>
    void PlaceSigns(Camera camera)
    {
        lift += ((IsStadiumEnterable ? OpenLift : 0) - lift) * 0.15f;
        plate.Transform.LocalPosition = rarePlayerIcon.Transform.LocalPosition = new(0, StadiumModels.HeightOf(Information.Grade) * UsualScale + PlateHeight + lift, 0);
        plate.Alpha = Math.Clamp((Plate.FromTop(camera.WorldToScreen(plate.Transform.Position).Y) - PlateGone) / (PlateFades - PlateGone), 0, 1);
    }

    /// <summary>Of those who can be met now; only good ones are worth a sign.</summary>
    ABILITY_ID BestRank
    {
        get
        {
            var best = Information.GetNowAppearancePlayer().Select(player => player.Ability).DefaultIfEmpty().Max();
            return best > ABILITY_ID.CCC ? best : ABILITY_ID.None;
        }
    }

    IEnumerable<Picture> Signs()
    {
        if (Information.GetActiveFlagEnable(FlagType.Country) && FlagPicture(FlagType.Country) is { } country) yield return PlateArt.OnDisc(country);
        if (Information.GetActiveFlagEnable(FlagType.Position) && FlagPicture(FlagType.Position) is { } position) yield return position;
        if (Information.IsHome && Assets.Load<Picture>("Map/Icon_HomeStadium") is { } home) yield return home;
        if (Information.GetActiveEliteItemCount(false) > 0) yield return PlateArt.Times(Information.GetActiveEliteItemDisplayRate(false));
        var rank = Information.GetCheckinBoostRank();
        if (rank != ITEM_RANK_COLOR.None && Assets.Load<Picture>("Map/mapcheckinbooster_" + rank.ToString().ToLowerInvariant()) is { } booster)
            yield return PlateArt.Booster(booster, Information.GetCheckinBoostRemainCount());
    }

    Picture? FlagPicture(FlagType type)
    {
        var items = Information.StadiumItemInfo!;
        if (type == FlagType.Position) return LocalPositionUtility.GetPositionMark(items.PositionFlagType);
        return MasterDataManager.Instance?.GetCountryMaster((int)items.CountryFlagType) is { } country ? Assets.Load<Picture>("CountryIcon/" + country.Code) : null;
    }

    /// <summary>Surrounds it with an aura in the colours of its powers.</summary>
    void ShowAura(bool isVisible)
    {
        if (isVisible && aura != null && auraOf == Information.PowerFlag) return;
        aura?.Destroy();
        aura = null;
        if (!isVisible || IsReal) return;
        auraOf = Information.PowerFlag;
        var color = StadiumModels.TintOf(auraOf);
        var isRainbow = color.A == 0;
        aura = Assets.Load<Mold>(isRainbow ? "Effects/Eff_HexagonZone_Rainbow" : "Effects/Eff_HexagonZone")!.Instantiate(Actor);
        aura.Transform.LocalScale = new(Radius);
        if (isRainbow) return;
        aura.Get<MeshRenderer>()!.Tint = color;
        foreach (var glints in aura.AllInChildren<ParticleSystem>()) glints.Tint = color;
    }

    /// <summary>A column of light tells from afar that there is a stadium, and by its colour what it is worth.</summary>
    void ShowLight(EliteTier tier, bool isNear)
    {
        if (lit == (tier, isNear)) return;
        lit = (tier, isNear);
        elite?.Destroy();
        elite = new("Light");
        elite.Add(EliteSigns.Beam(tier));
        if (tier == EliteTier.None) elite.Transform.LocalScale = new(0.6f);
        else if (isNear)
        {
            var stone = new Actor("Stone");
            stone.Add(EliteSigns.Stone(tier));
            stone.Add(new Turning());
            stone.Transform.LocalPosition = new(0, 46, 0);
            elite.With(stone);
        }
        elite.SetParent(Actor);
    }

    void ShowBoost()
    {
        var next = IsOnRadar ? Information.GetCheckinBoostRank() : ITEM_RANK_COLOR.None;
        if (next == boosted) return;
        boosted = next;
        boost?.Destroy();
        boost = null;
        if (next == ITEM_RANK_COLOR.None || Assets.Load<Mold>("Effects/Eff_CheckinBoost_" + EffectOf(next)) is not { } effect) return;
        boost = effect.Instantiate(Actor);
        boost.Transform.LocalScale = new(Radius);
    }

    static ITEM_RANK_COLOR EffectOf(ITEM_RANK_COLOR rank) => rank switch
    {
        ITEM_RANK_COLOR.Platinum => ITEM_RANK_COLOR.Gold,
        ITEM_RANK_COLOR.Star => ITEM_RANK_COLOR.Rainbow,
        _ => rank
    };

    sealed class Turning : Component
    {
        protected override void Update() => Transform.Turn(new(0, 60 * Time.Delta, 0));
    }
}
