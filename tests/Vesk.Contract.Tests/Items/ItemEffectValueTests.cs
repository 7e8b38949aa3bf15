/*
 * Checks that the record compares its double rates by value, so that NaN equals NaN and 0.0 equals
 * -0.0.
 */
namespace Vesk.Contract.Tests.Items;

public class ItemEffectValueTests
{
    [Theory]
    [InlineData(double.NaN, double.NaN, true)]
    [InlineData(0.0, -0.0, true)]
    [InlineData(double.NaN, 0.0, false)]
    public void Rates_are_equal_by_value_also_when_they_are_no_numbers(double a, double b, bool equal) =>
        Assert.Equal(equal, new ItemEffectValue { Rate = a } == new ItemEffectValue { Rate = b });
}
