/*
 * Puts four invented stadiums on a map that is already running. The scene itself only adds a
 * Builder, which waits for ZRMapMain.Instance, turns each row of its table into a
 * StadiumInfomation through Describe and gives them all to the map's stadiums. It creates no map
 * of its own.
 */
using System.Numerics;

namespace Vesk.Map;

/// <summary>Stadiums around the user that together show every sign the map knows: <c>./shots StadiumSigns</c>.</summary>
sealed class StadiumSignsScene : SceneRecipe
{
    public override string Name => "StadiumSigns";

    public override void Build(Scene scene) => scene.Add(new Actor(Name)).Add(new Builder());

    sealed class Builder : BaseSceneController
    {
        /// <summary>
        /// Place is an offset from the avatar, x to the east and z to the north. A row's index also
        /// sets level, grade, power and expiry in Describe, so a change of order changes more than
        /// the signs in the row.
        /// </summary>
        static readonly (Vector3 Place, ITEM_RANK_COLOR Booster, int Elites, ABILITY_ID Best)[] stadiums =
        [
            (new(-32, 0, 88), ITEM_RANK_COLOR.Gold, 0, ABILITY_ID.SS), (new(38, 0, 78), ITEM_RANK_COLOR.Universe, 45, ABILITY_ID.A),
            (new(-34, 0, 10), ITEM_RANK_COLOR.Bronze, 80, ABILITY_ID.BB), (new(36, 0, 0), ITEM_RANK_COLOR.Rainbow, 12, ABILITY_ID.C)
        ];

        protected override void OnMenuStart() => Run(async () =>
        {
            // The stadiums must come after the map is initialised and no placing is under way. At
            // least one icon has to stand already; there is no time limit, so with none the wait
            // goes on.
            await Until(() => ZRMapMain.Instance is { IsMapInitializeLoad: true, Stadiums: { IsPlacing: false } shown } && shown.Icons.Any());
            var map = ZRMapMain.Instance!;
            // The table is in world points but a stadium is stored in degrees, so each offset is
            // added to the avatar's position and converted back. This ties the places to where the
            // avatar stands at this moment.
            map.Stadiums.SetNewInfo(stadiums.Select((stadium, i) => Describe(map.FromVector3ToLatLng(map.AvaterController.Position + stadium.Place), i)), _ => 0);
        });

        static StadiumInfomation Describe(LatLng place, int i)
        {
            var (tables, (_, booster, elites, best)) = (MasterDataManager.Instance!, stadiums[i]);
            var now = Time.UtcNow;
            // With i from 0 to 3 the levels are 20, 37, 54 and 71, and the power flags 1, 3, 5 and
            // 7. The first position flag expires at once, the others after one to three hours.
            var stadium = new StadiumInfomation
            {
                StadiumKey = Ulid.NewUlid(),
                Type = STADIUM_TYPE.UserStadium,
                Name = "Lantern Park",
                Level = 20 + i * 17,
                Grade = 1 + i,
                PowerFlag = (POWER_TYPE_FLAG)(i * 2 + 1),
                Area = ASSOCIATION_AREA.UEFA,
                Latitude = place.Latitude,
                Longitude = place.Longitude,
                StadiumItemInfo = new()
                {
                    CheckInBoostRank = booster,
                    CheckinBoostSize = ITEM_SIZE_ID.M,
                    CheckInBoostRemain = 12,
                    EliteFlagCount = elites,
                    DisplayRate = 100 + elites,
                    PositionFlagType = POSITION_ID.CDM,
                    PositionFlagExpire = now.AddHours(i)
                }
            };
            // The footballer came a minute ago and stays 3600 seconds, so is present for 59 more
            // minutes. First throws if the master list has nobody of that ability.
            stadium.SetSimplePlayers([new SimpleStadiumPlayer
            {
                MasterId = tables.PlayerMasterList.First(player => player.Ability == best).MasterId, Ability = best, AppearStartTick = now.AddMinutes(-1).Ticks, AppearSecond = 3600
            }]);
            // Only the first stadium has challengers: three who look alike, each with a key of its
            // own. The player must be of type OtherUser, since MapStreetBattleController takes the
            // Cp it displays from that one.
            if (i == 0) stadium.ChallengerList = [.. Enumerable.Range(0, 3).Select(_ => new ChallengerUserInfo
            {
                ChallengerKey = Ulid.NewUlid(),
                Name = "Sofia_22",
                Avatar = WorldManager.Instance!.UserDetail?.Avatar,
                Players = [new() { PlayerType = DUEL_PLAYER_TYPE.OtherUser, DuelParameter = new() { Cp = 1240 } }]
            })];
            return stadium;
        }
    }
}
