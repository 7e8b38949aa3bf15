/*
 * Separates user, real and sponsor stadiums by fixed short values.
 */
namespace Vesk.Contract;

public enum STADIUM_TYPE : short
{
    None = 0,
    UserStadium = 1,
    RealStadium = 2,
    SponsorStadium = 10,
}
