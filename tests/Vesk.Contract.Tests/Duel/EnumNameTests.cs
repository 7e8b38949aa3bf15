namespace Vesk.Contract.Tests.Duel;

public class EnumNameTests
{
    /// <summary>Pictures are found by these names, so the second name MAX must not take their place.</summary>
    [Theory]
    [InlineData(POWER_TYPE.Yellow, "Yellow")]
    [InlineData(POSITION_ID.GK, "GK")]
    [InlineData(ABILITY_ID.SSS, "SSS")]
    public void The_highest_member_keeps_its_own_name(Enum value, string name) =>
        Assert.Equal(name, value.ToString());
}
